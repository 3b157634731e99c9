namespace Game.Character;

/// <summary>What stands between the target's head and the point beside it at which the camera looks.</summary>
public sealed class TargetCollision(Config config, Queries queries)
{
    public const string Ignorecollisiontag = "IgnoreCollisionTag", Transparentcollisiontag = "TransparentCollisionTag",
        Targetsphereradius = "TargetSphereRadius";

    readonly Hit[] currentHits = new Hit[10];

    /// <summary>The free share of the way from the head to that point.</summary>
    public float CalculateTarget(Vector3 targetHead, Vector3 cameraTarget)
    {
        float radius = config.GetFloat(Targetsphereradius), length = Vector3.Distance(targetHead, cameraTarget);
        int count = queries.RayAll(targetHead, cameraTarget - targetHead, radius + 1, currentHits);
        var (ignoreTag, transparentTag) = (config.GetString(Ignorecollisiontag), config.GetString(Transparentcollisiontag));
        foreach (ref readonly var hit in currentHits.AsSpan(0, count))
            if (ViewCollision.GetCollisionClass(hit.Collider, ignoreTag, transparentTag) == ViewCollision.CollisionClass.Collision)
                return float.Clamp(Safe.Divide(hit.Distance - radius, length), 0, 1);
        return 1;
    }
}
