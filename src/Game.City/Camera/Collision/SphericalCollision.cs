/*
 * Sweeps a ball back from the target and leaves it to the inherited Evaluate to turn the hits into
 * a distance. If the ball would touch something solid where it starts, a thin ray takes its place.
 */
namespace Game.Character;

/// <summary>A ball that flies back from the target, so that the camera keeps off edges, too.</summary>
public sealed class SphericalCollision(Config config, Queries queries) : ViewCollision(config, queries)
{
    readonly Collider[] around = new Collider[10];

    public override float Process(Vector3 cameraTarget, Vector3 cameraDir, float distance)
    {
        float radius = config.GetFloat("SphereCastRadius"), tolerance = config.GetFloat("SphereCastTolerance");
        // A radius beyond the target as the camera sees it, so the sweep is longer by that radius
        // and ends with the ball's centre at the wanted camera position.
        var start = cameraTarget + cameraDir * radius;
        int count = StartsInWall(start, radius)
            ? queries.RayAll(start + cameraDir * radius, -cameraDir, tolerance + distance - radius, hits)
            : queries.SweepAll(start, radius, -cameraDir, distance + radius, hits);
        return Evaluate(hits.AsSpan(0, count), distance, tolerance);
    }

    /// <summary>
    /// Only the class Collision counts: triggers, ignored and see-through things leave the sweep in
    /// use.
    /// </summary>
    bool StartsInWall(Vector3 start, float radius)
    {
        int count = queries.Overlap(start, radius, around);
        var (ignored, transparent) = (config.GetString("IgnoreCollisionTag"), config.GetString("TransparentCollisionTag"));
        for (int i = 0; i < count; i++)
            if (GetCollisionClass(around[i], ignored, transparent) == CollisionClass.Collision) return true;
        return false;
    }
}
