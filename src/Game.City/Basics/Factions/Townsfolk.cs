namespace Game.Factions;

/// <summary>Those who live in peace with each other. No job sets anybody against them all.</summary>
public static class Townsfolk
{
    public static bool IsOfTheCity(this Faction faction) => faction is Faction.Civilian or Faction.Police or Faction.Military;
}
