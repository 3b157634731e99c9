using RooftopRedline.Engine.Ui;

namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    const float waitingTimeForVehicleButtons = 5;       // seconds
    const float SecondPress = 0.6f;                     // seconds after getting in or out in which another one means the same

    public SceneObject? GetInVehicleButton, GetOutVehicleButton, GetInMetroButton;
    public Icon? m_EnterButtonIcon;
    public SpritesForGetInButton GetInSprites = new();

    bool outFromCar, currentStateForGetInButton, nextStateForGetOutButton;
    DelayedCall? buttonSwitch;
    double changedAt = double.NegativeInfinity;

    public void SwitchInOutVehicleButtons(bool vehicleIn, bool vehicleOut, bool wait)
    {
        if (Player.IsTransformer)           // he fits into nothing, though he may have stood beside something before he became one
        {
            if (!inVehicle) GetInVehicleButton?.IsOn = false;
            return;
        }
        if (GetInVehicleButton == null || GetOutVehicleButton == null)
        {
            World.Log.Warning("GetOutButton or GetInButton is not set", Object);
            return;
        }
        currentStateForGetInButton = vehicleIn;
        if (LastDrivableVehicle is { } vehicle) SwitchSpriteOnGetInButton(vehicle.GetVehicleType());
        if (wait || outFromCar)
        {
            SwitchLater(vehicleOut);
            return;
        }
        GetInVehicleButton.IsOn = vehicleIn;
        GetOutVehicleButton.IsOn = vehicleOut;
    }

    public void SwitchSpriteOnGetInButton(VehicleType type)
    {
        if (GetInSprites[type] is { } name) m_EnterButtonIcon?.Sign = name;
    }

    public void ResetGetInOutButtons()
    {
        (sitInVehicle, inVehicle, outFromCar) = (false, false, true);
        Ride.Begin(Ride.Foot);
        SwitchInOutVehicleButtons(true, false, true);
    }

    /// <summary>One switch waits at a time, for the newest wish: this is asked ten times a second.</summary>
    void SwitchLater(bool vehicleOut)
    {
        nextStateForGetOutButton = vehicleOut;
        if (buttonSwitch is not { IsRunning: true }) buttonSwitch = After(waitingTimeForVehicleButtons, SwitchButtons);
    }

    /// <summary>They wait for his way in or out, and no longer: E counts as soon as he sits, or stands beside the vehicle.</summary>
    void SwitchAsSoonAsHeCan()
    {
        if (buttonSwitch is not { IsRunning: true } waits || !IsReadyForButtons) return;
        waits.Stop();
        SwitchButtons();
    }

    bool HasJustChanged => Clock.GameTime < changedAt + SecondPress;

    bool IsReadyForButtons => !HasJustChanged && (inVehicle ? IsPossibleGetOut() && (isSeated || LastDrivableVehicle is { AnimateGetInOut: false })
        : Player.IsActive && !animationController.IsGettingInOrOut);

    void SwitchButtons()
    {
        GetInVehicleButton?.IsOn = currentStateForGetInButton && !Player.IsTransformer;         // he may have become one meanwhile
        GetOutVehicleButton?.IsOn = nextStateForGetOutButton;
        outFromCar = false;
    }
}
