namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    const float distanceForDisableGetIn = 6;            // metres
    const float HalfLength = 2;                         // metres of a usual car
    const float ChoicePeriod = 0.1f;                    // seconds
    const float ArmLength = 0.7f;                       // metres
    const float Catchable = 8;                          // metres per second; who drives by faster is gone before he can reach the door
    const float Quarrel = 2, Behind = 3, Unseen = 4, Unwanted = 3;      // metres

    readonly List<DrivableVehicle> nearestVehicles = [], vehiclesWithObstacles = [];
    SlowUpdateProc slowUpdateProc = null!;

    /// <summary>His sensor feels this one.</summary>
    public void NewNearestVehicle(DrivableVehicle vehicle)
    {
        if (!nearestVehicles.Contains(vehicle)) nearestVehicles.Add(vehicle);
    }

    public void ClearNearestVehicle() => nearestVehicles.Clear();

    /// <summary>At its door he may still have to wait until his gun is loaded.</summary>
    public bool IsAbleToInteractWithVehicle() => InteractionsAllowed && LastDrivableVehicle is { } vehicle && vehicle.IsAbleToEnter();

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

    /// <summary>To its middle, unless it is longer than a car: nobody would run past a helicopter's nose without a word.</summary>
    float DistanceTo(DrivableVehicle vehicle)
        => MathF.Min(Vector3.Distance(Player.Transform.Position, vehicle.Transform.Position), vehicle.DistanceFrom(Player.Transform.Position) + HalfLength);

    void ChooseNearestVehicle()
    {
        SwitchAsSoonAsHeCan();
        if (inVehicle) return;
        nearestVehicles.RemoveAll(static vehicle => !vehicle.IsAlive || !vehicle.IsActive);
        if (nearestVehicles.Count == 0 || !InteractionsAllowed) SwitchInOutVehicleButtons(false, false, false);
        else if (Player.MoveToCar) return;              // whatever he passes on his way, he has chosen
        else if (nearestVehicles is [var only] && CanCatch(only))
        {
            if (DistanceTo(only) < distanceForDisableGetIn) Offer(only);
            else
            {
                nearestVehicles.Clear();
                SwitchInOutVehicleButtons(false, false, false);
            }
        }
        else ChooseAmongSeveral();
    }

    /// <summary>
    /// The one that he stands before, not the one whose middle is nearest: some are long. One that waits for somebody comes before one that passes.
    /// </summary>
    void ChooseAmongSeveral()
    {
        var hands = Player.Transform.Position + Player.Transform.Forward * ArmLength;
        var (best, nearest) = (default(DrivableVehicle), float.PositiveInfinity);
        for (int i = 0; i < nearestVehicles.Count; i++)
        {
            var vehicle = nearestVehicles[i];
            if (DistanceTo(vehicle) >= distanceForDisableGetIn) nearestVehicles.RemoveAt(i--);
            else if (CanCatch(vehicle) && vehicle.DistanceFrom(hands) + Trouble(vehicle) is var distance && distance < nearest)
                (best, nearest) = (vehicle, distance);
        }
        if (best != null) Offer(best);
        else SwitchInOutVehicleButtons(false, false, false);
    }

    static bool CanCatch(DrivableVehicle vehicle) => vehicle.IsAbleToEnter() && vehicle.MainRigidbody.Velocity.Length() < Catchable;

    /// <summary>
    /// In metres that he would rather walk: somebody sits in it, it is gone in a second, he runs away from it, the player looks at something else, or
    /// has been sent for another one.
    /// </summary>
    float Trouble(DrivableVehicle vehicle)
    {
        var way = (vehicle.Transform.Position - Player.Transform.Position).Level.Normalized;
        float ahead = Vector3.Dot(way, Player.Transform.Forward);
        float seen = World.Graphics.MainCamera is { } eye ? Vector3.Dot(way, eye.Transform.Forward.Level.Normalized) : 1;
        bool isWanted = !GameEventManager.IsHere || GameEventManager.Instance.MarkedQwest?.currentTask is not StealAVehicleTask task || task.CheckCondition(vehicle);
        return (vehicle.DummyDriver == null ? 0 : Quarrel) + (isWanted ? 0 : Unwanted) + vehicle.MainRigidbody.Velocity.Length() + Behind * (1 - ahead) / 2 + Unseen * (1 - seen) / 2;
    }

    void Offer(DrivableVehicle vehicle)
    {
        LastDrivableVehicle = vehicle;
        SwitchInOutVehicleButtons(true, false, false);
    }
}
