namespace Game.Enemy;

/// <summary>Whom he has to do with: those who hurt him first, then those whom he sees, then those who sit in something.</summary>
public sealed partial class SmartHumanoidController
{
    readonly List<HitEntity> personalTargets = [], targetInSightSensor = [], secondaryTargetInSightSensor = [], candidates = [];

    public bool IsAfterPlayer => enemyTarget is { Faction: Faction.Player };
    public bool IsFleeing => currentActionState == ActionState.RunOut;

    Relations RelationTo(HitEntity target) => FactionsManager.Instance.GetRelations(currentStatus.Faction, target.Faction);

    public void AddTarget(HitEntity? newTarget, bool toSecondary)
    {
        if (!IsInited || newTarget == null || newTarget == currentStatus || newTarget.Object.IsWithin(Npc.Object)
            || RelationTo(newTarget) == Relations.Friendly) return;
        var list = toSecondary ? secondaryTargetInSightSensor : targetInSightSensor;
        if (!list.Contains(newTarget)) list.Add(newTarget);
    }

    public void AddPersonalTarget(HitEntity? newTarget)
    {
        if (!IsInited || newTarget == null || RelationTo(newTarget) == Relations.Friendly) return;
        if (!personalTargets.Contains(newTarget)) personalTargets.Add(newTarget);
        AddTarget(newTarget, toSecondary: false);
    }

    /// <summary>Nobody loses sight of the hero, and nobody who runs forgets from whom.</summary>
    public void RemoveTarget(HitEntity oldTarget, bool fromSighnLine)
    {
        if (!IsInited || fromSighnLine && oldTarget is Player) return;
        if (currentActionState != ActionState.RunOut) targetInSightSensor.Remove(oldTarget);
        secondaryTargetInSightSensor.Remove(oldTarget);
    }

    void ForgetTargets()
    {
        personalTargets.Clear();
        targetInSightSensor.Clear();
        secondaryTargetInSightSensor.Clear();
        enemyTarget = null;
    }

    void Forget(HitEntity target)
    {
        personalTargets.Remove(target);
        targetInSightSensor.Remove(target);
        secondaryTargetInSightSensor.Remove(target);
    }

    /// <param name="minRange">Its distance, squared.</param>
    HitEntity? FindNearesEnemyTarget(out float minRange)
    {
        var found = Nearest(personalTargets, out minRange) ?? Nearest(targetInSightSensor, out minRange)
            ?? Nearest(secondaryTargetInSightSensor, out minRange);
        // Whoever sits behind armour is reached through it.
        var armour = found is DriverStatus { InArmoredVehicle: true } ? found.Object.FindAbove<DrivableVehicle>() : null;
        return armour?.GetVehicleStatus() ?? found;
    }

    HitEntity? Nearest(List<HitEntity> list, out float minRange)
    {
        HitEntity? nearest = null;
        minRange = float.PositiveInfinity;
        candidates.Clear();
        candidates.AddRange(list);          // the list changes meanwhile
        foreach (var target in candidates)
        {
            if (!target.IsAlive || target.IsDead)
            {
                Forget(target);
                continue;
            }
            if (!Accepts(target, isPersonal: list == personalTargets)) continue;
            if (!target.IsActive) FollowElsewhere(target, list);
            float range = Vector3.DistanceSquared(Npc.Position, ClosestPoint(target));
            if (range < minRange) (nearest, minRange) = (target, range);
        }
        return nearest;
    }

    bool Accepts(HitEntity target, bool isPersonal) => RelationTo(target) switch
    {
        Relations.Hostile => true,
        Relations.Neutral => isPersonal || IsFCKingManiac && target.Faction != Faction.NoneFaction,     // an empty car has done nothing
        _ => false,
    };

    /// <summary>The hero may sit in a car now, or lie on the ground: another body, the same enemy.</summary>
    void FollowElsewhere(HitEntity target, List<HitEntity> list)
    {
        bool isHero = target is Player or DriverStatus { IsPlayer: true } or RagdollStatus { WakeUper.OriginHitEntity: Player };
        if (isHero)
        {
            var now = PlayerManager.Instance.PlayerAsTarget;
            if (list == personalTargets) AddPersonalTarget(now);
            else AddTarget(now, toSecondary: list == secondaryTargetInSightSensor);
        }
        if (target is not Player || !PlayerManager.Instance.IsGettingInOrOut) Forget(target);
    }

    /// <summary>Of its body, since a car's middle is far away while one stands at its door.</summary>
    Vector3 ClosestPoint(HitEntity target)
    {
        if (target.MainCollider is not { IsActive: true } body) return target.Transform.Position;
        var bounds = body.Bounds;
        return Vector3.Clamp(Npc.Position, bounds.Low, bounds.High);
    }
}
