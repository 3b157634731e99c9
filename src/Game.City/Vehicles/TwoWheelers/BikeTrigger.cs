namespace Game.Vehicle;

/// <summary>Throws the hero off a two-wheeler that runs into something.</summary>
public sealed class BikeTrigger : Component
{
    VehicleController? controller;

    public void Init() => controller = Object.Parent!.Get<DrivableVehicle>().controller;

    protected override void TriggerEntered(Collider other)
    {
        if (other.IsTrigger || other.Layer == Layers.CollisionSensor || other.Object.FindAbove<Player>() != null) return;
        if (PlayerInteractionsManager.Instance.inVehicle && controller is { IsActive: true }) controller.DropFrom();
    }
}
