namespace Game.Character.CharacterController;

/// <summary>
/// Whoever runs along a row of houses gets past a pillar, and past the next house that stands out: he has no wish to climb it. If he meant to, he would
/// turn to it.
/// </summary>
sealed class Fronts(AnimationController hero) : HeroPart(hero)
{
    const float Breadth = 4.5f;             // metres to each side
    const float Slant = 0.6f, Same = 0.94f; // sine between his way and a front; cosine of ways that are one
    const double Glance = 0.15, Lasts = 3;  // seconds between two looks aside, and for which he goes on as he ran along the last one
    const double Notices = 0.1, RunUp = 0.7;            // seconds

    Vector3 course, normal, place;          // of his run; of the last front on it
    double began, looked, passed, led = double.NegativeInfinity;

    /// <summary>He is on his way round a corner, and touches its wall only for that.</summary>
    public bool LeadPast => Clock.GameTime < led + Notices;

    bool Runs => Body.Velocity.Level.Length() > (LeadPast ? 0.5f : 2);           // metres per second

    public void LookAside(Vector3 way)
    {
        if (Vector3.Dot(way, course) < Same) (course, passed, began) = (way, double.NegativeInfinity, Clock.GameTime);
        else if (!Runs) began = Clock.GameTime;
        if (Clock.GameTime < looked + Glance || LeadPast) return;
        looked = Clock.GameTime;
        var aside = Vector3.Cross(Vector3.UnitY, way) * Breadth;
        float nearest = float.MaxValue;
        foreach (var side in (ReadOnlySpan<Vector3>)[aside, -aside])
        {
            if (!Queries.Line(Hero.Hurdles.Waist, Hero.Hurdles.Waist + side, out var front, Hurdles.Walls, Body, withTriggers: false)
                || front.Distance > nearest || MathF.Abs(Vector3.Dot(way, front.Normal)) > Slant) continue;
            nearest = front.Distance;
            (normal, place, passed) = (front.Normal.Level.Normalized, front.Point, Clock.GameTime);
        }
    }

    /// <summary>Past the next house, if that is where he runs. Whoever has only begun to run goes less far aside.</summary>
    /// <param name="wall">Which he would meet.</param>
    public Vector3? FindWay(Vector3 way, float reach, in Hit wall)
    {
        const float standsOut = 3, standsOutALittle = 1.5f;             // metres
        const float itself = 0.7f;          // cosine
        if (Clock.GameTime > passed + Lasts || Hero.WayOut.IsNeeded) return null;
        var (waist, slim) = (Hero.Hurdles.Waist, Hero.Hurdles.Slim);
        var along = (way + normal * MathF.Max(0, -Vector3.Dot(way, normal))).Normalized;
        float most = (Clock.GameTime > began + RunUp ? standsOut : standsOutALittle) + Capsule.Radius - Vector3.Dot(waist - place, normal);
        var past = Hero.Hurdles.MeetsBody(waist, slim, along, reach, Hurdles.Walls, out var next) ? FindWayRound(along, next.Distance, most)
            : Vector3.Dot(wall.Normal, normal) < itself ? along : null;
        if (past != null) led = passed = Clock.GameTime;
        return past;
    }

    Vector3? FindWayRound(Vector3 along, float distance, float most)
    {
        var street = Vector3.Cross(Vector3.UnitY, along);
        if (Vector3.Dot(street, normal) < 0) street = -street;
        for (float stride = Hurdles.Stride; stride <= most; stride += Hurdles.Stride)
            if (Hero.Hurdles.FindWayBeside(along, street, stride, distance, beyond: -Capsule.Radius) is { } past) return past;
        return null;
    }
}
