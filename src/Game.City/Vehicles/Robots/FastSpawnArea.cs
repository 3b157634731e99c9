/// <summary>Where the hero stands in one, robots come by car one after the other.</summary>
public sealed class FastSpawnArea : Component
{
    public bool DebugLog;

    const float dt = 1;                                 // seconds for which he still counts as inside

    static readonly PerWorld<double> lastTimeTriggerStay = new();

    public static bool PlayerInArea => lastTimeTriggerStay.Value != 0 && World.Current.Clock.GameTime - lastTimeTriggerStay.Value < dt;

    protected override void TriggerStayed(Collider other)
    {
        if (other.Object.Tag != "Player") return;
        lastTimeTriggerStay.Value = Clock.GameTime;
        if (!DebugLog) return;
        World.Log.Message(other.Object.Name, Object);
        World.Log.Message("Игрок в зоне.", Object);
    }
}
