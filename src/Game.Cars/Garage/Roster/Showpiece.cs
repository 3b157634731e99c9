namespace Game.Cars;

/// <summary>Keeps a car on its spot, where it may only sink into its springs. It comes on show with a turn.</summary>
public sealed class Showpiece : Component
{
    public float TurnsBy = 38;              // degrees
    public float TurnTime = 0.9f;           // seconds

    public int Side = 1;                    // from which it comes, -1 or 1

    Body body = null!;
    double shownAt;

    protected override void Created() => body = Object.Get<Body>();

    protected override void Enabled() => shownAt = Clock.GameTime;

    protected override void Step()
    {
        float share = Math.Min(1, (float)(Clock.GameTime - shownAt) / TurnTime);
        var home = Object.Parent!.Transform;
        float yaw = TurnsBy * Side * (1 - Ease.OutQuint.At(share));
        if (share < 1 || Vector2.Distance(Flat(Transform.Position), Flat(home.Position)) > 0.002f)
            Transform.Place(home.Position with { Y = Transform.Position.Y }, home.Rotation * Rotations.About(Vector3.UnitY, yaw));
        body.Velocity = body.Velocity with { X = 0, Z = 0 };
        body.Spin = Vector3.Zero;
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
