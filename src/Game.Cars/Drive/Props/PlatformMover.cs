namespace Game.Cars;

/// <summary>Goes to and fro for ever, and takes along whoever stands on it.</summary>
public sealed class PlatformMover : Component
{
    public Vector3 moveDistance;            // metres, as seen from its parent
    public float movingTime = 1;            // seconds; one way takes half as long again

    const float Slower = 1.5f;
    const float Seen = 75, Level = 10, Ahead = 0.8f;            // metres, metres above or below, cosine

    static readonly PerWorld<List<PlatformMover>> moving = new(static () => []);

    /// <summary>Somebody drives towards one.</summary>
    public static bool IsBefore(Transform car)
    {
        foreach (var platform in moving.Value)
        {
            var way = platform.Transform.Position - car.Position;
            if (way.Length() < Seen && MathF.Abs(way.Y) < Level && Vector3.Dot(way.Normalized, car.Forward) > Ahead) return true;
        }
        return false;
    }

    protected override void Enabled() => moving.Value.Add(this);
    protected override void Disabled() => moving.Value.Remove(this);

    protected override void Started()
    {
        var swing = Transform.MoveTo(Transform.LocalPosition + moveDistance, movingTime * Slower);
        (swing.IsLocal, swing.SwingsBack, swing.Ease) = (true, true, Ease.InOutCubic);
    }
}
