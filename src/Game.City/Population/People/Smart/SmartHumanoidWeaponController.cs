/*
 * Keeps the weapons of one steered person, with at most one in use, and turns the wish to attack
 * into a state that his animation can follow. Init takes a kit from the pool, which fills Weapons,
 * and chooses the first weapon; DeInit gives all of it back. SmartHumanoidController asks
 * UpdateAttackState in its step, while the blow itself goes through AttackWithWeapon or
 * MeleeWeaponAttack. The weapon in use answers through callbacks, which make the noise and pass
 * the damage on to the victim.
 */
namespace Game.Enemy;

/// <summary>The weapons of somebody whom the game steers. His animation strikes and shoots; here it is said with what, and at whom.</summary>
public sealed class SmartHumanoidWeaponController : Component
{
    public SoundSource? WeaponAudio;
    public readonly List<Weapon> Weapons = [];

    readonly AttackTargetParameters attackTargetParameters = new();
    readonly AttackState attackState = new();
    HitEntity? controllerOwner;
    WeaponForSmartHumanoidNPC? currentInitedWeapons;

    public Weapon? CurrentWeapon { get; private set; }

    /// <summary>Bare hands are for close quarters.</summary>
    public WeaponArchetype CurrentArchetype => CurrentWeapon?.Archetype ?? WeaponArchetype.Melee;

    public void Init(BaseNPC controlledNPC)
    {
        controllerOwner = controlledNPC.StatusNpc;
        if (controlledNPC.SpecificNpcLinks.UsingWeapons is not { } kit) return;
        currentInitedWeapons = PoolManager.Instance.GetFromPool<WeaponForSmartHumanoidNPC>(kit, Object);
        // Fills Weapons, so it has to come before the choice below.
        currentInitedWeapons.Init(controlledNPC, this);
        // A lone weapon is taken directly, because ActivateWeaponByType refuses a list of one. Out
        // of several, a gun with rounds goes before a blade.
        if (Weapons.Count == 1) ChangeWeapon(Weapons[0]);
        else if (!ActivateWeaponByType(WeaponArchetype.Ranged)) ActivateWeaponByType(WeaponArchetype.Melee);
    }

    public void DeInit()
    {
        // Goes first, while the kit is still his: a weapon back in the pool must not call this
        // controller.
        DeInitWeapon();
        controllerOwner = null;
        if (currentInitedWeapons is not { } kit) return;
        currentInitedWeapons = null;
        kit.DeInit();
        PoolManager.Instance.ReturnToPool(kit);
    }

    /// <summary>Whoever gets up has had time to reload.</summary>
    protected override void Enabled()
    {
        if (CurrentWeapon is RangedWeapon { IsCartridgeEmpty: true } gun) gun.RechargeFinish();
    }

    // ---- which one -----------------------------------------------------------------------------------------------------

    public bool ActivateWeaponByType(WeaponArchetype newWeaponArchetype)
    {
        // What he holds already counts without a look at its rounds; only a weapon to change to
        // must have some.
        if (CurrentWeapon?.Archetype == newWeaponArchetype) return true;
        if (Weapons.Count <= 1 || Weapons.Find(weapon => weapon.Archetype == newWeaponArchetype && HasRounds(weapon)) is not { } other) return false;
        ChangeWeapon(other);
        return true;
    }

    public bool CheckCurrentWeaponAmmoExist() => CurrentWeapon == null || HasRounds(CurrentWeapon);

    /// <summary>
    /// Only a gun with finite ammo and a count of zero or less fails; blades and guns with endless
    /// ammo pass.
    /// </summary>
    static bool HasRounds(Weapon weapon) => weapon is not RangedWeapon { IsFiniteAmmo: true, AmmoCount: <= 0 };

    public void ChangeWeapon(Weapon newWeapon)
    {
        if (newWeapon == CurrentWeapon) return;
        DeInitWeapon();
        CurrentWeapon = newWeapon;
        newWeapon.Object.IsOn = true;
        newWeapon.Init();
        (newWeapon.PerformAttackEvent, newWeapon.InflictDamageEvent) = (AttackPerformed, DamageInflicted);
        // Assigned and not added, so a gun taken up twice still plays its sound once.
        if (newWeapon is RangedWeapon gun) gun.RechargeStartedEvent = _ => gun.PlayRechargeSound(WeaponAudio);
    }

    void DeInitWeapon()
    {
        if (CurrentWeapon is not { } weapon) return;
        CurrentWeapon = null;
        (weapon.PerformAttackEvent, weapon.InflictDamageEvent) = (null, null);
        weapon.DeInit();
        weapon.Object.IsOn = false;
    }

    public void HideWeapon() => CurrentWeapon?.Object.IsOn = false;
    public void ShowWeapon() => CurrentWeapon?.Object.IsOn = true;

    // ---- attacks -------------------------------------------------------------------------------------------------------

    /// <summary>What he does in this step; the record is the same each time.</summary>
    public AttackState UpdateAttackState(bool attack)
    {
        // What is left of the last step must go, since callers get this same object again; read it
        // before the next call.
        attackState.Clear();
        // Set before the early return, so a held gun is known even while he doesn't attack.
        if (CurrentWeapon is RangedWeapon held) attackState.RangedWeaponType = held.RangedWeaponType;
        if (!attack) return attackState;
        if (CurrentWeapon is RangedWeapon gun)
        {
            (attackState.Aim, attackState.RangedAttackState) = (true, gun.GetRangedAttackState());
            // In any other state he goes on aiming but doesn't fire.
            attackState.CanAttack = attackState.RangedAttackState == RangedAttackState.Shoot;
        }
        else if (CurrentWeapon is MeleeWeapon blade)
        {
            (attackState.MeleeWeaponType, attackState.MeleeAttackState) = (blade.MeleeType, blade.GetMeleeAttackState());
            attackState.CanAttack = attackState.MeleeAttackState is not (MeleeAttackState.None or MeleeAttackState.Idle);
        }
        return attackState;
    }

    /// <summary>
    /// Only remembers the victim; nothing is struck until AttackWithWeapon reads it.
    /// </summary>
    public void Attack(HitEntity? entity)
        => (attackTargetParameters.AttackMethod, attackTargetParameters.Victim) = (AttackMethod.AttackEntity, entity);

    public void AttackWithWeapon() => CurrentWeapon?.Attack(controllerOwner, attackTargetParameters.Victim);

    /// <summary>
    /// Does nothing with a gun or with bare hands.
    /// </summary>
    public void MeleeWeaponAttack(int attackState) => (CurrentWeapon as MeleeWeapon)?.MeleeAttack(attackState);

    void AttackPerformed(Weapon weapon)
    {
        weapon.PlayAttackSound(WeaponAudio);
        if (weapon is RangedWeapon { Muzzle: { } muzzle } gun) WeaponManager.Instance?.StartShootSFX(muzzle, gun.ShotSfx);
    }

    /// <summary>
    /// Type and amount of the damage are read from the weapon at the moment of the hit.
    /// </summary>
    static void DamageInflicted(Weapon weapon, HitEntity? owner, HitEntity victim, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
        => victim.OnHit(weapon.WeaponDamageType, owner, weapon.Damage, hitPos, hitVector, defenceReduction);
}
