namespace Game.Character.CharacterController;

/// <summary>At an edge the key that lets go of walls lets him down: over the parapet, and onto the wall below it.</summary>
sealed class LetDown(AnimationController hero) : HeroPart(hero)
{
    const float Below = 3.1f;               // metres from the edge to his soles: nearer to it he would climb back
    const float Nearest = 0.9f, Farthest = 2.1f, Step = 0.4f;           // metres before him: eaves stand out, parapets are thick
    const float Behind = 1.8f, Slant = 0.5f;            // metres from where he stands back to the wall, below eaves at a slant; cosine

    const double StillOffered = 2;          // seconds: whoever pushes on slips along the parapet before he has found the key

    bool stillPressed, isPossible;
    double looked = double.NegativeInfinity, offeredAt = double.NegativeInfinity;
    Vector3 offered;                        // the way over the edge

    /// <summary>He stands at an edge and looks over it, and both hands would have a wall there. Several ask for it in each picture.</summary>
    public bool IsPossible
    {
        get
        {
            if (looked == Clock.GameTime) return isPossible;
            (looked, isPossible) = (Clock.GameTime, Hero.IsHeldAtAnEdge && FindWall(Ahead, out _, out _));
            if (isPossible) (offered, offeredAt) = (Ahead, Clock.GameTime);
            return isPossible;
        }
    }

    /// <summary>He has just been told so, and may look elsewhere by now.</summary>
    public bool IsOffered => Clock.GameTime < offeredAt + StillOffered;

    Vector3 Ahead => Transform.Forward.Level.Normalized;

    public bool Begins()
    {
        bool asks = Input.crouch && !stillPressed;
        stillPressed = Input.crouch;
        if (!asks || !(Hero.IsHeldAtAnEdge && FindWall(Ahead, out var wall, out var past) || IsOffered && FindWall(offered, out wall, out past))) return false;
        Hero.LeaveGround();
        Hero.Begin(Hero.Air);
        Hero.Begin(Hero.Wall);
        Hero.Wall.HoldOn(wall);
        Hero.Lift.Down(wall.Point + wall.Normal.Level.Normalized * Capsule.Radius - Vector3.UnitY * (wall.Point.Y - Transform.Position.Y + Below), past);
        return true;
    }

    /// <summary>A palm or an awning may stand where he looks down: then beside it.</summary>
    bool FindWall(Vector3 ahead, out Hit wall, out Vector3 past)
    {
        const float aside = 40;             // degrees
        (wall, past) = (default, default);
        if (Hero is not { EnableClimbWalls: true, AnimOnGround: true } || Hero.Barriers.IsFighting()) return false;
        foreach (float turned in (ReadOnlySpan<float>)[0, aside, -aside])
            if (FindWallBelow(Vector3.Transform(ahead, Rotations.About(Vector3.UnitY, turned)), out wall, out past)) return true;
        return false;
    }

    bool FindWallBelow(Vector3 ahead, out Hit wall, out Vector3 past)
    {
        var from = Transform.Position + Vector3.UnitY;
        (wall, past) = (default, default);
        for (float away = Nearest; away <= Farthest; away += Step)
        {
            past = ahead * away;
            var beyond = from + past;
            if (Queries.Sweep(beyond, Hero.Hurdles.Slim, -Vector3.UnitY, 1 + Below, out _, Layers.Road, Body, withTriggers: false)) continue;
            if (Hero.Wall.Sensors?.FindHold(beyond - Vector3.UnitY * (1 + Below), -ahead, away + Behind) is not { } found
                || !Hero.IsClimbAngle(found.Normal) || Vector3.Dot(ahead, found.Normal) < Slant) return false;
            wall = found;
            return true;
        }
        return false;
    }
}
