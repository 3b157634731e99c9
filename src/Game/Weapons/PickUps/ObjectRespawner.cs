namespace Game.GlobalComponent;

/// <summary>
/// Lays a thing out at its own place whenever its part of the city comes alive. What was taken comes back after a while, or never.
/// </summary>
public sealed class ObjectRespawner : Component
{
    public required Template ObjectPrefab;
    public float RespawnTime = 60;              // seconds
    public bool IsTaken;                        // for good

    double lostControllTime = double.NegativeInfinity;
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
        if (isReady) Respawn();
    }

    void Respawn()
    {
        if (IsTaken || ControlledObject != null || Clock.GameTime < lostControllTime) return;
        ControlledObject = PoolManager.Instance.GetFromPool(ObjectPrefab, Transform.Position, Transform.Rotation);
        PoolManager.Instance.AddBeforeReturnEvent(ControlledObject, Release);
    }

    void Release(SceneObject thing)
    {
        if (PickUpManager.Instance is { } pickups && thing.Find<PickUp>() is { } pickup && pickups.PickupWasTaked(pickup)) lostControllTime = Clock.GameTime + RespawnTime;
        ControlledObject = null;
    }
}
