namespace Game.Character.Extras;

/// <summary>Knows all that lives and can be hurt, who has been killed, and who hears of trouble.</summary>
public sealed class EntityManager
{
    const float CallOverallReloadTime = 2;      // seconds between two alarms about the same disturber
    const float RagdollEndDelay = 0.2f;         // seconds, since nobody may leave a set while it is read

    /// <summary>The hero has killed somebody.</summary>
    public Action<HitEntity>? PlayerKillEvent;

    static readonly PerWorld<EntityManager> instance = new(static () => new());

    readonly HashSet<HitEntity> enemies = [], players = [], killedEntities = [];
    readonly HashSet<RagdollStatus> livingRagdolls = [];
    readonly Dictionary<HitEntity, double> overallCallers = [];
    readonly List<BaseStatusNPC> witnesses = [];
    readonly List<HitEntity> around = [];

    EntityManager() => World.Current.Scenes.Unloaded += _ => ForgetTheGone();

    public static EntityManager Instance => instance.Value;

    /// <summary>The one who plays here.</summary>
    public Human? Player => players.OfType<Human>().FirstOrDefault(static player => player.IsAlive && !player.Remote);

    // ---- coming and going ----------------------------------------------------------------------------------------------

    public void Register(HitEntity enemy)
    {
        enemies.Add(enemy);
        killedEntities.Remove(enemy);
    }

    public void RegisterPlayer(HitEntity player) => players.Add(player);

    /// <summary>Those who lie on the ground and may get up.</summary>
    public void RegisterLivingRagdoll(RagdollStatus ragdoll) => livingRagdolls.Add(ragdoll);
    public void UnregisterRagdoll(RagdollStatus ragdoll) => livingRagdolls.Remove(ragdoll);

    /// <summary>It has died; its last hit tells who did it.</summary>
    public void OnDeath(HitEntity enemy)
    {
        // Whom he runs over was struck by the driver that he is.
        if (enemy.LastHitOwner is { } killer
            && (killer is DriverStatus { IsPlayer: true } || killer is Player && killer == PlayerManager.Instance?.Player))
        {
            if (FactionsManager.Instance.GetRelations(killer.Faction, enemy.Faction) != Relations.Friendly)
                LevelManager.Instance?.AddExperience((int)enemy.ExperienceForAKill, useVIPmult: true);
            PlayerKillEvent.Raise(enemy);
        }
        killedEntities.Add(enemy);
        enemies.Remove(enemy);
    }

    public bool EntityWasKilled(HitEntity entity) => killedEntities.Contains(entity);

    void ForgetTheGone()
    {
        foreach (var set in (HashSet<HitEntity>[])[enemies, players, killedEntities]) set.RemoveWhere(static entity => !entity.IsAlive);
        livingRagdolls.RemoveWhere(static ragdoll => !ragdoll.IsAlive);
        witnesses.Clear();
        around.Clear();
        foreach (var caller in overallCallers.Keys)
            if (!caller.IsAlive) overallCallers.Remove(caller);
        witnesses.Clear();
        around.Clear();
    }

    // ---- who is near ---------------------------------------------------------------------------------------------------

    /// <summary>The nearest one within a radius.</summary>
    public HitEntity? Find(Vector3 pos, float radius, string ignoreTag)
    {
        HitEntity? nearest = null;
        float best = radius * radius;
        foreach (var entity in enemies)
        {
            if (!entity.IsAlive || entity.Object.Tag == ignoreTag) continue;
            float distance = Vector3.DistanceSquared(entity.Transform.Position, pos);
            if (distance < best) (nearest, best) = (entity, distance);
        }
        return nearest;
    }

    /// <summary>The list is filled anew at the next call.</summary>
    public Items<BaseStatusNPC> FindAllClosestNPCs(Vector3 aroundPosition, float radius, bool onPlayerSignlineOnly)
    {
        witnesses.Clear();
        foreach (var entity in enemies)
        {
            if (entity is not BaseStatusNPC { IsAlive: true, Object.IsOn: true } npc || npc.Faction == Faction.Player) continue;
            if (Vector3.Distance(npc.Transform.Position, aroundPosition) > radius) continue;
            if (!onPlayerSignlineOnly || PlayerManager.Instance is { } heroes && heroes.OnPlayerSignline(npc, radius)) witnesses.Add(npc);
        }
        return new(witnesses);
    }

