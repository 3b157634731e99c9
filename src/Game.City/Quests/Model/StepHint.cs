namespace Game.GlobalComponent.Qwest;

/// <summary>Which key a step wants now, and what for. Without words there is nothing to say.</summary>
public readonly record struct StepHint(Key Key, string? Words);
