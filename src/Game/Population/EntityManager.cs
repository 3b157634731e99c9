namespace Game.Character.Extras;

/// <summary>Knows all that lives and can be hurt, who has been killed, and who hears of trouble.</summary>
public sealed class EntityManager
{
    const float CallOverallReloadTime = 2;      // seconds between two alarms about the same disturber

    /// <summary>The hero has killed somebody.</summary>
    public Action<HitEntity>? PlayerKillEvent;

    static readonly PerWorld<EntityManager> instance = new(static () => new());

    readonly HashSet<HitEntity> enemies = [], players = [], killedEntities = [];
    readonly Dictionary<HitEntity, double> overallCallers = [];
    readonly HashSet<RagdollStatus> livingRagdolls = [];
    readonly List<BaseStatusNPC> near = [];

    public static EntityManager Instance => instance.Value;

    public void Register(HitEntity enemy)
    {
        enemies.Add(enemy);
        killedEntities.Remove(enemy);
    }

    public void RegisterPlayer(HitEntity player) => players.Add(player);

    /// <summary>It has died; its last hit tells who did it.</summary>
    public void OnDeath(HitEntity enemy)
    {
        if (enemy.LastHitOwner is { } killer && players.Contains(killer)) PlayerKillEvent.Raise(enemy);
        killedEntities.Add(enemy);
        enemies.Remove(enemy);
    }

    // ---- those who lie on the ground and may get up --------------------------------------------------------------------

    public void RegisterLivingRagdoll(RagdollStatus ragdoll) => livingRagdolls.Add(ragdoll);
    public void UnregisterRagdoll(RagdollStatus ragdoll) => livingRagdolls.Remove(ragdoll);

    public bool EntityWasKilled(HitEntity entity) => killedEntities.Contains(entity);

    /// <summary>Cowards, the police and friends of the victim hear who disturbs the peace. One who hits ten times alarms them once.</summary>
    public void OverallAlarm(HitEntity? disturber, HitEntity? victim, Vector3 position, float range)
    {
        if (disturber == null) return;
        double now = disturber.Clock.GameTime;
        if (overallCallers.TryGetValue(disturber, out double last) && now < last + CallOverallReloadTime) return;
        overallCallers[disturber] = now;
        FindAllClosestNPCs(position, range);
        foreach (var witness in near)
        {
            if (witness == disturber) continue;
            if (witness.SmartActionType == ActionType.Coward || witness.Faction == Faction.Police) witness.OnStatusAlarm(disturber);
            if (victim == null || witness == victim) continue;
            if (FactionsManager.Instance.GetRelations(witness.Faction, victim.Faction) == Relations.Friendly) witness.OnStatusAlarm(disturber);
        }
    }

    void FindAllClosestNPCs(Vector3 around, float radius)
    {
        near.Clear();
        foreach (var entity in enemies)
            if (entity is BaseStatusNPC { IsAlive: true, Object.IsActive: true } npc && Vector3.Distance(npc.Transform.Position, around) <= radius) near.Add(npc);
    }

    // ---- a clean street ------------------------------------------------------------------------------------------------

    /// <summary>People and vehicles go back to where they came from; whoever lies there dies.</summary>
    public void ReturnToPoolAllEnemiesAroundPoint(Vector3 point, float radius)
    {
        foreach (var entity in enemies)
        {
            if (entity is not { IsAlive: true, Object.IsActive: true } || Vector3.Distance(entity.Transform.Position, point) > radius) continue;
            if (entity is BaseStatusNPC) PoolManager.Instance.ReturnToPool(entity.Object);
            else if (entity is VehicleStatus) PoolManager.Instance.ReturnToPool(entity.Object.Parent!);
        }
        ReturnAllLivingRagdollsAroundPoint(point, radius);
    }

    public void ReturnAllLivingRagdollsAroundPoint(Vector3 point, float radius)
    {
        foreach (var ragdoll in livingRagdolls)
            if (ragdoll is { IsAlive: true, Object.IsActive: true } && Vector3.Distance(ragdoll.Transform.Position, point) <= radius) ragdoll.StartRoutine(End(ragdoll));
    }

    /// <summary>A little later, since nobody may leave the list while it is read.</summary>
    static IEnumerator<Wait> End(RagdollStatus ragdoll)
    {
        yield return Wait.Seconds(0.2f);
        ragdoll.WakeUper.DeInitRagdoll(mainObjectDead: true, callOnDieEvent: true, instantly: false);
    }
}
