namespace RooftopRedline.Content;

/// <summary>
/// Who stands by whom in Marisol Bay. Whoever isn't named leaves the other alone. Nobody hunts somebody who has only just come: the story makes
/// enemies, and friends of them.
/// </summary>
static class Alliances
{
    public static RelationManager Build() => new(
        new()
        {
            m_Details =
            [
                Hero(Faction.Civilian, 0), Hero(Faction.Gang, -5), Hero(Faction.Police, 0), Hero(Faction.Military, 0), Hero(Faction.Rednecks, -4),
                Hero(Faction.Mafia, -6), Hero(Faction.Transformer, -10), Hero(Faction.BossMafia, -10),
            ],
        },
        new()
        {
            m_Details =
            [
                Friends(Faction.Police, Faction.Police), Friends(Faction.Police, Faction.Civilian), Friends(Faction.Police, Faction.Military),
                Friends(Faction.Military, Faction.Civilian), Friends(Faction.Mafia, Faction.BossMafia),
                Enemies(Faction.Police, Faction.Gang), Enemies(Faction.Mafia, Faction.Rednecks),
            ],
        });

    static PlayerRelations Hero(Faction faction, float value) => new() { NpcFaction = faction, RelationValue = value };
    static NpcRelations Friends(Faction a, Faction b) => new() { FirstFaction = a, SecondFaction = b, TheirRelations = Relations.Friendly };
    static NpcRelations Enemies(Faction a, Faction b) => new() { FirstFaction = a, SecondFaction = b, TheirRelations = Relations.Hostile };
}
