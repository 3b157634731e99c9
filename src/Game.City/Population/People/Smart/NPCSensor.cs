/*
 * Turns colliders that enter or leave a trigger into targets of a SmartHumanoidController. One
 * collider can yield several: the HitEntity above it, then the driver of a vehicle above it or the
 * vehicle's status in his place. Nothing is added before the controller is inited.
 */
namespace Game.Character;

/// <summary>What somebody sees around him.</summary>
public sealed class NPCSensor : Component
{
    public required SmartHumanoidController SmartNpcController;

    protected override void TriggerEntered(Collider other)
    {
        if (!SmartNpcController.IsInited) return;
        if (other.Object.FindAbove<HitEntity>() is { } entity) SmartNpcController.AddTarget(entity, toSecondary: false);
        if (other.Object.FindAbove<DrivableVehicle>() is not { } vehicle) return;
        if (vehicle.CurrentDriver is { } driver)
        {
            if (vehicle.DriverIsVulnerable) SmartNpcController.AddTarget(driver, toSecondary: true);
            else SmartNpcController.AddTarget(vehicle.GetVehicleStatus(), toSecondary: false);
        }
        // Doesn't depend on a driver, so an empty vehicle counts here as well.
        if (SmartNpcController.VehiclesAsTargets) SmartNpcController.AddTarget(vehicle.GetVehicleStatus(), toSecondary: true);
    }

    protected override void TriggerLeft(Collider other)
    {
        if (other.Object.FindAbove<HitEntity>() is { } entity) SmartNpcController.RemoveTarget(entity, fromSighnLine: true);
    }
}
