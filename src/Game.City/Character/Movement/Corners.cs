namespace Game.Character.CharacterController;

/// <summary>Whoever meets only the last bit of a wall, and has free way beside it, wants to get on and not up: he slips round its corner.</summary>
sealed class Corners(AnimationController hero) : HeroPart(hero)
{
    const float Last = 0.8f, Step = 0.2f;   // metres of it, and between two looks
    const float LastBeforeGoal = 2;         // metres of it, for whoever has his goal behind that corner
    const float Keeps = 0.1f, Behind = 1.2f;            // metres from it, and free beside its flank
    const double Longest = 1.5;             // seconds

    Vector3 course, into, aside, place;     // of his run; into the wall, and along it; where he has got round
    double until = double.NegativeInfinity, climbsUntil = double.NegativeInfinity;

    /// <summary>He touches that wall only for this.</summary>
    public bool LeadPast => Clock.GameTime < until;

    /// <summary>He hops onto something for the wall behind it, and may land nearer to its corner.</summary>
    public void Climb() => climbsUntil = Clock.GameTime + Longest;

    /// <summary>On the way that he has found, as long as he still wants to get there.</summary>
    public Vector3? GoOn(Vector3 way)
    {
        const float same = 0.94f, arrives = 0.03f;      // cosine, metres
        const double starts = 0.35;         // seconds
        const float slowest = 0.5f;         // metres per second
        if (!LeadPast) return null;
        if (Clock.GameTime > until - Longest + starts && Body.Velocity.Level.Length() < slowest) Climb();           // something low holds him up there
        var rest = place - Transform.Position;
        float beside = Vector3.Dot(rest, aside);
        if (Vector3.Dot(way, course) > same && beside > arrives && Clock.GameTime >= climbsUntil)
            return (aside * beside + into * MathF.Max(0, Vector3.Dot(rest, into))).Normalized;
        until = double.NegativeInfinity;
        return null;
    }

    /// <param name="wall">Which he would meet. Whoever pushes against it already, and slips towards its corner, means it.</param>
    public Vector3? FindWay(Vector3 way, in Hit wall)
    {
        const float faces = 0.5f;           // cosine
        into = -wall.Normal.Level.Normalized;
        float ahead = Vector3.Dot(way, into);
        if (ahead < faces || Hero.Barriers.IsAtAWall || Hero.WayOut.IsNeeded || Clock.GameTime < climbsUntil) return null;
        var (waist, along) = (Hero.Hurdles.Waist, Vector3.Cross(Vector3.UnitY, into));
        var before = waist + way * (Vector3.Dot(wall.Point - waist, into) / ahead) - into * Capsule.Radius;
        float last = IsGoalBehindIt(way) ? LastBeforeGoal : Last;
        for (float stride = 0; stride <= last; stride += Step)
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                if (!IsPast(way, before, along * side, stride)) continue;
                (course, until) = (way, Clock.GameTime + Longest);
                return GoOn(way);
            }
        return null;
    }

    /// <summary>In the street, and near: from farther off the way over the roofs may be the shorter one.</summary>
    bool IsGoalBehindIt(Vector3 way)
    {
        const float near = 40, level = 3, ahead = 0.8f;         // metres; cosine
        if (!GameEventManager.IsHere || QuestGoal.Place is not { } goal) return false;
        var there = goal.Position - Transform.Position;
        return there.Length() < near && MathF.Abs(there.Y) < level && Vector3.Dot(there.Level.Normalized, way) > ahead;
    }

    /// <summary>The wall ends so far aside, and goes on for longer on his other side: of a slim tower nobody means only the middle.</summary>
    bool IsPast(Vector3 way, Vector3 before, Vector3 towards, float stride)
    {
        const float flank = -0.4f, broad = 0.6f;        // cosine: he would run into that next; metres: a cleft between houses is no way on
        (aside, place) = (towards, before + towards * (stride + Capsule.Radius + Keeps));
        return Vector3.Dot(way, aside) > flank && IsFree(place) && IsFree(place + aside * broad)
            && Queries.Ray(before - aside * 2 * stride, into, 2 * Capsule.Radius, out _, Hurdles.Walls, Body, withTriggers: false)
            && Hero.Hurdles.IsGroundBelow(place + into * (Capsule.Radius + Behind));
    }

    /// <summary>From farther back: within a wall that he brushes, too, a ball would meet nothing.</summary>
    bool IsFree(Vector3 start)
    {
        float back = Capsule.Radius;
        return !Hero.Hurdles.MeetsBody(start - into * back, Hero.Hurdles.Slim, into, back + 2 * Capsule.Radius + Behind, Layers.Road, out _);
    }
}
