namespace Game.Character.CharacterController;

/// <summary>
/// A wall that ends his fall, wherever he looks. The warning of a bad landing promises only what this has found, and the throw takes it, though he has
/// turned and fallen on meanwhile.
/// </summary>
sealed class Lifeline(AnimationController hero) : HeroPart(hero)
{
    const float Pause = 0.1f, Promise = 0.8f;           // seconds between two looks, and for which a wall that was found counts

    Hit wall;
    double lookedAt = double.NegativeInfinity, foundAt = double.NegativeInfinity;

    /// <summary>Whether a throw would save him now.</summary>
    public bool IsInReach()
    {
        if (Clock.GameTime >= lookedAt + Pause)
        {
            lookedAt = Clock.GameTime;
            if (Look(out var hit)) (wall, foundAt) = (hit, lookedAt);
        }
        return foundAt == lookedAt && Hero.Line.IsReady;
    }

    public bool IsPromised => Clock.GameTime < foundAt + Promise;

    public bool Finds(out Hit found)
    {
        if (Look(out found)) return true;
        found = wall;
        return IsPromised;
    }

    bool Look(out Hit found)
    {
        var (from, way) = Hero.Line.Targets.Aim;
        bool aims = Aims(way.Level);
        return aims && FindsThere(out found) || FindsAround(from, way.Level.Normalized, out found) || !aims && FindsThere(out found);

        bool FindsThere(out Hit hit) => Hero.Line.Targets.Finds(from, way, out hit, out _, wallsOnly: true);
    }

    /// <summary>
    /// He pushes on to what he looks at, or looks elsewhere than he flies. Whoever only falls wants to be saved, and not to be carried off over the street.
    /// </summary>
    bool Aims(Vector3 way)
    {
        const float aside = 30;             // degrees
        return !FallsDeep || Input.camMove != Vector3.Zero || Angles.Between(Transform.Forward.Level, way) > aside;
    }

    /// <summary>
    /// Who falls looks at the street, and means a wall above it: the one that is nearest to his own height. If he would be hurt, the nearest one beside
    /// that does, too, but nobody wants to be pulled back to where he leapt off, unless he has no time for another throw.
    /// </summary>
    bool FindsAround(Vector3 from, Vector3 ahead, out Hit best)
    {
        const float close = 40;             // metres, behind him
        best = default;
        if (ahead == Vector3.Zero) return false;
        float nearest = Hero.Line.Targets.Length;
        foreach (int turn in FallsDeep ? (ReadOnlySpan<int>)[0, 15, -15, 30, -30, 45, -45, 60, -60, 75, -75] : [0])         // degrees
            foreach (int pitch in (ReadOnlySpan<int>)[0, 10, 20, -10, -20, -30, -40, -50])
            {
                if (!Holds(turn, pitch, nearest, out var wall)) continue;
                (best, nearest) = (wall, wall.Distance);
                break;
            }
        if (nearest < Hero.Line.Targets.Length) return true;
        if (!FallsDeep || !LandsSoon) return false;
        nearest = close;
        for (int turn = 90; turn <= 270; turn += 30)
            foreach (int pitch in (ReadOnlySpan<int>)[0, -25])
                if (Holds(turn, pitch, nearest, out var wall)) (best, nearest) = (wall, wall.Distance);
        return nearest < close;

        bool Holds(int turn, int pitch, float length, out Hit wall) => Hero.Line.Targets.Finds(from, Turned(ahead, turn, pitch), length, wallsOnly: true, out wall, out _);
    }

    /// <summary>Before the line would hold him if he threw it once more.</summary>
    bool LandsSoon
    {
        get
        {
            float time = Hero.Line.Cooldown + Hero.Line.FlightDelay;
            var fall = Body.Velocity * time + PhysicsWorld.Gravity * time * time / 2;
            return Queries.Line(Transform.Position, Transform.Position + fall, out _, Layers.Surface, Body, withTriggers: false);
        }
    }

    static Vector3 Turned(Vector3 ahead, int turn, int pitch)
    {
        var (up, level) = MathF.SinCos(pitch * Angles.ToRadians);
        return Vector3.Transform(ahead, Rotations.About(Vector3.UnitY, turn)) * level + Vector3.UnitY * up;
    }
}
