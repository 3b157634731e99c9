/*
 * Counts the hero's rounds from his stamina; the inherited PrepareAttack checks the state, then
 * takes the cost through ChangeAmmo. Any other owner fires from the stored count, which his shots
 * don't lower. Init must run first, as it sets the player.
 */
namespace Game.Weapons;

/// <summary>A gun whose shots cost the hero his breath. It never reloads.</summary>
public sealed class EnergyAmmoRangedWeapon : RangedWeapon
{
    public float EnergyPerShot = 1;

    public override int AmmoInCartridgeCount
    {
        // Rounds down: 7.5 stamina at 2 a shot gives 3.
        get => player != null ? (int)(player.stats.stamina.Current / EnergyPerShot) : ammoInCartridgeCount;
        set => ammoInCartridgeCount = value;
    }

    public override int AmmoCount => AmmoInCartridgeCount;
    public override string AmmoCountText => $"{AmmoInCartridgeCount}";

    public override void DeInit() { }

    public override RangedAttackState GetRangedAttackState()
    {
        LastGetStateTime = Clock.GameTime;
        if (HasFriendInFront<Human>()) return RangedAttackState.ShootInFriendly;
        // Unlike the base, an empty gun starts no reload here.
        return IsOnCooldown ? RangedAttackState.Idle : IsRecharging ? RangedAttackState.Recharge
            : AmmoInCartridgeCount > 0 ? RangedAttackState.Shoot : RangedAttackState.Idle;
    }

    public override void ChangeAmmo(int amount)
    {
        if (amount >= 0 || WeaponOwner == null) AmmoInCartridgeCount += amount;
        else player?.stats.stamina.Change(-EnergyPerShot);
        AmmoChangedEvent.Raise(this);
    }
}
