/*
 * Adds a second line, from SecondMuzzle, to the beam that LaserTracer draws. Both fade by the same
 * lastLaserTime, and each override lets its base handle the first line.
 */
namespace Game.Weapons;

/// <summary>Draws both beams of `FireEyes`.</summary>
public sealed class FireEyesTracer : LaserTracer
{
    Line? secondLaser;

    public override void ShootLaser()
    {
        base.ShootLaser();
        if (IsActive && currentRangedWeapon is FireEyes { SecondMuzzle: { } muzzle }) LineFromMuzzle(muzzle, ref secondLaser);
    }

    protected override void Frame()
    {
        base.Frame();
        Fade(secondLaser);
    }

    protected override void Disabled()
    {
        base.Disabled();
        PutAway(ref secondLaser);
    }
}
