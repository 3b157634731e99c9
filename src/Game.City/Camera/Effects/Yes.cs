/*
 * Puts the sine of Nod into the X angle alone, so the view swings up and down.
 */
namespace Game.Character.CameraEffects;

public sealed class Yes : Nod
{
    protected override Vector3 Axis => Vector3.UnitX;
}
