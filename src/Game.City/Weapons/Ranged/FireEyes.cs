namespace Game.Weapons;

/// <summary>A look that burns: a shot like any other, but two beams lead to where it strikes.</summary>
public sealed class FireEyes : RangedWeapon
{
    public Transform? SecondMuzzle;
}
