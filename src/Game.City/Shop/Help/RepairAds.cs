/*
 * Repairs the last driven vehicle by a share of its full health. It is urgent only while the hero
 * sits in a vehicle and the smoke is medium or critical.
 */
namespace Game.GlobalComponent.HelpfulAds;

/// <summary>Mends what the hero drove last, as long as it is no wreck.</summary>
public sealed class RepairAds : HelpfulAds
{
    public float RepairProcent = 0.5f;              // share of all health

    static VehicleStatus? Vehicle
        => PlayerInteractionsManager.Instance.LastDrivableVehicle is { IsAlive: true } vehicle ? vehicle.GetVehicleStatus() : null;

    public override bool IsUseful => Vehicle is { Dead: false } && !PlayerManager.Instance.Player.Dead;

    public override bool IsUrgent => PlayerInteractionsManager.Instance.inVehicle
        && Vehicle is { Dead: false, CurrentSmokeState: VehicleStatus.SmokeState.Medium or VehicleStatus.SmokeState.Critical };

    public override HelpfullAdsType HelpType() => HelpfullAdsType.VehicleRepair;

    public override void HelpAccepted()
    {
        // Looked up again, since the vehicle may have been wrecked while the advert ran; then
        // nothing is mended.
        if (Vehicle is { Dead: false } vehicle) vehicle.Repair(vehicle.Health.Max * RepairProcent);
    }
}
