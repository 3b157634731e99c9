namespace Game.UI;

/// <summary>The way in which something slides into sight.</summary>
public enum MoveAxis { X, Y }
