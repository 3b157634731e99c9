namespace RooftopRedline.Content;

/// <summary>Throws the objects below it into the air in arcs; their smoke draws the way. They begin anew whenever it is switched on.</summary>
public sealed class Shards : Component
{
    public float Speed = 13;                    // metres per second at most

    const float Gravity = 14;

    Vector3[] velocities = [];

    protected override void Created() => velocities = new Vector3[Object.Children.Count];

    protected override void Enabled()
    {
        for (int i = 0; i < velocities.Length; i++)
        {
            float angle = (i + World.Random.Between(0, 0.8f)) / velocities.Length * MathF.Tau, flat = Speed * World.Random.Between(0.35f, 0.75f);
            velocities[i] = new(MathF.Cos(angle) * flat, Speed * World.Random.Between(0.6f, 1), MathF.Sin(angle) * flat);
            Object.Children[i].Transform.LocalPosition = Vector3.Zero;
        }
    }

    protected override void Frame()
    {
        float time = Clock.FrameTime;
        for (int i = 0; i < velocities.Length; i++)
        {
            var piece = Object.Children[i];
            var place = piece.Transform.LocalPosition + velocities[i] * time;
            velocities[i].Y -= Gravity * time;
            if (place.Y > 0) piece.Transform.LocalPosition = place;
            else if (piece.Find<Particles>() is { IsEmitting: true } smoke) smoke.Stop();
        }
    }
}
