namespace Game.Cars;

/// <summary>Close behind another car the air is thin: it draws one along, and past.</summary>
public sealed class Slipstream : Component
{
    public IReadOnlyList<CarEngine> Field = [];
    public float Pull = 1.2f;               // metres per second squared

    const float Nearest = 4, Full = 14, Farthest = 32, Wide = 2;        // metres
    const float SlowestTow = 18;            // metres per second

    Body body = null!;

    /// <summary>How much of it there is, from 0 to 1.</summary>
    public float Share { get; private set; }

    protected override void Created() => body = Object.Get<Body>();

    protected override void Step()
    {
        Share = 0;
        if (Vector3.Dot(body.Velocity, Transform.Forward) < SlowestTow) return;
        foreach (var other in Field)
        {
            var seen = Transform.ToLocal(other.Transform.Position);
            if (seen.Z < Nearest || MathF.Abs(seen.X) > Wide) continue;
            Share = MathF.Max(Share, Blend.ShareOf(seen.Z, Farthest, Full) * (1 - MathF.Abs(seen.X) / Wide));
        }
        if (Share > 0) body.Add(Push.Acceleration, Transform.Forward * (Pull * Share));
    }
}
