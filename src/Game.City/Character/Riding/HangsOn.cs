namespace Game.Character;

/// <summary>He hangs on a vehicle: his body neither walks nor falls, and nothing touches it.</summary>
public abstract class HangsOn(Ride ride) : Stage(ride)
{
    protected void TakeBody()
    {
        Hero.ResetMoveState();
        Hero.IsOn = false;
        Hero.WaterEffect?.Stop();
        Hero.WeaponController.HideWeapon();
        Hero.SetFree(false);
        Hero.Object.SetParent(Vehicle.Object);
    }

    internal override void Exit(Stage next)
    {
        if (next is HangsOn) return;
        Hero.Object.SetParent(null);
        Hero.SetFree(true);
        Hero.ResetRotation();
        if (next is not StepsOut) Moves.GoOnByHimself();
        Hero.WeaponController.CheckReloadOnWakeUp();
        Hero.PlayerGetInOutVehicleEvent.Raise(false);
    }
}
