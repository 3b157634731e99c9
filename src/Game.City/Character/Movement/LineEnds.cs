namespace Game.Character.CharacterController;

/// <summary>Where the line brings him: to a hold on the wall, to the floor at its foot, or over its edge onto a roof.</summary>
sealed class LineEnds(AnimationController hero) : HeroPart(hero)
{
    public Vector3 Below = new(0, 1, 0);                // the hook, where he arrives

    int Walls => Hero.Line.Targets.Walls;

    /// <summary>On the wall itself, which may lean.</summary>
    public Vector3 FeetBelow(in Hit hands)
    {
        var down = hands.Normal * hands.Normal.Y - Vector3.UnitY;
        return hands.Point + down / -down.Y * Below.Y;
    }

    /// <summary>The hop has taken him above the hut or crate close before him: he lands on it, and doesn't dive to the foot of its wall.</summary>
    public Vector3? FindLowRoof(Vector3 target, Vector3 wall)
    {
        const float near = 8, high = 3, inside = 0.9f, clears = 0.4f;       // metres; the second one above the hook
        var hook = target + Below;
        if ((hook - Transform.Position).Level.Length() > near) return null;
        var above = (hook - wall.Level.Normalized * inside) with { Y = Transform.Position.Y };
        return Queries.Ray(above, -Vector3.UnitY, above.Y - hook.Y, out var roof, Walls, Body, withTriggers: false) && roof.Point.Y < hook.Y + high
            && !Hero.IsClimbAngle(roof.Normal) && Hero.Wall.Top.IsFree(roof.Point + Vector3.UnitY, Capsule.Radius)
            && !Queries.Line(Transform.Position, above, out _, Walls, Body, withTriggers: false) ? roof.Point + Vector3.UnitY * clears : null;
    }

    /// <summary>
    /// At the foot of a wall he stands: below the hook there is no room for him. And before a parapet: whoever took it for a wall would climb over it,
    /// and off the roof.
    /// </summary>
    public Vector3? FindFloor(Vector3 place, Vector3 wall)
    {
        const float knee = 0.5f, deepest = 0.8f;                // metres; the last one below the place
        if (!Queries.Ray(place + Below + Vector3.UnitY * knee, -Vector3.UnitY, Below.Y + knee + deepest, out var floor, Layers.Ground, Body, withTriggers: false)
            || Hero.IsClimbAngle(floor.Normal)) return null;
        return (floor.Point.Y > place.Y || !HasHold(place, wall)) && IsOnThisSide(floor.Point) ? floor.Point : null;
    }

    /// <summary>Rock that hangs over has a top, too, but behind the wall of its hall.</summary>
    public bool IsOnThisSide(Vector3 feet)
    {
        var chest = feet + Vector3.UnitY;
        return !Queries.Line(Transform.Position with { Y = chest.Y }, chest, out _, Walls, Body, withTriggers: false);
    }

    public bool HasHold(Vector3 feet, Vector3 wall)
    {
        const float reach = 2;              // metres
        return Hero.Wall.Sensors?.FindHold(feet, -wall, reach) != null;
    }

    /// <summary>Whoever strikes a corner, a sill or the top of a wall holds on beside it or below: at the edge itself his hands would miss it.</summary>
    /// <param name="way">In which he flies.</param>
    public (Vector3 Target, Vector3 Wall)? FindHold(Vector3 point, Vector3 normal, Vector3 way)
    {
        const float reach = 1, aside = 0.4f, lower = 0.7f;             // metres
        var into = (Hero.IsClimbAngle(normal) ? -normal : way).Level.Normalized;
        var across = Vector3.Cross(Vector3.UnitY, into) * aside;
        for (int step = 0; step <= 2; step++)
            foreach (int side in (ReadOnlySpan<int>)[0, 1, -1])
            {
                var feet = (point - into * reach + across * side) with { Y = Transform.Position.Y - step * lower };
                if (Hero.Wall.Sensors?.FindHold(feet, into, 2 * reach) is { } wall && Hero.IsClimbAngle(wall.Normal)) return (FeetBelow(wall), wall.Normal);
            }
        return null;
    }

    /// <summary>
    /// Whoever hangs in the air and only brushes a parapet, or eaves, pulls himself up there, or he would fall down beside it: before him, beside him, or
    /// on the roof that he has just crossed.
    /// </summary>
    public Vector3? FindRoof(Vector3 edge)
    {
        const float arm = 0.9f, lower = 1.2f;               // metres
        if (!HangsInTheAir()) return null;
        var ahead = Transform.Forward.Level.Normalized;
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        foreach (float below in (ReadOnlySpan<float>)[lower, 0])
            foreach (var way in (ReadOnlySpan<Vector3>)[ahead, right, -right, -ahead])
            {
                var place = edge + way * arm - Vector3.UnitY * below;
                if (Hero.Wall.Top.FindFloorAbove(ref place)) return place;
            }
        return null;
    }

    bool HangsInTheAir()
    {
        const float step = 1.5f;            // metres
        return !Queries.Ray(Transform.Position + Vector3.UnitY, -Vector3.UnitY, 1 + step, out _, Layers.Ground, Body, withTriggers: false);
    }
}
