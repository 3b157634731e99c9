using RooftopRedline.Engine.Navigation;

namespace Game.Vehicle;

public partial class Autopilot
{
    const float MaxTargetVelocityToDrop = 5;            // kilometres per hour
    const float MaxSpeedToDrop = 5;                     // metres per second
    const float ExitBlockedCheckFreq = 2;               // seconds
    const float DryGround = 50;                         // metres ahead

    public bool DriverExit, DriverWasKilled;

    float exitBlockTime;
    HitEntity? instanceDriver;

    protected virtual bool MayDrop()
    {
        exitBlockTime = ExitBlockedCheckFreq;
        return !drivableVehicle!.IsDoorBlockedOffset(DropPassengersBlockingLayer, rootBody.Transform, out _, horizontalCheckOnly: true)
            && !drivableVehicle.DeepInWater
            && (Swims || !NavMeshAgent.StopsEarly(DryGround, NavigationSurface.Everywhere, out var area) && area != Area.Water)
            && drivableVehicle.GetVehicleType() != VehicleType.Tank;
    }

    /// <summary>
    /// The car stops and the officer goes on by foot. A police car counts until he leaves the streets; one whose driver is dead doesn't
    /// count any more.
    /// </summary>
    public virtual void DropPassangers()
    {
        if (drivableVehicle == null || DriverExit) return;
        DriverExit = true;
        Halt();
        drivableVehicle.AddObstacle();                  // in a narrow street the crew would run against it for good
        if (drivableVehicle.DummyDriver is not { HaveDriver: true } driver) return;
        DriverWasKilled = driver.DriverDead;
        if (DriverWasKilled) TrafficManager.Instance.FreeCopVehicleSlot();
        driver.InitOutOfVehicle(force: false, PlayerInteractionsManager.Instance.Player, isReplaceOnRagdoll: false);
        drivableVehicle.OpenVehicleDoor(VehicleDoor.LeftDoor, isGettingIn: false);
        instanceDriver = driver.InitedStatusNPC;
        if (instanceDriver == null) return;
        instanceDriver.DiedEvent += DropedCopKillEvent;
        if (!DriverWasKilled) PoolManager.Instance.AddBeforeReturnEvent(instanceDriver, static _ => TrafficManager.Instance.FreeCopVehicleSlot());
    }

    public virtual void DropedCopKillEvent() => DriverWasKilled = true;

    public virtual void ChangeDropedCopKillEvent()
    {
        if (instanceDriver != null) instanceDriver.DiedEvent -= DropedCopKillEvent;
    }
}
