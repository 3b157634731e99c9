namespace Game.Character;

/// <summary>Keeps the camera out of walls and in front of them. Its numbers stand in the `CollisionConfig` beside it.</summary>
public sealed class CameraCollision : Component
{
    public const float DistanceToSwitchNearClipPlanes = 2, LowDistanceNearClipPlanes = 0.07f;       // metres

    const float EyeRadius = 0.2f;           // metres
    const float Slim = 0.8f;                // metres; what is no wider may pass between eye and hero

    static readonly PerWorld<CameraCollision?> instance = new();

    readonly Hit[] walls = new Hit[8];
    readonly Collider[] inside = new Collider[8];

    public CollisionConfig config = null!;

    Camera corvaneCamera = null!;
    TargetCollision targetCollision = null!;
    SimpleCollision simpleCollision = null!;
    SphericalCollision sphericalCollision = null!;
    VolumetricCollision volumetricCollision = null!;
    float standartNeapClipPlane;
    bool isEnabled = true;

    public static CameraCollision? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        config = Object.Get<CollisionConfig>();
        var queries = World.Physics.Queries;
        targetCollision = new(config, queries);
        simpleCollision = new(config, queries);
        sphericalCollision = new(config, queries);
        volumetricCollision = new(config, queries);
    }

    protected override void Started()
    {
        corvaneCamera = CameraManager.Instance.CorvaneCamera!;
        corvaneCamera.Near = standartNeapClipPlane = config.GetFloat("NearClipPlane");
    }

    static Body? Followed => CameraManager.Instance.CameraTarget?.Object.FindAbove<Body>();

    public void Enable(bool status) => isEnabled = status;
    public void SetCollisionConfig(string modeName) => config.SetCameraMode(modeName);

    /// <summary>
    /// Asked in every step: the free share of the way from the target's head to the point that the camera looks at, and how far from
    /// there the camera may stand.
    /// </summary>
    public void ProcessCollision(Vector3 cameraTarget, Vector3 targetHead, Vector3 dir, float distance, ref float collisionTarget,
        ref float collisionDistance)
    {
        if (!isEnabled)
        {
            (collisionTarget, collisionDistance) = (1, distance);
            return;
        }
        collisionTarget = targetCollision.CalculateTarget(targetHead, cameraTarget);
        var from = Vector3.Lerp(targetHead, cameraTarget, collisionTarget);
        collisionDistance = GetCollisionAlgorithm(config.GetSelection("CollisionAlgorithm"))!.Process(from, dir, distance);
        float seen = World.Graphics.FreeShare(from, from - dir * collisionDistance);
        if (seen < 1) collisionDistance = MathF.Max(collisionDistance * seen - EyeRadius, config.GetFloat("MinDistance"));
        // So close, the usual plane would cut into the hero's back.
        corvaneCamera.Near = collisionDistance < DistanceToSwitchNearClipPlanes ? LowDistanceNearClipPlanes : standartNeapClipPlane;
    }

    /// <summary>
    /// The last free place on the way from the head to where the camera wants to stand. The soft ways above may still be on their way when
    /// somebody turns quickly beside a house; through a wall it never goes.
    /// </summary>
    public Vector3 KeepOutside(Vector3 head, Vector3 eye)
    {
        if (!isEnabled) return eye;
        var followed = Followed;
        var way = eye - head;
        float length = way.Length();
        int solid = Layers.Ground | (IsInVehicle(eye) ? Layers.Mask(Layers.BigDynamic) : 0);
        int count = World.Physics.Queries.SweepAll(head, EyeRadius, way, length, walls, solid, followed);
        foreach (ref readonly var hit in walls.AsSpan(0, count))
            if (GetCollisionClass(hit.Collider) == ViewCollision.CollisionClass.Collision && !IsSlim(hit.Collider))
                return head + way / length * hit.Distance;
        return eye;
    }

    /// <summary>Traffic that passes between may hide him for a moment; from within one sees nothing at all.</summary>
    bool IsInVehicle(Vector3 eye)
    {
        int count = World.Physics.Queries.Overlap(eye, EyeRadius, inside, Layers.Mask(Layers.BigDynamic));
        foreach (var collider in inside.AsSpan(0, count))
            if (!collider.IsTrigger && collider.Body != Followed) return true;
        return false;
    }

    static bool IsSlim(Collider collider) => collider.Bounds.Size is var size && size.X < Slim && size.Z < Slim;

    public ViewCollision? GetCollisionAlgorithm(string? algorithm) => algorithm switch
    {
        "Simple" => simpleCollision,
        "Spherical" => sphericalCollision,
        "Volumetric" => volumetricCollision,
        _ => null,
    };

    public ViewCollision.CollisionClass GetCollisionClass(Collider collider)
        => ViewCollision.GetCollisionClass(collider, config.GetString("IgnoreCollisionTag"), config.GetString("TransparentCollisionTag"));

    public float GetRaycastTolerance() => config.GetFloat("RaycastTolerance");
    public float GetClipSpeed() => config.GetFloat("ClipSpeed");
    public float GetTargetClipSpeed() => config.GetFloat("TargetClipSpeed");
    public float GetReturnSpeed() => config.GetFloat("ReturnSpeed");
    public float GetReturnTargetSpeed() => config.GetFloat("ReturnTargetSpeed");
    public float GetHeadOffset() => config.GetFloat("HeadOffset");
}
