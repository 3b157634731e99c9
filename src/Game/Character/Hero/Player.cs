namespace Game.Character.CharacterController;

/// <summary>The hero: turns the controls into what his body does.</summary>
public sealed partial class Player : Human
{
    public enum MoveState { Default, Aim, Crouch, Sprint, Fly, FlySprint, FlyAim }

    public Action? PlayerDisableEvent, PlayerEnableEvent;
    public Action<bool>? PlayerGetInOutVehicleEvent;        // whether he got in

    public bool MoveToCar;                                  // he walks to a vehicle's door
    public Transform? CarToMove;                            // that door
    public float MoveToCarTimer;                            // seconds

    public MoveState state, defMoveState;

    /// <summary>In super-flight.</summary>
    public bool IsFlying => defMoveState == MoveState.Fly;

    public bool IsSprinting => state is MoveState.Sprint or MoveState.FlySprint;

    public WeaponController WeaponController => weaponController ??= Object.Get<WeaponController>();

    public bool CheckIsPlayerWeapon(Weapon weapon) => WeaponController.CheckIsThisWeaponControllerWeapon(weapon);

    /// <summary>He stands upright and looks where he looked.</summary>
    public void ResetRotation() => Transform.Angles = new(0, Transform.Angles.Y, 0);
}
