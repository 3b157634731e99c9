/*
 * Keeps a posed figure and a hit shape in a vehicle's seat, and swaps them for a walking or
 * falling NPC when the driver leaves. InitDriver fills the seat from the pools; DriverDie only
 * changes the pose, so a corpse stays there until it is taken out. There are two ways out:
 * InitOutOfVehicle runs GetOut over several frames, while DropRagdoll throws him out at once. Both
 * need a figure and driverOnVehicle, build the NPC with MakeNPC while the hit shape still holds
 * his health, and end in Leave, which returns this object to its pool.
 */
namespace Game.Vehicle;

/// <summary>
/// The figure at the wheel of a vehicle that the game drives. It only sits there; whoever has to leave is replaced by somebody who can
/// walk, or fall.
/// </summary>
public sealed partial class DummyDriver : Component
{
    const float CorpseFallAnimationLength = 1.7f;       // seconds
    const float DropForce = 20_000;
    /// <summary>
    /// Taken off the water's height in DropRagdoll: a surface at 10 is handed on as 8.4.
    /// </summary>
    const float DrowningDepth = 1.6f;                   // metres

    public Template? DriverModel;                       // without it nobody sits there
    public Template? DriverNPC;                         // who gets out
    public Template? DriverStatusPrefab;                // what can be hit of him
    public float getOutAnimationLength = 2.8f;          // seconds

    public Action? DummyExitEvent;                      // once, when he has climbed out

    DrivableVehicle vehicle = null!;
    SceneObject? figure, hitBox;
    /// <summary>
    /// False as soon as he begins to leave, while the figure may still be there; it keeps a second
    /// exit from starting.
    /// </summary>
    bool driverOnVehicle;

    public bool DriverDead { get; private set; }
    public DriverStatus? DriverStatus { get; private set; }
    public HumanoidStatusNPC? InitedStatusNPC { get; private set; }
    /// <summary>
    /// True for a corpse as well.
    /// </summary>
    public bool HaveDriver => figure != null;
    public HitEntity? DriverNPCStatus => DriverNPC?.Prototype.Find<HitEntity>();

    // ---- in the seat ---------------------------------------------------------------------------------------------------

    public void InitDriver(DrivableVehicle car)
    {
        if (DriverModel == null) return;
        var pools = PoolManager.Instance;
        var specifics = car.VehicleSpecificPrefab;
        (vehicle, driverOnVehicle, DriverDead) = (car, true, false);
        figure = pools.GetFromPool(DriverModel, car.Transform.Position, car.Transform.Rotation);
        figure.SetParent(Object);
        Pose(specifics.Skeleton);
        if (DriverStatusPrefab == null || figure.Child("metarig/hips") is not { } hips) return;
        if (!pools.TryGetFromPool(DriverStatusPrefab, default, out var shape))
        {
            car.SetDummyDriver(this);           // he drives all the same; only no shot finds him
            return;
        }
        hitBox = shape;
        hitBox.SetParent(hips);
        hitBox.Transform.PlaceLocally(specifics.DriverStatusPosition, Rotations.FromAngles(specifics.DriverStatusRotation));
        var status = DriverStatus = hitBox.Get<DriverStatus>();
        // Runs whoever returns the shape. The local status is needed because the property is
        // already null when it is compared with the car's driver.
        pools.AddBeforeReturnEvent(hitBox, _ =>
        {
            (hitBox, DriverStatus) = (null, null);
            if (car.CurrentDriver == status) car.ResetDriver();         // or he would answer for whoever has it next
        });
        DriverStatus.Init(Object, Vulnerable: !car.GetVehicleStatus().IsArmored);
        car.SetDummyDriver(this);
    }

    public void DeInitDriver()
    {
        ClearSeat();
        InitedStatusNPC = null;
    }

    /// <summary>Once: in the next moment both may sit in another vehicle.</summary>
    void ClearSeat()
    {
        // The shape hangs on the figure's hips, so it goes first. Its return event sets hitBox to
        // null, which makes a second call harmless.
        if (hitBox != null) PoolManager.Instance.ReturnToPool(hitBox);
        if (figure != null) PoolManager.Instance.ReturnToPool(figure);
        figure = null;
    }

    /// <summary>On the seat, which is seldom in the middle.</summary>
    void Pose(Transform? skeleton)
    {
        if (skeleton == null || figure?.Child("metarig") is not { } own || skeleton.Object.Child("metarig") is not { } sample) return;
        // The sample skeleton belongs to the prefab, so its position is made local to the prefab
        // and then used under this object. InitDriver must therefore set vehicle before it poses
        // him.
        figure.Transform.PlaceLocally(vehicle.VehicleSpecificPrefab.Transform.ToLocal(skeleton.Position), Quaternion.Identity);
        Utils.CopyTransforms(sample, own);
    }

    void DeInitTrafficDriver()
    {
        if (vehicle.TrafficDriver != null) PoolManager.Instance.ReturnToPool(vehicle.TrafficDriver);
    }

    /// <summary>He slumps, and the car rolls out.</summary>
    public void DriverDie()
    {
        DriverDead = true;
        Pose(vehicle.VehicleSpecificPrefab.SkeletonDead);
        DeInitTrafficDriver();
        vehicle.Object.FindBelow<Autopilot>()?.DropPassangers();
        vehicle.StopVehicle();
    }

