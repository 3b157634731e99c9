namespace RooftopRedline.Content;

/// <summary>On a gun that belongs to a machine: each shot is seen at its muzzle, whoever fires it.</summary>
sealed class Flashes : Component
{
    protected override void Created() => Object.Get<RangedWeapon>().AfterAttackEvent += Flash;

    static void Flash(Weapon weapon)
    {
        if (weapon is RangedWeapon { Muzzle: { } muzzle } gun) WeaponManager.Instance?.StartShootSFX(muzzle, gun.ShotSfx);
    }
}
