/*
 * Lends the vehicle a pooled body that takes hits for the driver. Take parents it to the vehicle,
 * links its damage event and registers the cleanup. GiveBack only returns it to the pool; the
 * callback registered there unsubscribes and clears both fields.
 */
namespace Game.Character;

/// <summary>What can be hit of the hero while he drives.</summary>
sealed class DriverBody
{
    SceneObject? body;

    public DriverStatus? Status { get; private set; }

    /// <param name="delay">Seconds until it can be hit.</param>
    public void Take(DrivableVehicle vehicle, float delay)
    {
        var hero = Ride.Hero;
        if (hero.DriverStatusPrefab == null) return;
        var taken = body = PoolManager.Instance.GetFromPool(hero.DriverStatusPrefab);
        taken.SetParent(vehicle.Object);
        taken.Transform.PlaceLocally(vehicle.VehicleSpecificPrefab.PlayerDriverStatusPosition,
            Rotations.FromAngles(vehicle.VehicleSpecificPrefab.PlayerDriverStatusRotation));
        var status = Status = taken.Get<DriverStatus>();
        status.DamageEvent += vehicle.OnDriverStatusDamageEvent;
        PoolManager.Instance.AddBeforeReturnEvent(taken, _ =>
        {
            status.DamageEvent -= vehicle.OnDriverStatusDamageEvent;
            // One that comes back late must not clear the fields of another taken since.
            if (body == taken) (body, Status) = (null, null);
        });
        status.Init(hero.Object, vehicle.DriverIsVulnerable);
        vehicle.CurrentDriver = status;
        if (delay <= 0) return;
        taken.IsOn = false;
        hero.After(delay, () =>
        {
            // If it was given back or replaced during the delay, it stays off.
            if (body == taken) taken.IsOn = true;
        });
    }

    public void GiveBack()
    {
        if (body != null) PoolManager.Instance.ReturnToPool(body);
    }
}
