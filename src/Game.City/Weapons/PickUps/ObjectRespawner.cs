namespace Game.GlobalComponent;

/// <summary>
/// Lays a thing out at its own place whenever its part of the city comes alive, or sets somebody down there. Who was killed and what was
/// taken comes back after a while; one of a collection never does.
/// </summary>
public class ObjectRespawner : Component
{
    public Template? ObjectPrefab;
    public RespawnedObjectType ObjectType;
    public float RespawnTime = 60;              // seconds
    public bool SpawnGuardNpc;                  // stays on his guard, and attacks whoever isn't his friend
    public bool SpawnManiacNpc;                 // the same, until he has found nobody for a while
    public bool DebugVal;
    public Action<SceneObject>? LaidOut;        // hears of each thing that comes here

    protected double lostControllTime = double.NegativeInfinity;
    bool awaked, isTaken;

    public SceneObject? ControlledObject { get; private set; }

    /// <summary>Far from the hero nothing lies out, but one of a collection waits for him there.</summary>
    bool HasThing => ControlledObject != null || ObjectType == RespawnedObjectType.CollectionItem && !isTaken;

    /// <summary>Of those where something can be found.</summary>
    public static ObjectRespawner? Nearest(List<ObjectRespawner> places, Vector3 from)
    {
        ObjectRespawner? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var place in places)
        {
            float distance = Vector3.DistanceSquared(place.Transform.Position, from);
            if (place.HasThing && distance < least) (nearest, least) = (place, distance);
        }
        return nearest;
    }

    public void SetCollectionRespawner() => ObjectType = RespawnedObjectType.CollectionItem;

    /// <summary>For good.</summary>
    public void SetIsTaken(bool taken) => isTaken = taken;

    // Not before the whole scene stands.
    protected override void Started()
    {
        awaked = true;
        if (ObjectPrefab == null) return;
        if (Object.Children.Count > 0) Object.Children[0].Destroy();       // showed a designer what will be here
        if (ObjectPrefab.Prototype.Find<CollectionPickup>() != null) SetCollectionRespawner();
        if (DebugVal) World.Log.Message($"isTaken = {isTaken}", Object);
        Respawn();
    }

    protected override void Enabled() => Respawn();

    protected void Respawn()
    {
        if (!awaked || ObjectPrefab == null) return;
        if (ControlledObject == null && Clock.GameTime >= lostControllTime)
        {
            if (isTaken && ObjectType == RespawnedObjectType.CollectionItem) return;
            Spawn(ObjectPrefab);
        }
        if (ObjectType == RespawnedObjectType.CollectionItem) CollectionPickUpsManager.Instance?.OnPickupCreate(this, ControlledObject);
        if (DebugVal) World.Log.Message($"controlledObject = {ControlledObject} respawner = {Object}", Object);
    }

    void Spawn(Template template)
    {
        var item = ControlledObject = PoolManager.Instance.GetFromPool(template, Transform.Position, Transform.Rotation);
        item.SetParent(Object.Parent);
        HitEntity? entity = null;
        PickUp? pickup = null;
        if (ObjectType == RespawnedObjectType.Entity)
        {
            entity = item.FindBelow<HitEntity>(alsoInactive: true);
            if (item.Find<BaseNPC>() is { } npc) Post(npc);
        }
        else pickup = item.FindBelow<PickUp>();
        PoolManager.Instance.AddBeforeReturnEvent(item, _ =>
        {
            bool isUsedUp = entity != null && EntityManager.Instance.EntityWasKilled(entity)
                || pickup != null && PickUpManager.InstanceExists && PickUpManager.Instance.PickupWasTaked(pickup);
            if (isUsedUp) lostControllTime = Clock.GameTime + RespawnTime;
            ControlledObject = null;
        });
        LaidOut?.Invoke(item);
    }

    void Post(BaseNPC npc)
    {
        npc.QuietControllerType = NPCControllerType.Simple;
        npc.ChangeController(SpawnGuardNpc || SpawnManiacNpc ? NPCControllerType.Smart : NPCControllerType.Simple, out var controller);
        if (controller is not SmartHumanoidController fighter) return;
        fighter.IsFCKingManiac = true;
        if (!SpawnGuardNpc) fighter.InitBackToDummyLogic();
    }
}