    // ---- out of it -----------------------------------------------------------------------------------------------------

    /// <summary>He climbs out, or is pulled out by whoever wants the vehicle.</summary>
    public void InitOutOfVehicle(bool force, HitEntity? disturber, bool isReplaceOnRagdoll)
    {
        if (HaveDriver && driverOnVehicle && DriverNPC != null) StartRoutine(GetOut(force, disturber, isReplaceOnRagdoll));
    }

    IEnumerator<Wait> GetOut(bool force, HitEntity? disturber, bool isReplaceOnRagdoll)
    {
        driverOnVehicle = false;
        if (vehicle.CurrentDriver == null) vehicle.GetVehicleStatus().Faction = Faction.NoneFaction;
        var exits = vehicle.VehiclePoints.EnterFromPositions;
        // Force is asked first here, but death first for the length below: a corpse that is pulled
        // out uses place 2 and takes 1.7 seconds.
        var exit = exits[force ? 2 : DriverDead ? 4 : 0];
        var npc = MakeNPC(exit.Position, exit.Rotation);
        Hold(npc, force);
        // Only after MakeNPC, which reads the health from DriverStatus; this call clears it.
        ClearSeat();
        float length = DriverDead ? CorpseFallAnimationLength : force ? vehicle.VehicleSpecificPrefab.forceGetOutAnimationLength
            : getOutAnimationLength;
        // Ends early if the NPC is switched off on the way; then Finish is skipped, but the
        // vehicle is still cleared by Leave.
        for (float time = 0; time < length && npc.Object.IsActive; time += Clock.FrameTime)
        {
            // Over 2.8 seconds the offset stays whole until 1.68 (share 0.6), is half at 2.24 and
            // would reach zero at the end.
            LeadOut(npc, time / length);
            yield return Wait.NextFrame;
        }
        // Does nothing if the NPC's return to the pool has released him already.
        Release(npc);

        if (npc.Object.IsActive) Finish(npc, force, disturber, isReplaceOnRagdoll);
        DummyExitEvent.Raise();
        DummyExitEvent = null;
        Leave();
    }

    void Finish(BaseNPC npc, bool force, HitEntity? disturber, bool isReplaceOnRagdoll)
    {
        // Returns before the theft below, so pulling out a corpse is not reported as one.
        if (DriverDead)
        {
            InitedStatusNPC!.ReplaceOnRagdoll(canWakeUp: false);
            PoolManager.Instance.ReturnToPool(npc);         // nobody would ever fetch him otherwise
            return;
        }
        if (isReplaceOnRagdoll) InitedStatusNPC!.ReplaceOnRagdoll(canWakeUp: true, -Transform.Forward * 1400);
        if (disturber == null) return;
        npc.FightAgainst(disturber);
        if (force && disturber.Faction == Faction.Player) FactionsManager.Instance.CommitedACrime(Crime.Theft);
    }

    /// <summary>He is thrown out and lies there.</summary>
    public void DropRagdoll(HitEntity? disturber, Vector3 direction, bool canWakeUp, bool isOnWater, float waterHight)
    {
        if (!HaveDriver || !driverOnVehicle || DriverNPC == null) return;
        driverOnVehicle = false;
        // No exit point here: he starts where the figure sits, which is cleared only in Leave.
        var npc = MakeNPC(figure!.Transform.Position, figure.Transform.Rotation);
        var status = InitedStatusNPC!;
        if (disturber != null) npc.FightAgainst(disturber);
        if (disturber is Player && !GameEventManager.IsFoe(status.Faction))
        {
            if (canWakeUp) FactionsManager.Instance.PlayerAttackHuman(DriverStatus ?? (HitEntity)status);
            else FactionsManager.Instance.CommitedACrime(Crime.Death);
        }
        (status.IsInWater, status.LastWaterHeight) = (isOnWater, waterHight - DrowningDepth);
        status.ReplaceOnRagdoll(canWakeUp, direction * DropForce);
        // One who can wake up stays in the world as an NPC.
        if (!canWakeUp) PoolManager.Instance.ReturnToPool(npc);
        Leave();
    }

    BaseNPC MakeNPC(Vector3 place, Quaternion rotation)
    {
        var npc = PoolManager.Instance.GetFromPool<BaseNPC>(DriverNPC!, place, rotation);
        npc.WaterSensor?.Reset();
        // Only the living take a pedestrian slot, and the return event gives it back, so each slot
        // taken is freed when he goes to the pool.
        if (!DriverDead)
        {
            TrafficManager.Instance.TakePedestrianSlot(npc);
            PoolManager.Instance.AddBeforeReturnEvent(npc, static _ => TrafficManager.Instance.FreePedestrianSlot());
        }
        InitedStatusNPC = npc.Object.Get<HumanoidStatusNPC>();
        // Wounds from the seat go with him; without a hit shape his health is left as it is.
        if (DriverStatus != null) InitedStatusNPC.Health.Set(DriverStatus.Health.Current);
        return npc;
    }

    void Leave()
    {
        vehicle.StopVehicle();
        DeInitTrafficDriver();
        // Forgets InitedStatusNPC, so whatever needs it must run before Leave.
        DeInitDriver();
        PoolManager.Instance.ReturnToPool(Object);
    }
}
