/*
 * Casts a ray ahead at knee height, then one down just behind the wall it meets, to find the top
 * and class it by its height above the start. FindObstacle passes that top to GetType, which first
 * asks for headroom there.
 */
namespace Game.Character.CharacterController;

/// <summary>Looks at what stands in front of somebody, and how high it is.</summary>
public static class ObstacleHelper
{
    const float HeightObstacleLow = 1, HeightObstacleMid = 1.5f, HeightObstacleHigh = 3;        // metres
    const float HeightCharacter = 2;        // room that he needs on top
    /// <summary>
    /// Made on first use in each thread, since an initializer would run for one thread only; every
    /// search overwrites it.
    /// </summary>
    [ThreadStatic] static Hit[]? hits;

    const float KneeHeight = 0.5f, Steepness = 0.2f, Inside = 0.25f;

    public static Obstacle FindObstacle(Vector3 pos, Vector3 dir, float maxDistance, float maxHeight, int layerMask, Body? self = null)
    {
        var queries = World.Current.Physics.Queries;
        hits ??= new Hit[10];
        int count = queries.RayAll(pos + Vector3.UnitY * KneeHeight, dir, maxDistance, hits, layerMask, self);
        for (int i = 0; i < count; i++)
        {
            var wall = hits[i];
            if (wall.Collider.IsTrigger || wall.Normal.Y >= Steepness) continue;
            // With a level ray and a maxHeight of 3, the probe starts 3.5 metres above pos and
            // ends at knee height.
            var above = wall.Point + dir * Inside + Vector3.UnitY * maxHeight;
            // A wall without a top in that span ends the search; later hits aren't tried.
            if (!queries.Ray(above, -Vector3.UnitY, maxHeight, out var top, Layers.AllButHeroSensor, self, withTriggers: false)) return default;
            return new(GetType(pos, top.Point, self), top.Point, wall.Normal, top.Distance, wall.Distance);
        }
        return default;
    }

    public static ObstacleType GetType(Vector3 ground, Vector3 wall, Body? self = null)
    {
        // A hair above, or the ray would meet the top itself.
        if (World.Current.Physics.Queries.Ray(wall + Vector3.UnitY * 0.01f, Vector3.UnitY, HeightCharacter, out _, Layers.AllButHeroSensor, self,
            withTriggers: false))
            return ObstacleType.None;
        // A bound belongs to the class above it: exactly 1 metre is medium, as is 1.2, and 3 gives
        // None.
        return (wall.Y - ground.Y) switch
        {
            < HeightObstacleLow => ObstacleType.ObstacleLow,
            < HeightObstacleMid => ObstacleType.ObstacleMedium,
            < HeightObstacleHigh => ObstacleType.ObstacleHigh,
            _ => ObstacleType.None,
        };
    }
}
