namespace RooftopRedline.Content;

/// <summary>Whoever gets through a wall after all, thrown by a blast or folded up by a machine, stands inside again a moment later.</summary>
sealed class ArenaWalls(MissionPoint hero) : Component
{
    const float Period = 0.5f;                          // seconds
    const float Near = 120;                             // metres; farther away he has gone for good

    protected override void Started() => Every(Period, Look);

    void Look()
    {
        if (!IsActive || PlayerManager.Instance?.Player is not { IsActive: true, Dead: false } player) return;
        var seen = player.Transform.Position - Arenas.Middle;
        if (seen.Length() > Near || !IsOutside(player.Transform.Position)) return;
        World.Log.Warning($"{player} has left the arena at {seen:0.0}.", Object);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(hero.position, hero.rotation);
    }

    /// <summary>Inside there is a floor below and a ceiling above.</summary>
    bool IsOutside(Vector3 place)
    {
        const float High = 40;
        var (queries, chest) = (World.Physics.Queries, place + Vector3.UnitY);
        int solid = Layers.Mask(Layers.ComplexStaticObject);
        return !queries.Ray(chest, -Vector3.UnitY, High, out _, solid, withTriggers: false)
            || !queries.Ray(chest, Vector3.UnitY, High, out _, solid, withTriggers: false);
    }
}
