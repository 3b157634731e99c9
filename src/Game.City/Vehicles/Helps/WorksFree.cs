namespace Game.Vehicle;

/// <summary>
/// Whoever keeps stepping on the gas with a pillar or a corner before his bumper gets past it, as long as there is a way: nobody has to look for the
/// reverse gear because of a hand's breadth.
/// </summary>
/// <param name="gas">Above 0 he wants to go ahead, below 0 back, at 0 he doesn't step on the gas.</param>
/// <param name="size">Metres, of the car.</param>
public sealed class WorksFree(Func<float> gas, Vector3 size) : Component
{
    const float Patience = 0.7f, AtHouses = 0.3f;           // seconds: by the first what can be knocked over has fallen
    const float Stands = 1, Moves = 3, Unpressed = 0.3f;        // metres per second: below which it stands, and then aside and back
    const float Most = 2, Stride = 0.2f;    // metres aside that it looks
    const float Upright = 0.7f;             // cosine of its lean
    const float Ahead = 1.5f;               // metres that have to be free there

    static readonly int solids = Layers.Mask(Layers.Default, Layers.SimpleStaticObject, Layers.ComplexStaticObject);

    readonly Collider[] near = new Collider[16];
    Body body = null!;
    readonly Vector3 room = new(size.X, 0.7f, size.Z + Ahead);          // that it needs, above kerbs
    double felt = double.NegativeInfinity, mayFall = double.NegativeInfinity, workEnds;
    float stands, side;

    protected override void Created() => body = Object.Get<Body>();

    protected override void ContactStayed(Contact contact)
    {
        if (contact.Body != null || MathF.Abs(contact.Normal.Y) >= 0.5f) return;
        felt = Clock.StepTime;
        if (PseudoDynamicObject.StandingAt(contact.Other) != null) mayFall = felt;
    }

    protected override void Step()
    {
        float way = MathF.Sign(gas());
        if (Clock.StepTime < workEnds)
        {
            // Leaning on it would turn the car round it, and one that isn't level would climb.
            body.Velocity = (Transform.Right * (side * Moves) - Transform.Forward * (way * Unpressed)) with { Y = body.Velocity.Y };
            body.Spin = Vector3.Zero;
            return;
        }
        bool isHeld = way != 0 && IsRecent(felt) && body.Velocity.Length() < Stands && Transform.Up.Y > Upright;
        stands = isHeld ? stands + Clock.StepLength : 0;
        if (stands < (IsRecent(mayFall) ? Patience : AtHouses)) return;
        float aside = Gap(way);
        stands = aside == 0 ? -Patience : 0;            // a wall
        (side, workEnds) = (MathF.Sign(aside), Clock.StepTime + MathF.Abs(aside) / Moves);
    }

    bool IsRecent(double time) => Clock.StepTime - time < 3 * Clock.StepLength;

    /// <summary>Metres to the nearest one, to the right above 0. 0 if there is none.</summary>
    float Gap(float way)
    {
        for (float aside = Stride; aside <= Most; aside += Stride)
        {
            if (Fits(aside, way)) return aside;
            if (Fits(-aside, way)) return -aside;
        }
        return 0;
    }

    bool Fits(float aside, float way)
    {
        var place = Transform.ToWorld(new(aside, 1.1f, way * Ahead / 2));
        int count = World.Physics.Queries.Overlap(place, room, Transform.Rotation, near, solids);
        for (int i = 0; i < count; i++)
            if (!near[i].IsTrigger && near[i].Body == null) return false;
        return true;
    }
}
