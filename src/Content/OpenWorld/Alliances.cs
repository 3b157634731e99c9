/*
 * Lists which factions are friends or enemies, for the FactionsManager that OpenWorldServices
 * builds.
 */
namespace RooftopRedline.Content;

/// <summary>Who stands by whom in Marisol Bay. Whoever isn't named leaves the other alone.</summary>
static class Alliances
{
    /// <summary>
    /// Each pair stands here once, in one order only. Police are also paired with themselves; no
    /// other faction is.
    /// </summary>
    public static List<NpcRelations> Build() =>
    [
        Friends(Faction.Police, Faction.Police), Friends(Faction.Police, Faction.Civilian), Friends(Faction.Police, Faction.Military),
        Friends(Faction.Military, Faction.Civilian), Friends(Faction.Mafia, Faction.BossMafia),
        Enemies(Faction.Police, Faction.Gang), Enemies(Faction.Mafia, Faction.Rednecks),
    ];

    /// <summary>
    /// Both helpers make a new entry and differ only in the relation.
    /// </summary>
    static NpcRelations Friends(Faction a, Faction b) => new() { FirstFaction = a, SecondFaction = b, TheirRelations = Relations.Friendly };
    static NpcRelations Enemies(Faction a, Faction b) => new() { FirstFaction = a, SecondFaction = b, TheirRelations = Relations.Hostile };
}
