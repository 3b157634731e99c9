namespace Game.Character.Stats;

/// <summary>What a piece of clothing adds to a stat.</summary>
public readonly record struct StatAttribute(StatsList StatType, float GetStatValue);
