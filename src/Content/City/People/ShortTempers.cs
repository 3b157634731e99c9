namespace RooftopRedline.Content;

/// <summary>
/// Whoever was bumped into in the street is angry for a moment, and then has somewhere to be. Nobody follows the hero for long, gangs neither once no
/// job is about them, and nobody who was wounded or heard a shot strolls on a few steps farther. Nor does a gang's man let himself be shot at.
/// </summary>
sealed class ShortTempers(Panic panic) : Component
{
    const float Period = 1, Shock = 7, Anger = 14, Grudge = 22;         // seconds; the last is a gang's
    const float Around = 60, Away = 18, Pursuit = 45;                   // metres
    const float Whistles = 20, Past = 0.94f;                            // metres; cosine between him and where the shot goes

    readonly Dictionary<BaseNPC, (double Since, float Health)> angry = [];

    protected override void Started() => Every(Period, Look);

    void Look()
    {
        if (FactionsManager.Instance.HasJustShot) WakeWhomHeMisses();
        if (panic.Reach > Away) return;             // there is more to run from than him
        // Whoever is far off by now, or somebody else, begins anew.
        foreach (var (npc, (since, _)) in angry)
            if (Clock.GameTime > since + Grudge + 2 * Period) angry.Remove(npc);
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        foreach (var person in EntityManager.Instance.FindAllClosestNPCs(here, Around, onPlayerSignlineOnly: false))
        {
            var (npc, health) = (person.BaseNPC, person.Health.Current);
            if (npc.CurrentControllerType != NPCControllerType.Smart || !MayCalmDown(person.Faction)) angry.Remove(npc);
            else if (!angry.TryGetValue(npc, out var anger) || health < anger.Health) angry[npc] = (Clock.GameTime, health);        // struck anew
            else if (Clock.GameTime > anger.Since + TimeOf(person, Vector3.Distance(npc.Transform.Position, here))) Calm(npc);
        }
    }

    /// <summary>The city's people only run from shots, and a gang's man who had missed the fight stood there with his back to it.</summary>
    static void WakeWhomHeMisses()
    {
        var hero = PlayerManager.Instance.PlayerAsTarget;
        var ahead = CameraManager.Instance.Ahead;
        var around = EntityManager.Instance.FindAllClosestNPCs(hero.Transform.Position, Whistles, onPlayerSignlineOnly: true);
        for (int i = 0; i < around.Count; i++)
            if (IsGang(around[i].Faction) && around[i].BaseNPC.CurrentControllerType != NPCControllerType.Smart
                && Vector3.Dot((around[i].Transform.Position - hero.Transform.Position).Level.Normalized, ahead.Level.Normalized) > Past)
                around[i].BaseNPC.OnAlarm(hero);
    }

    static bool MayCalmDown(Faction faction) => faction switch
    {
        Faction.Civilian => true,
        Faction.Police => !FactionsManager.Instance.IsPlayerWanted,
        _ => IsGang(faction) && !GameEventManager.IsAskedToFight,
    };

    static bool IsGang(Faction faction) => faction is Faction.Gang or Faction.Mafia or Faction.Rednecks;

    /// <summary>Seconds that he is beside himself.</summary>
    static float TimeOf(BaseStatusNPC person, float away)
        => IsGang(person.Faction) ? away > Pursuit ? 0 : Grudge : away > Away ? Far(person) : Anger;

    /// <summary>When the hero isn't near any more.</summary>
    static float Far(BaseStatusNPC person) => person.BaseNPC.CurrentController is not SmartHumanoidController { IsFleeing: true } ? 0
        : person.Health.Current < person.Health.Max ? Anger : Shock;

    void Calm(BaseNPC npc)
    {
        angry.Remove(npc);
        npc.ChangeController(npc.QuietControllerType);
    }
}
