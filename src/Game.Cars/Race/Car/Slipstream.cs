namespace Game.Cars;

/// <summary>Close behind another car the air is thin: it draws one along, and past.</summary>
public sealed class Slipstream : Component
{
    public IReadOnlyList<CarEngine> Field = [];
    public float Pull = 1.2f;               // metres per second squared

    const float Nearest = 4, Full = 14, Farthest = 32, Wide = 2;        // metres
    const float SlowestTow = 18;            // metres per second

    Body body = null!;

    protected override void Created() => body = Object.Get<Body>();

    protected override void Step()
    {
        if (Vector3.Dot(body.Velocity, Transform.Forward) < SlowestTow) return;
        float share = 0;
        foreach (var other in Field)
        {
            var seen = Transform.ToLocal(other.Transform.Position);
            if (seen.Z < Nearest || MathF.Abs(seen.X) > Wide) continue;
            share = MathF.Max(share, Blend.ShareOf(seen.Z, Farthest, Full) * (1 - MathF.Abs(seen.X) / Wide));
        }
        if (share > 0) body.Add(Push.Acceleration, Transform.Forward * (Pull * share));
    }
}
