namespace RooftopRedline.Content;

/// <summary>Whoever was bumped into in the street is angry for a moment, and then has somewhere to be. Nobody follows the hero for long.</summary>
sealed class ShortTempers(Panic panic) : Component
{
    const float Period = 1, Anger = 14;             // seconds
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
            else if (Clock.GameTime > angry[npc] + Anger || Vector3.Distance(npc.Transform.Position, here) > Away) Calm(npc);
        }
    }

    void Calm(BaseNPC npc)
    {
        angry.Remove(npc);
        npc.ChangeController(npc.QuietControllerType);
    }
}
