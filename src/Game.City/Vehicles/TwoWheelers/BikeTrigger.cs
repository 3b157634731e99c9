namespace Game.Vehicle;

/// <summary>Throws the hero off a two-wheeler that runs into something at speed; a slow one just stops.</summary>
public sealed class BikeTrigger : Component
{
    const float Fast = 12;                              // metres per second

    VehicleController? controller;

    public void Init() => controller = Object.Parent!.Get<DrivableVehicle>().controller;

    protected override void TriggerEntered(Collider other)
    {
        if (other.IsTrigger || other.Layer == Layers.CollisionSensor || other.Object.FindAbove<Player>() != null) return;
        if (PlayerInteractionsManager.Instance.inVehicle && controller is { IsActive: true, MainRigidbody: { } bike }
            && (bike.Velocity - (other.Body?.Velocity ?? Vector3.Zero)).Length() > Fast) controller.DropFrom();
    }
}
