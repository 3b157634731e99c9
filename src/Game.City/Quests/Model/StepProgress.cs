namespace Game.GlobalComponent.Qwest;

/// <summary>How much of a step is done, where it can be counted, in what, and for how many seconds that still holds.</summary>
public readonly record struct StepProgress(int Done, int All, float SecondsLeft = 0, string Unit = "");
