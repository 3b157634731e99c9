namespace RooftopRedline.Content;

/// <summary>
/// Whoever was bumped into in the street is angry for a moment, and then has somewhere to be. Nobody follows the hero for long, and nobody who
/// was wounded or heard a shot strolls on a few steps farther.
/// </summary>
sealed class ShortTempers(Panic panic) : Component
{
    const float Period = 1, Shock = 7, Anger = 14;  // seconds
    const float Around = 60, Away = 18;             // metres

    readonly Dictionary<BaseNPC, double> angry = [];            // since when

    protected override void Started() => Every(Period, Look);

    void Look()
    {
        if (panic.Reach > Away) return;             // there is more to run from than him
        // Whoever is far off by now, or somebody else, begins anew.
        foreach (var (npc, since) in angry)
            if (Clock.GameTime > since + Anger + 2 * Period) angry.Remove(npc);
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        foreach (var person in EntityManager.Instance.FindAllClosestNPCs(here, Around, onPlayerSignlineOnly: false))
        {
            if (person.Faction != Faction.Civilian && (person.Faction != Faction.Police || FactionsManager.Instance.IsPlayerWanted)) continue;
            var npc = person.BaseNPC;
            if (npc.CurrentControllerType != NPCControllerType.Smart) angry.Remove(npc);
            else if (angry.TryAdd(npc, Clock.GameTime)) continue;
            else if (Clock.GameTime > angry[npc] + (Vector3.Distance(npc.Transform.Position, here) > Away ? Far(person) : Anger)) Calm(npc);
        }
    }

    /// <summary>Seconds that he is beside himself when the hero isn't near any more.</summary>
    static float Far(BaseStatusNPC person) => person.BaseNPC.CurrentController is not SmartHumanoidController { IsFleeing: true } ? 0
        : person.Health.Current < person.Health.Max ? Anger : Shock;

    void Calm(BaseNPC npc)
    {
        angry.Remove(npc);
        npc.ChangeController(npc.QuietControllerType);
    }
}
