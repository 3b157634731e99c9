namespace Game.Weapons;

/// <summary>The streak that a bullet leaves in the eye.</summary>
public sealed class TraceSFX : Component
{
    public float Speed = 500;               // metres per second
    public float Lasts = 0.1f;              // seconds at most
    public float Near = 7;                  // metres from the eye; farther off it is drawn wider, or nobody would see what a helicopter fires

    static readonly PerWorld<TraceSFX?> instance = new();

    Particles[] emmiters = [];
    float[] widths = [];

    public static TraceSFX? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        emmiters = Object.FindEmitters();
        widths = [.. emmiters.Select(static emitter => emitter.Size.Item1)];
    }

    /// <summary>It ends where the bullet did.</summary>
    public void Emit(Vector3 pos, Vector3 direction, float length)
    {
        Transform.Place(pos, Rotations.Looking(direction) ?? Transform.Rotation);
        float flight = Math.Clamp(length / Speed, 0.02f, Lasts);
        float away = World.Graphics.MainCamera is { } eye ? MathF.Pow(Math.Max(0.5f, Vector3.Distance(eye.Transform.Position, pos) / Near), 1.9f) : 1;
        for (int i = 0; i < emmiters.Length; i++)
        {
            var emitter = emmiters[i];
            (emitter.Speed, emitter.LifeTime, emitter.Size) = ((Speed, Speed), (flight, flight), (widths[i] * away, widths[i] * away));
            emitter.Emit(1);
        }
    }
}
