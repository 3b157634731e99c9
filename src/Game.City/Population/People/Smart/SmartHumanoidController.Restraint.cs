namespace Game.Enemy;

/// <summary>
/// Officers don't shoot at once at somebody who sits in a car: there he can't take cover, and a few of them would kill him in seconds.
/// With one star they only aim at him, and come with batons for whoever is on foot; with two each fires a shot now and then. Whoever sits behind
/// armour isn't spared. On foot he hears them first.
/// </summary>
public sealed partial class SmartHumanoidController
{
    const int ShotsFrom = 2, FreeFireFrom = 3;          // stars
    const float Patience = 3;                           // seconds between two shots

    const float Warning = 2, Forgotten = 20;            // seconds from an officer's call to his first shot, and until he calls again
    const float Call = 40;                              // metres

    double patientUntil, calledAt = double.NegativeInfinity, lastLook = double.NegativeInfinity;

    static float Stars => -FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police) / PlayerRelations.OneStarWeight;

    /// <summary>For one star they come with their batons.</summary>
    bool KeepsGunAway(HitEntity target) => currentStatus.Faction == Faction.Police && target is Player && Stars < ShotsFrom;

    void HoldFire(AttackState attack)
    {
        if (currentStatus.Faction != Faction.Police || enemyTarget is not (Player or DriverStatus { IsPlayer: true })
            || WeaponController.CurrentWeapon is not RangedWeapon gun) return;
        float stars = Stars;
        if (stars >= FreeFireFrom) return;
        if (enemyTarget is Player)
        {
            if (attack.CanAttack && Clock.GameTime < calledAt + Warning)
                (attack.CanAttack, attack.RangedAttackState) = (false, RangedAttackState.Idle);
            return;
        }
        if (gun.IsOnCooldown) patientUntil = Clock.GameTime + Patience;
        if (attack.CanAttack && (stars < ShotsFrom || Clock.GameTime < patientUntil))
            (attack.CanAttack, attack.RangedAttackState) = (false, RangedAttackState.Idle);
    }

    /// <summary>As soon as he sees him, still running. Until the hero had time to give up he may load his gun, and step aside for a friend.</summary>
    void CallToHim()
    {
        if (Clock.GameTime > lastLook + Forgotten)
        {
            calledAt = Clock.GameTime;
            CurrentControlledNpc!.NPCPhrases?.TalkPhraseOfType(TalkingObject.PhraseType.Attack, surely: true);
        }
        lastLook = Clock.GameTime;
    }

    /// <summary>The next officer whom this one steers hasn't called yet.</summary>
    void ForgetCall() => (patientUntil, calledAt, lastLook) = (0, double.NegativeInfinity, double.NegativeInfinity);
}
