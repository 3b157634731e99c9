/*
 * Puts the sine of Nod into the Y angle alone, so the view swings sideways.
 */
namespace Game.Character.CameraEffects;

public sealed class No : Nod
{
    protected override Vector3 Axis => Vector3.UnitY;
}
