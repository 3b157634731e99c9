namespace Game.Character;

/// <summary>Finds out how far the camera may stand from what it looks at.</summary>
public abstract class ViewCollision(Config config, Queries queries)
{
    public enum CollisionClass { Collision, Trigger, Ignore, IgnoreTransparent }

    const int MostHits = 40;

    protected readonly Config config = config;
    protected readonly Queries queries = queries;
    protected readonly Hit[] hits = new Hit[MostHits];

    /// <summary>Looks from the target back along the camera's direction.</summary>
    public abstract float Process(Vector3 cameraTarget, Vector3 cameraDir, float distance);

    public static CollisionClass GetCollisionClass(Collider collider, string? ignoreTag, string? transparentTag)
    {
        var thing = collider.Object;
        if (collider.IsTrigger) return CollisionClass.Trigger;
        if (thing.Find<IgnoreCollision>() is { IsWorkingForCurrentCamera: true } || thing.Tag == ignoreTag) return CollisionClass.Ignore;
        if (thing.Find<TransparentCollision>() != null || thing.Tag == transparentTag) return CollisionClass.IgnoreTransparent;
        return CollisionClass.Collision;
    }

    protected static void UpdateTransparency(Collider collider)
        => TransparencyManager.Instance.UpdateObject(collider.Object, collider.Object.Find<TransparentCollision>()?.Opacity);

    /// <summary>Stops before the nearest wall, and fades everything else in the way that can be seen through, also behind that wall.</summary>
    protected float Evaluate(ReadOnlySpan<Hit> sorted, float distance, float tolerance)
    {
        var (ignoreTag, transparentTag) = (config.GetString("IgnoreCollisionTag"), config.GetString("TransparentCollisionTag"));
        float? wall = null;
        foreach (ref readonly var hit in sorted)
        {
            var kind = GetCollisionClass(hit.Collider, ignoreTag, transparentTag);
            if (kind == CollisionClass.Collision && !CameraCollision.Instance!.Walls.GivesWay(hit.Collider)) wall ??= hit.Distance - tolerance;
            else if (kind == CollisionClass.IgnoreTransparent) UpdateTransparency(hit.Collider);
        }
        return MathF.Min(MathF.Max(wall ?? distance, config.GetFloat("MinDistance")), distance);
    }
}
