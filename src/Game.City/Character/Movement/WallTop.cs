namespace Game.Character.CharacterController;

/// <summary>What ends the wall above him: its edge, eaves or a gallery that stand out over his head, and where somebody can stand up there.</summary>
sealed class WallTop(AnimationController hero) : HeroPart(hero)
{
    const float LiftAhead = 2 / 3f;         // metres beyond the edge

    readonly Collider[] around = new Collider[4];

    ClimbingSensors Sensors => Hero.Wall.Sensors!;
    Vector3 Chest => Transform.Position + Vector3.UnitY * (Capsule.Height - 2 * Capsule.Radius);

    /// <summary>Where the wall ends, or on the roof whose eaves he has over his head.</summary>
    /// <param name="away">What stands out of the wall keeps him so far from it.</param>
    public bool Find(bool wallEnds, bool isHeld, float away, out Vector3 top)
    {
        top = Sensors.TopPoint.Position + Transform.Forward * (LiftAhead + away);
        return wallEnds || isHeld && FindFloorAbove(ref top);
    }

    /// <summary>Above a ledge around a tower the wall goes on, and an upper storey that stands out is a wall itself. He swings out to get there.</summary>
    public bool FindWayRound(out Vector3 place, out Vector3 swing)
    {
        const float step = 0.3f, farthest = 1, high = 3;    // metres from his wall, and free above him
        const float clear = 0.4f, rise = 1.3f;              // metres above a ledge, and to where his chest has the upper storey before it
        place = swing = default;
        for (float away = step; away < farthest; away += step)
        {
            swing = Transform.Forward * -away;
            if (!IsFreeAbove(Chest + swing, high)) continue;
            place = Sensors.TopPoint.Position;
            if (FindFloorAbove(ref place)) place.Y += clear;
            else place = Transform.Position + swing + Vector3.UnitY * rise;
            return Sensors.FindHold(place, Transform.Forward, Capsule.Radius + step) != null;
        }
        return false;
    }

    /// <summary>Of a quay or a low house, or the gallery around a tower: the first place above him where he has room and free air.</summary>
    public bool FindRim(out Vector3 rim)
    {
        const float highest = 8, step = 0.5f, over = 0.2f, inside = 1;          // metres; the gallery may end above his head
        for (float height = Capsule.Height; height <= highest; height += step)
            foreach (float ahead in (ReadOnlySpan<float>)[inside, over])
            {
                rim = Transform.Position + Transform.Forward.Level.Normalized * ahead + Vector3.UnitY * height;
                if (Queries.Ray(rim, -Vector3.UnitY, step, out var top, Sensors.HookLayerMask, Body, withTriggers: false)
                    && !Hero.Wall.IsWall(top.Normal) && HasRoom(rim = top.Point) && !HasCeiling(top.Point.Y)) return true;
            }
        rim = default;
        return false;
    }

    /// <summary>On top of what he has over his head, where somebody can stand.</summary>
    public bool FindFloorAbove(ref Vector3 place)
    {
        const float thick = 1.6f, air = 0.2f;               // metres that it may be, and that are free above it
        if (!Queries.Ray(place + Vector3.UnitY * thick, -Vector3.UnitY, thick, out var floor, Sensors.HookLayerMask, Body, withTriggers: false)
            || Hero.Wall.IsWall(floor.Normal) || !HasRoom(floor.Point) || HasCeiling(floor.Point.Y + air)) return false;
        place = floor.Point;
        return true;
    }

    /// <summary>Rock or a vault is already before what feels for the wall above his head, which finds nothing behind it.</summary>
    public bool LeansOver()
    {
        var chest = Chest;
        return Queries.Ray(chest, Vector3.UnitY, Sensors.TopPoint.Position.Y - chest.Y, out _, Sensors.HookLayerMask, Body, withTriggers: false);
    }

    public bool HoldsHisHead()
    {
        const float near = 0.2f;                            // metres
        return Hero.Forward > 0 && Sensors.Beam == null && !IsFreeAbove(Chest, Capsule.Radius + near);
    }

    public bool IsFree(Vector3 middle, float radius)
    {
        int count = Queries.Overlap(middle, radius, around, Sensors.HookLayerMask);
        foreach (var thing in around.AsSpan(0, count))
            if (!thing.IsTrigger) return false;
        return true;
    }

    bool IsFreeAbove(Vector3 chest, float high)
        => !Queries.Sweep(chest, Capsule.Radius * 0.9f, Vector3.UnitY, high, out _, Sensors.HookLayerMask, Body, withTriggers: false);

    /// <summary>A ray that begins within one storey of a leaning tower meets the top of the storey below.</summary>
    bool HasRoom(Vector3 place) => IsFree(place + Vector3.UnitY, Capsule.Radius / 2);

    /// <summary>Eaves end somewhere behind his back; a ceiling doesn't.</summary>
    bool HasCeiling(float below)
    {
        const float overhang = 1.2f;                        // metres that eaves may stand out
        var free = Chest - Transform.Forward * overhang;
        return below > free.Y && Queries.Ray(free, Vector3.UnitY, below - free.Y, out _, Sensors.HookLayerMask, Body, withTriggers: false);
    }
}
