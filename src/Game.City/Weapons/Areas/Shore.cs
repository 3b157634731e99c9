namespace Game.Weapons;

/// <summary>Tells land from water.</summary>
public static class Shore
{
    const float Sea = 20, Step = 0.4f;              // metres: the deepest water, and what one may stick in the ground

    /// <summary>
    /// On what something comes to lie that falls a little way: the ground, or the water above it, also when it is under water already.
    /// </summary>
    public static bool Below(this Queries queries, Vector3 place, float way, out Hit hit, out bool isWater)
    {
        var end = place - Vector3.UnitY * way;
        bool isGround = queries.Line(place + Vector3.UnitY * Step, end, out hit, Layers.Ground, withTriggers: false);
        isWater = queries.Line(place + Vector3.UnitY * Sea, end, out var surface, Layers.Mask(Layers.Water))
            && !(isGround && hit.Point.Y > surface.Point.Y);
        if (isWater) hit = surface;
        return isWater || isGround;
    }

    /// <summary>Whether a machine that goes there ends in water in which it can't wade.</summary>
    public static bool IsDeepAt(this Queries queries, Vector3 place, float wades, Body machine)
    {
        const float high = 6, deep = 46;                // metres: the cliffs are high
        return queries.Ray(place + Vector3.UnitY * high, -Vector3.UnitY, deep, out var below, Layers.Ground | Layers.Mask(Layers.Water), machine)
            && below.Collider.Layer == Layers.Water
            && !queries.Ray(below.Point, -Vector3.UnitY, wades, out _, Layers.Ground, machine, withTriggers: false);
    }
}
