namespace RooftopRedline.Content;

/// <summary>Throws everything loose around it into the air, again and again.</summary>
public sealed class Mine : Component
{
    public float Period = 6;                // seconds
    public float Speed = 10;                // metres per second that it gives at most
    public float Radius = 5;

    protected override void Created()
    {
        for (int i = 0; i < 4; i++)
            World.Add(new SceneObject("Splinter", position: Transform.Position + new Vector3(i % 2 - 0.5f, 0.25f, i / 2 - 0.5f))
            {
                new Body { Mass = 4 }, new BoxCollider(0.5f, 0.3f + i * 0.1f, 0.4f),
            });
    }

    protected override void Started() => Every(Period, Explode, first: Period);

    void Explode()
    {
        World.Physics.Blast(Push.VelocityChange, Speed, Transform.Position - new Vector3(0, 2, 0), Radius);
        Object.Get<Particles>().Emit(12);
    }
}
