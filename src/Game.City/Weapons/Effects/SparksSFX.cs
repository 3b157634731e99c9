namespace Game.Character.Extras;

/// <summary>What is seen where a shot ends that hurts nobody. One for the whole scene.</summary>
public class SparksSFX : Component
{
    static readonly PerWorld<SparksSFX?> instance = new();

    Particles[] emmiters = [];

    public static SparksSFX? Instance => instance.Living;

    protected override void Created() => (instance.Value, emmiters) = (this, Object.FindEmitters());

    public virtual void Emit(Vector3 pos)
    {
        Transform.Position = pos;
        emmiters.EmitOnce();
    }
}
