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
}
