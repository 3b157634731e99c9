/*
 * Adds to HitEntity what a body with a skeleton needs: counted protections against being knocked
 * down, damage by water, an alarm when it is hit, and access to its weapon. Initialization looks
 * up the WeaponController, and the weapon methods pass their work on to it or give a harmless
 * answer while there is none. UpdateAttackState is asked step by step and tells what the current
 * weapon can do.
 */
namespace Game.Character.CharacterController;

/// <summary>A body with a skeleton: it walks, swims, holds weapons, falls over and gets up.</summary>
public class Human : HitEntity
{
    protected const float AlarmShoutRange = 20;         // metres

    public Sound[] footsteps = [], SwimSplashes = [];
    public float SwimOffset = -1.6f;                    // metres from the water's surface to the soles
    public float SwimLerpMult = 5;
    public float DamagePerDrow = 10;                    // a second
    public Template? Ragdoll;
    public float DestroyTime;                           // seconds after which the dead body goes; 0 keeps it
    public float OnCollisionKnockingTreshold = 10;      // metres per second
    public bool IsTransformer;

    public SceneObject? rootModel;
    public bool IsSwiming, IsDrowning;

    protected SceneObject? currentRagdoll;
    protected WeaponController? weaponController;

    /// <summary>
    /// One object for all steps: what UpdateAttackState returned is overwritten by its next call,
    /// so copy what has to last.
    /// </summary>
    readonly AttackState attackState = new();
    int rdCollInvulCount, rdExpInvulCount;

    /// <summary>The test player steers it.</summary>
    public bool Remote { get; set; }

    public SceneObject? CurrentRagdoll => currentRagdoll;
    public SceneObject? GetCurrentRagdoll() => currentRagdoll;

    // ---- protections: several things may hold each of them at once -----------------------------------------------------

    /// <summary>Collisions and speed don't knock it down.</summary>
    public bool RDCollInvul
    {
        get => rdCollInvulCount > 0;
        // Each true needs its own false. After two times true the count is 2, and one false leaves
        // 1, so the protection holds. A false at 0 changes nothing and isn't owed to a later true.
        set => rdCollInvulCount = Math.Max(0, rdCollInvulCount + (value ? 1 : -1));
    }

    /// <summary>Explosions don't.</summary>
    public bool RDExpInvul
    {
        get => rdExpInvulCount > 0;
        set => rdExpInvulCount = Math.Max(0, rdExpInvulCount + (value ? 1 : -1));
    }

    public bool RDFullInvul
    {
        get => RDCollInvul && RDExpInvul;
        // Moves both counts by one, so after false either protection may still hold because of
        // somebody else.
        set => (RDCollInvul, RDExpInvul) = (value, value);
    }

    // ---- its life ------------------------------------------------------------------------------------------------------

    public override void Initialization(bool setUpHealth, bool reg)
    {
        base.Initialization(setUpHealth, registerIManager: true);
        // May find nothing; that is why every use below allows for null.
        weaponController = Object.Find<WeaponController>();
    }

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
        // Comes after the hit itself. Damage without an owner, such as drowning, raises no alarm.
        if (owner != null) EntityManager.Instance.OverallAlarm(owner, this, Transform.Position, AlarmShoutRange);
    }

    public override void Drowning(float waterHight, float drowningDamageMult)
    {
        // Scaled by the frame's time, so it has to be called once a frame: with a factor of 1 and
        // a frame of 0.02 seconds, 10 a second becomes 0.2. It goes through OnHit, so overrides of
        // that see it too.
        if (!Dead) OnHit(DamageType.Water, null, DamagePerDrow * drowningDamageMult * Clock.FrameTime, Vector3.Zero, Vector3.Zero, 0);
    }

    // ---- its weapon ----------------------------------------------------------------------------------------------------

    public WeaponArchetype GetWeaponType() => weaponController?.CurrentWeapon?.Archetype ?? WeaponArchetype.Melee;

    public RangedWeaponType GetRangedWeaponType() => (weaponController?.CurrentWeapon as RangedWeapon)?.RangedWeaponType ?? RangedWeaponType.None;

    public bool ChangeTypeOfWeapon(WeaponArchetype archetype) => weaponController?.ActivateWeaponByType(archetype) ?? false;

    /// <summary>
    /// Only a ranged weapon with nothing left says no; a melee weapon, or none at all, counts as
    /// supplied.
    /// </summary>
    public bool CheckWeaponAmmoExist() => weaponController?.CurrentWeapon is not RangedWeapon { AmmoCount: <= 0 };

    public void Aim(bool status)
    {
        if (status) weaponController?.Aim();
        else weaponController?.Hold();
    }

    public void Attack() => weaponController?.Attack();
    public void Attack(HitEntity target) => weaponController?.Attack(target);
    public void Attack(Vector3 direction) => weaponController?.Attack(direction);

    public void CheckReloadOnWakeUp() => weaponController?.CheckReloadOnWakeUp();

    /// <summary>What its weapon does in this step, if it wants to attack. An empty gun begins to reload.</summary>
    public AttackState UpdateAttackState(bool attack)
    {
        // Nothing from the step before may remain, since the branches below fill only some of the
        // values, and without a fitting weapon none.
        attackState.Clear();
        var weapon = weaponController?.CurrentWeapon;
        if (weapon is RangedWeapon gun)
        {
            attackState.RangedWeaponType = gun.RangedWeaponType;
            // A gun's type is told even when no attack is wanted; a melee weapon's is not.
            if (!attack) return attackState;
            attackState.Aim = true;
            attackState.RangedAttackState = gun.GetRangedAttackState();
            // Any other state, such as reloading, still leaves Aim on but forbids the shot.
            attackState.CanAttack = attackState.RangedAttackState == RangedAttackState.Shoot;
        }
        else if (attack && weapon is MeleeWeapon blade)
        {
            attackState.MeleeWeaponType = blade.MeleeType;
            attackState.MeleeAttackState = blade.GetMeleeAttackState();
            attackState.CanAttack = attackState.MeleeAttackState is not (MeleeAttackState.None or MeleeAttackState.Idle);
            // During the cooldown the stance is kept, though no blow may be struck.
            attackState.Aim = attackState.CanAttack || blade.IsOnCooldown;
        }
        return attackState;
    }
}
