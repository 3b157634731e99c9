namespace Game.Weapons;

/// <summary>The streak that a bullet leaves in the eye.</summary>
public sealed class TraceSFX : Component
{
    public float Speed = 260;               // metres per second

    static readonly PerWorld<TraceSFX?> instance = new();

    Particles[] emmiters = [];

    public static TraceSFX? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        emmiters = Object.FindEmitters();
    }

    /// <summary>It ends where the bullet did.</summary>
    public void Emit(Vector3 pos, Vector3 direction, float length)
    {
        Transform.Place(pos, Rotations.Looking(direction) ?? Transform.Rotation);
        float flight = Math.Max(0.02f, length / Speed);
        foreach (var emitter in emmiters)
        {
            (emitter.Speed, emitter.LifeTime) = ((Speed, Speed), (flight, flight));
            emitter.Emit(1);
        }
    }
}
