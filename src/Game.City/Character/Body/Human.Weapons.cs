/*
 * Passes orders on to the weapon controller and reports back what the current weapon can do. A
 * body without a controller or weapon is allowed: orders then do nothing and questions get a
 * neutral answer. UpdateAttackState condenses the weapon's answer into one shared AttackState, and
 * DropPickup chooses what a dying body leaves behind.
 */
namespace Game.Character.CharacterController;

public partial class Human
{
    const int MinPlayerHealthToHealthPack = 50;

    /// <summary>
    /// One object serves all calls: the next UpdateAttackState overwrites what the last one
    /// returned, so nobody may keep it.
    /// </summary>
    readonly AttackState attackState = new();

    public WeaponArchetype GetWeaponType() => weaponController?.CurrentWeapon?.Archetype ?? WeaponArchetype.Melee;

    public RangedWeaponType GetRangedWeaponType() => (weaponController?.CurrentWeapon as RangedWeapon)?.RangedWeaponType ?? RangedWeaponType.None;

    public bool ChangeTypeOfWeapon(WeaponArchetype archetype) => weaponController?.ActivateWeaponByType(archetype) ?? false;

    /// <summary>
    /// False only for a ranged weapon with no rounds left; a blade or an empty hand counts as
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
        // The branches below fill only their own fields, so without this the last weapon's answer
        // would linger.
        attackState.Clear();
        var weapon = weaponController?.CurrentWeapon;
        if (weapon is RangedWeapon gun)
        {
            attackState.RangedWeaponType = gun.RangedWeaponType;
            if (!attack) return attackState;
            attackState.Aim = true;
            attackState.RangedAttackState = gun.GetRangedAttackState();
            // A gun that is reloading still has Aim set, but can't attack.
            attackState.CanAttack = attackState.RangedAttackState == RangedAttackState.Shoot;
        }
        else if (attack && weapon is MeleeWeapon blade)
        {
            attackState.MeleeWeaponType = blade.MeleeType;
            attackState.MeleeAttackState = blade.GetMeleeAttackState();
            attackState.CanAttack = attackState.MeleeAttackState is not (MeleeAttackState.None or MeleeAttackState.Idle);
            // He keeps aiming through the cooldown between two blows.
            attackState.Aim = attackState.CanAttack || blade.IsOnCooldown;
        }
        return attackState;
    }

    /// <summary>What lies beside it when it dies: money, and what the hero needs most.</summary>
    protected virtual void DropPickup()
    {
        if (!PickUpManager.InstanceExists) return;
        var pickups = PickUpManager.Instance;
        pickups.GenerateMoneyOnPoint(PickUpManager.Beside(Transform, -Transform.Forward));
        var ahead = PickUpManager.Beside(Transform, Transform.Forward);
        // The hero's health decides, not that of the dying body: at 50 or less a health pack,
        // above it rounds for the gun the dying one held, and nothing more if that was no gun.
        if (PlayerManager.Instance.Player.Health.Current <= MinPlayerHealthToHealthPack)
            pickups.GenerateHealthPackOnPoint(ahead, HealthPackType.Random);
        else if (weaponController?.CurrentWeapon is RangedWeapon gun) pickups.GenerateBulletsOnPoint(ahead, gun.AmmoType);
    }
}
