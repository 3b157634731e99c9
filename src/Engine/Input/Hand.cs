namespace RooftopRedline.Engine;

/// <summary>What the player plays with: the last that he has used. Signs for it are drawn, others are not.</summary>
public enum Hand { Keys, Pad, Fingers }
