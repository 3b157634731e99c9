namespace Game.Character;

/// <summary>
/// What the two buttons show follows from where he is and what he is offered. After each way in or out they wait until he can press again.
/// </summary>
sealed class DoorButtons(Ride ride)
{
    const float waitingTimeForVehicleButtons = 5;       // seconds
    const float SecondPress = 1;                      // seconds after getting in or out in which another one means the same

    double changedAt = double.NegativeInfinity;
    bool waits;

    static PlayerInteractionsManager Scene => PlayerInteractionsManager.Instance;
    double Now => Scene.Clock.GameTime;

    public bool HasJustChanged => Now < changedAt + SecondPress;

    public static bool OffersAWayIn => Scene.GetInVehicleButton is { IsActive: true };

    /// <summary>He has got in, or out.</summary>
    public void Change() => (changedAt, waits) = (Now, true);

    /// <summary>E counts as soon as he sits, or stands beside the vehicle.</summary>
    bool CanPress => !HasJustChanged && (ride.Wheel.IsNow || !ride.IsAboard && Ride.Hero.IsActive && !PlayerManager.Instance.IsGettingInOrOut);

    public void Update()
    {
        if (waits && !CanPress && Now < changedAt + waitingTimeForVehicleButtons) return;
        waits = false;
        Show(ride.Offer.IsMade && !ride.IsAboard, ride.IsAboard && !Ride.Hero.IsTransformer);
    }

    public void Show(bool vehicleIn, bool vehicleOut)
    {
        if (Scene is not { GetInVehicleButton: { } getIn, GetOutVehicleButton: { } getOut })
        {
            Scene.World.Log.Warning("GetOutButton or GetInButton is not set", Scene.Object);
            return;
        }
        if (ride.Vehicle is { } vehicle) Scene.SwitchSpriteOnGetInButton(vehicle.GetVehicleType());
        (getIn.IsOn, getOut.IsOn) = (vehicleIn, vehicleOut);
    }
}
