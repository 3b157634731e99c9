namespace Game.Enemy;

/// <summary>
/// Officers don't shoot at once at somebody who sits in a car: there he can't take cover, and a few of them would kill him in seconds.
/// With one star they only aim, with two each fires a shot now and then. Whoever sits behind armour isn't spared.
/// </summary>
public sealed partial class SmartHumanoidController
{
    const int ShotsFrom = 2, FreeFireFrom = 3;          // stars
    const float Patience = 3;                           // seconds between two shots

    double patientUntil;

    void HoldFire(AttackState attack)
    {
        if (currentStatus.Faction != Faction.Police || enemyTarget is not DriverStatus { IsPlayer: true }
            || WeaponController.CurrentWeapon is not RangedWeapon gun) return;
        float stars = -FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police) / PlayerRelations.OneStarWeight;
        if (stars >= FreeFireFrom) return;
        if (gun.IsOnCooldown) patientUntil = Clock.GameTime + Patience;
        if (attack.CanAttack && (stars < ShotsFrom || Clock.GameTime < patientUntil))
            (attack.CanAttack, attack.RangedAttackState) = (false, RangedAttackState.Idle);
    }
}
