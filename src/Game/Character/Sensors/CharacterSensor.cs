/*
 * Reports touched vehicles to PlayerInteractionsManager: as obstacles while he walks to a door,
 * otherwise as candidates for the nearest vehicle.
 */
namespace Game.Character;

/// <summary>Feels what the hero could take or enter.</summary>
public sealed class CharacterSensor : Component
{
    protected override void TriggerStayed(Collider other)
    {
        if (other.Object.FindAbove<DrivableVehicle>() is not { } vehicle) return;
        var riding = PlayerInteractionsManager.Instance;
        if (riding.Player.MoveToCar) riding.AddObstacle(vehicle);
        else riding.NewNearestVehicle(vehicle);
    }
}
