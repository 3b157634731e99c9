namespace Game.Character.Stats;

/// <summary>How a stat is shown, and how much of it clothes can add.</summary>
public readonly record struct StatIcon(string Icon, StatsList StatType, string ShowedName, float StatMinBonusValue, float StatMaxBonusValue);
