namespace Game.Factions;

/// <summary>The sides of the city. Their numbers are saved.</summary>
public enum Faction { NoneFaction, Player, Civilian, Gang, Police, Military, Rednecks, Mafia, Yakuza, Transformer, BossMafia }
