/*
 * Picks a driver by a random draw from the distribution listed for the vehicle's template.
 */
namespace Game.Traffic;

/// <summary>Who sits at the wheel of what.</summary>
public sealed class VehicleDriversWeight
{
    public Template? DefaultDriver;
    public Dictionary<Template, PrefabDistribution> VehicleDistributions = [];

    public Template? GetVehicleDriver(Template vehicle)
    {
        // Whatever the draw gives is returned as it is; DefaultDriver serves only templates
        // without an entry.
        if (VehicleDistributions.TryGetValue(vehicle, out var drivers)) return drivers.GetRandomPrefab();
        if (GameManager.ShowDebugs) World.Current.Log.Message($"Driver for '{vehicle.Name}' not find");
        return DefaultDriver;
    }
}
