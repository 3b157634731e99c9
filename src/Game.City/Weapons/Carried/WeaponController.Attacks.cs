namespace Game.Weapons;

/// <summary>Attacks are asked for here and performed by the animation; then the weapon reports what came of them.</summary>
public sealed partial class WeaponController
{
    public void Attack()
    {
        if (currentWeapon != null) attackTargetParameters.AttackMethod = AttackMethod.Attack;
    }

    public void Attack(HitEntity victim)
        => (attackTargetParameters.AttackMethod, attackTargetParameters.Victim) = (AttackMethod.AttackEntity, victim);

    public void Attack(Vector3 direction)
        => (attackTargetParameters.AttackMethod, attackTargetParameters.Direction) = (AttackMethod.AttackByDirection, direction);

    // He may aim before he attacks; nothing has to be made ready.
    public void Aim() { }
    public void Hold() { }

    // ---- the animation has come to the moment --------------------------------------------------------------------------

    public void AttackWithWeapon() => InvokedAttack();

    /// <summary>What was asked for last, again and again; the weapon decides whether a shot leaves.</summary>
    public void InvokedAttack()
    {
        switch (attackTargetParameters.AttackMethod)
        {
            case AttackMethod.Attack: currentWeapon?.Attack(Owner); break;
            case AttackMethod.AttackByDirection: currentWeapon?.Attack(Owner, attackTargetParameters.Direction); break;
            case AttackMethod.AttackEntity: currentWeapon?.Attack(Owner, attackTargetParameters.Victim); break;
            default: World.Log.Error("Unsupported attack method!", Object); break;
        }
    }

    public void MeleeWeaponAttack(int attackState) => (currentWeapon as MeleeWeapon)?.MeleeAttack(attackState);

    // ---- what his weapon reports -------------------------------------------------------------------------------------

    public void PerformAttackEvent(Weapon weapon)
    {
        weapon.PlayAttackSound(AudioSource);
        if (weapon is not RangedWeapon gun) return;
        MakeShotFlash(gun.Muzzle, gun.ShotSfx);
        MakeShotFireKick(gun.FireKickPower);
    }

    public static void MakeShotFlash(Transform? muzzle, ShotSFXType type)
    {
        if (muzzle != null) WeaponManager.Instance?.StartShootSFX(muzzle, type);
    }

    public void MakeShotFireKick(float kickPower)
    {
        if (Owner is not Player || EffectManager.Instance?.Create<FireKick>() is not { } kick) return;
        kick.KickAngle = kickPower;
        kick.Play();
    }

    public void InflictDamageEvent(Weapon weapon, HitEntity? owner, HitEntity victim, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        float factor = player != null && weapon.Archetype == WeaponArchetype.Melee ? meleeWeaponDamageMultipler : 1;
        victim.OnHit(weapon.WeaponDamageType, owner, factor * weapon.Damage, hitPos, hitVector, defenceReduction);
    }

    public void AmmoChanged(Weapon weapon) => UpdateAmmoText((RangedWeapon)weapon);

    public void RechargeStarted(Weapon weapon) => ((RangedWeapon)weapon).PlayRechargeSound(AudioSource);
}
