namespace Game.Factions;

/// <summary>What the police looks for the hero for.</summary>
public enum Crime { Harm, Resistance, Death, Shots, Theft, Wreck, Ironing }
