namespace Game.Factions;

/// <summary>How two factions stand with each other, whoever is named first.</summary>
public sealed class NpcRelations
{
    public Faction FirstFaction, SecondFaction;
    public Relations TheirRelations = Relations.Neutral;

    public bool Joins(Faction a, Faction b) => (FirstFaction == a && SecondFaction == b) || (FirstFaction == b && SecondFaction == a);
}
