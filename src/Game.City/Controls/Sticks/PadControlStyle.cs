namespace Game.GlobalComponent;

/// <summary>
/// What a pad tells: the direction from its own place (absolute), from the press (relative) or of the movement (swipe), or the movement
/// itself as a share of the screen (look).
/// </summary>
public enum PadControlStyle { Absolute, Relative, Swipe, Look }
