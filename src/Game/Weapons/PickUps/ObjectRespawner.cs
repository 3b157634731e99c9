namespace Game.GlobalComponent;

/// <summary>
/// Lays a thing out at its own place whenever its part of the city comes alive. What was taken comes back after a while, or never.
/// </summary>
public class ObjectRespawner : Component
{
    public required Template ObjectPrefab;
    public RespawnedObjectType ObjectType = RespawnedObjectType.Pickup;
    public float RespawnTime = 60;              // seconds
    public bool IsTaken;                        // for good

    protected double lostControllTime = double.NegativeInfinity;
    bool isReady;

    public SceneObject? ControlledObject { get; private set; }

    // Not before the whole scene stands.
    protected override void Started()
    {
        isReady = true;
        Respawn();
    }

    protected override void Enabled()
    {
        Respawn();
    }

    protected void Respawn()
    {
        if (!isReady || IsTaken || ControlledObject != null || Clock.GameTime < lostControllTime) return;
        ControlledObject = PoolManager.Instance.GetFromPool(ObjectPrefab, Transform.Position, Transform.Rotation);
        PoolManager.Instance.AddBeforeReturnEvent(ControlledObject, Release);
    }

    void Release(SceneObject thing)
    {
        if (IsUsedUp(thing)) lostControllTime = Clock.GameTime + RespawnTime;
        ControlledObject = null;
    }

    bool IsUsedUp(SceneObject thing) => ObjectType == RespawnedObjectType.Entity
        ? thing.Find<HitEntity>() is { } entity && EntityManager.Instance.EntityWasKilled(entity)
        : PickUpManager.Instance is { } pickups && thing.Find<PickUp>() is { } pickup && pickups.PickupWasTaked(pickup);
}
