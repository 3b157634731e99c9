namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    const float distanceForDisableGetIn = 6;            // metres
    const float ChoicePeriod = 0.1f;                    // seconds

    readonly List<DrivableVehicle> nearestVehicles = [], vehiclesWithObstacles = [];
    SlowUpdateProc slowUpdateProc = null!;

    /// <summary>His sensor feels this one.</summary>
    public void NewNearestVehicle(DrivableVehicle vehicle)
    {
        if (!nearestVehicles.Contains(vehicle)) nearestVehicles.Add(vehicle);
    }

    public void ClearNearestVehicle() => nearestVehicles.Clear();

    public bool IsAbleToInteractWithVehicle() => LastDrivableVehicle is { } vehicle && vehicle.IsAbleToEnter();

    /// <summary>On his way to a door he walks round vehicles, not through them.</summary>
    public void AddObstacle(DrivableVehicle vehicle)
    {
        if (vehicle.AddObstacle()) vehiclesWithObstacles.Add(vehicle);
    }

    public void RemoveObstacles()
    {
        foreach (var vehicle in vehiclesWithObstacles) vehicle.RemoveObstacle();
        vehiclesWithObstacles.Clear();
    }

    float DistanceTo(DrivableVehicle vehicle) => Vector3.Distance(Player.Transform.Position, vehicle.Transform.Position);

    void ChooseNearestVehicle()
    {
        if (inVehicle) return;
        nearestVehicles.RemoveAll(static vehicle => !vehicle.IsAlive || !vehicle.IsActive);
        if (nearestVehicles.Count == 0 || !InteractionsAllowed) SwitchInOutVehicleButtons(false, false, false);
        else if (nearestVehicles is [var only] && only.IsAbleToEnter())
        {
            if (DistanceTo(only) < distanceForDisableGetIn) Offer(only);
            else
            {
                nearestVehicles.Clear();
                SwitchInOutVehicleButtons(false, false, false);
            }
        }
        else if (!Player.MoveToCar) ChooseAmongSeveral();
    }

    /// <summary>All are compared with the first one, and the last that is no farther wins.</summary>
    void ChooseAmongSeveral()
    {
        float first = DistanceTo(nearestVehicles[0]);
        for (int i = 0; i < nearestVehicles.Count; i++)
        {
            var vehicle = nearestVehicles[i];
            float distance = DistanceTo(vehicle);
            if (distance >= distanceForDisableGetIn) nearestVehicles.RemoveAt(i--);
            else if (distance <= first && vehicle.IsAbleToEnter()) Offer(vehicle);
        }
    }

    void Offer(DrivableVehicle vehicle)
    {
        LastDrivableVehicle = vehicle;
        SwitchInOutVehicleButtons(true, false, false);
    }
}
