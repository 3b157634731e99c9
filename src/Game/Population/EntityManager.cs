namespace Game.Character.Extras;

/// <summary>Knows all that lives and can be hurt, and who has been killed.</summary>
public sealed class EntityManager
{
    /// <summary>The hero has killed somebody.</summary>
    public Action<HitEntity>? PlayerKillEvent;

    static readonly PerWorld<EntityManager> instance = new(static () => new());

    readonly HashSet<HitEntity> enemies = [], players = [], killedEntities = [];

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
        if (enemy.LastHitOwner.IsAlive && players.Contains(enemy.LastHitOwner)) PlayerKillEvent.Raise(enemy);
        killedEntities.Add(enemy);
        enemies.Remove(enemy);
    }

    public bool EntityWasKilled(HitEntity entity) => killedEntities.Contains(entity);
}
