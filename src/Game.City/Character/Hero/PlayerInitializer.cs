/*
 * Finds the parts of a hero that are still unassigned, then initialises them in a fixed order:
 * animation, weapons, status, water sensor. PlayerManager runs it again when the usual hero
 * returns, and ??= then keeps what was found.
 */
namespace Game.Character.CharacterController;

/// <summary>Makes a hero ready, one part after the other.</summary>
public sealed class PlayerInitializer : Component
{
    public AnimationController? PlayerAm;
    public WeaponController? PlayerWc;
    public Player? PlayerStatus;
    public SurfaceSensor? WaterSensor;

    public void Initialaize()
    {
        PlayerAm ??= Object.Get<AnimationController>();
        PlayerWc ??= Object.Get<WeaponController>();
        PlayerStatus ??= Object.Get<Player>();
        WaterSensor ??= Object.FindBelow<SurfaceSensor>(alsoInactive: true)!;
        PlayerAm.Initialization();
        PlayerWc.Initialization();
        PlayerStatus.Initialization(setUpHealth: true, reg: true);
        WaterSensor.Init();
    }
}