    /// <summary>A vehicle that will blow up.</summary>
    public VehicleStatus? FindFire(Vector3 around, float radius)
    {
        foreach (var entity in enemies)
            if (entity is VehicleStatus { IsAlive: true, IsActive: true, IsBurning: true, IsDead: false } vehicle
                && Vector3.Distance(vehicle.Transform.Position, around) < radius) return vehicle;
        return null;
    }

    /// <summary>Whether one of them sees the hero, on foot or from a car.</summary>
    public bool IsPlayerWatched(Faction watchers, float radius)
    {
        var heroes = PlayerManager.Instance;
        var place = heroes.Player.Transform.Position;
        foreach (var entity in enemies)
        {
            if (entity.Faction != watchers || entity is not (BaseStatusNPC or DriverStatus) || !entity.IsAlive || !entity.Object.IsActive) continue;
            if (Vector3.Distance(entity.Transform.Position, place) < radius && heroes.OnPlayerSignline(entity, radius)) return true;
        }
        return false;
    }

    // ---- alarms --------------------------------------------------------------------------------------------------------

    /// <summary>Cowards, the police and friends of the victim hear who disturbs the peace. One who hits ten times alarms them once.</summary>
    public void OverallAlarm(HitEntity? disturber, HitEntity? victim, Vector3 position, float range)
    {
        if (disturber == null) return;
        double now = disturber.Clock.GameTime;
        if (overallCallers.TryGetValue(disturber, out double last))
        {
            if (now < last + CallOverallReloadTime) return;
        }
        else ForgetWhenItGoes(disturber);
        overallCallers[disturber] = now;

        FindAllClosestNPCs(position, range, onPlayerSignlineOnly: true);
        foreach (var witness in witnesses.ToArray())
        {
            if (witness == disturber) continue;
            if (witness.SmartActionType == ActionType.Coward || witness.Faction == Faction.Police) witness.OnStatusAlarm(disturber);
            if (victim == null || witness == victim) continue;
            if (FactionsManager.Instance.GetRelations(witness.Faction, victim.Faction) == Relations.Friendly) witness.OnStatusAlarm(disturber);
        }
    }

    // By itself, since an operation with such a callback costs memory at every call.
    void ForgetWhenItGoes(HitEntity disturber)
    {
        if (PoolManager.InstanceExists) PoolManager.Instance.AddBeforeReturnEvent(disturber, _ => overallCallers.Remove(disturber));
    }

    // ---- a clean street ------------------------------------------------------------------------------------------------

    /// <summary>People and vehicles go back to where they came from; whoever lies there dies.</summary>
    public void ReturnToPoolAllEnemiesAroundPoint(Vector3 point, float radius)
    {
        around.Clear();
        foreach (var entity in enemies)
            if (entity is { IsAlive: true, Object.IsActive: true } && Vector3.Distance(entity.Transform.Position, point) <= radius)
                around.Add(entity);
        foreach (var entity in around)
        {
            if (entity is BaseStatusNPC) PoolManager.Instance.ReturnToPool(entity.Object);
            else if (entity is VehicleStatus) PoolManager.Instance.ReturnToPool(entity.Object.Parent);
        }
        ReturnAllLivingRagdollsAroundPoint(point, radius);
    }

    public void ReturnAllLivingRagdollsAroundPoint(Vector3 point, float radius)
    {
        foreach (var ragdoll in livingRagdolls)
            if (ragdoll is { IsAlive: true, Object.IsActive: true } && Vector3.Distance(ragdoll.Transform.Position, point) <= radius)
                ragdoll.StartRoutine(End(ragdoll));
    }

    static IEnumerator<Wait> End(RagdollStatus ragdoll)
    {
        yield return Wait.Seconds(RagdollEndDelay);
        ragdoll.WakeUper.DeInitRagdoll(mainObjectDead: true, callOnDieEvent: true, instantly: false);
    }
}
