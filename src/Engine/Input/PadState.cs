namespace RooftopRedline.Engine;

/// <summary>What a gamepad tells in one moment. Without one, nothing is held.</summary>
/// <param name="Move">The left stick, from -1 to 1, y down.</param>
/// <param name="Look">The right one.</param>
/// <param name="Gas">The right trigger, from -1, let go, to 1. Some tell 0 until it is pulled for the first time.</param>
/// <param name="Brake">The left one.</param>
public readonly record struct PadState(PadButtons Held, Vector2 Move, Vector2 Look, float Gas, float Brake);
