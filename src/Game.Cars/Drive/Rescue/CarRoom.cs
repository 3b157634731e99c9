namespace Game.Cars;

/// <summary>Whether the player's car fits in at a place. He himself is in nobody's way.</summary>
static class CarRoom
{
    const float Touches = 0.6f, FreeAhead = 8;  // metres around a car, and before it
    const float Bridge = 8;                     // metres; none is higher above what it crosses
    const float Edge = 18, Steep = 4;           // metres before a car, and up or down there
    const float AboveRoad = 1.1f;               // metres, so that a slope is no wall

    static readonly Vector3 size = new(2, 0.8f, 4.4f);          // metres
    static readonly int obstacles = Layers.Mask(Layers.Default, Layers.SimpleStaticObject, Layers.ComplexStaticObject);

    static Queries Queries => World.Current.Physics.Queries;
    static Body Car => TheManager.carObject.Get<Body>();

    public static bool IsFree(Vector3 place, float heading) => IsFree(place, heading, 0, obstacles);

    /// <summary>And one can drive on from there.</summary>
    public static bool IsOpen(Vector3 place, float heading)
        => IsFree(place, heading) && IsFree(place + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)) * (FreeAhead / 2), heading);

    /// <summary>A wall or another car is close beside it.</summary>
    public static bool IsBesideSomething(Vector3 place, float heading) => !IsFree(place, heading, Touches, obstacles | Layers.Mask(Layers.BigDynamic));

    /// <summary>Dropped from there it would come down on the awning of a shop.</summary>
    public static bool IsBelowSomething(Vector3 place, float height)
        => Queries.Sweep(place + Vector3.UnitY, size.X / 2, Vector3.UnitY, height + size.Y, out _, obstacles, Car, withTriggers: false);

    public static bool IsInSight(Vector3 place, Vector3 from)
        => place - from is var way && !Queries.Ray(from + Vector3.UnitY * 1.2f, way.Normalized, way.Length(), out _, obstacles, withTriggers: false);

    /// <summary>A road may be noted below the bridge that carries it, and a car that is put into the deck never gets out.</summary>
    public static Vector3 OnTop(Vector3 place, float heading)
        => !IsFree(place, heading) && Queries.Ray(place + Vector3.UnitY * Bridge, -Vector3.UnitY, Bridge, out var deck, obstacles, withTriggers: false) ? deck.Point : place;

    /// <summary>There is water, or a drop.</summary>
    public static bool EndsAhead(Vector3 place, float heading)
    {
        var ahead = place + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)) * Edge + Vector3.UnitY * Steep;
        return !Queries.Ray(ahead, -Vector3.UnitY, 2 * Steep, out _, Layers.Ground, withTriggers: false);
    }

    static bool IsFree(Vector3 place, float heading, float around, int of)
    {
        Span<Collider> near = new Collider[8];
        int count = Queries.Overlap(place + Vector3.UnitY * AboveRoad, size + new Vector3(around, 0, around) * 2, Rotations.About(Vector3.UnitY, heading), near, of);
        foreach (var other in near[..count])
            if (!other.IsTrigger && other.Body != Car) return false;
        return true;
    }
}
