namespace Game.Vehicle;

/// <summary>
/// Whoever clips a corner with the edge of his car glances off it and drives on: house fronts don't stand in one line, and each step between two of
/// them would stop a car that slides along.
/// </summary>
/// <param name="width">Metres, of the car.</param>
public sealed class GlancesOff(float width) : Component
{
    const float Edge = 0.65f;               // metres of the car's width, on either side
    const float Slowest = 5;                // metres per second; slower, a corner stops a car as any wall does
    const float Stops = 0.5f;               // cosine between the way and what stands against it: else it slides along by itself
    const float Ahead = 6, High = 0.6f;       // metres that are free before the rest of the car, or it is a wall; and above the road
    const float Yields = 15;                // degrees by which he turns off the wall along which he slides
    const float Costs = 0.3f, Away = 1;     // share of the speed for each metre that it stands in his way, and metres per second to the side
    const float Gap = 0.05f;                // metres

    Body body = null!;
    Vector3 velocity, spin;                 // before the simulation answered

    protected override void Created() => body = Object.Get<Body>();

    protected override void Step() => (velocity, spin) = (body.Velocity, body.Spin);

    protected override void ContactBegan(Contact contact) => Meet(contact);
    protected override void ContactStayed(Contact contact) => Meet(contact);

    void Meet(Contact contact)
    {
        var way = velocity.Level;
        bool hasGivenWay = !contact.Other.IsOn || contact.Other.Body != null;
        if (contact.Body != null || hasGivenWay || way.Length() < Slowest || Vector3.Dot(contact.Normal, way.Normalized) > -Stops) return;
        float across = Transform.ToLocal(contact.Point).X, half = width / 2, over = half - MathF.Abs(across);
        if (over > Edge || MathF.Abs(Vector3.Dot(way.Normalized, Transform.Forward)) < Stops) return;
        var inner = Transform.ToWorld(new(MathF.CopySign(half - Edge, across), High, 0));
        var past = Vector3.Transform(way, Rotations.About(Vector3.UnitY, -MathF.CopySign(Yields, across)));
        if (World.Physics.Queries.Ray(inner, past, Ahead, out _, Layers.Ground, body, withTriggers: false)) return;
        var aside = Transform.Right.Level * -MathF.Sign(across);
        over = MathF.Max(0, over);
        Transform.Position += aside * (over + Gap);
        (body.Velocity, body.Spin) = (velocity * (1 - over * Costs) + aside * Away, spin);
        velocity = Vector3.Zero;            // once in a step
    }
}
