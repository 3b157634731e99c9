namespace Game.Character.CameraEffects;

/// <summary>While the hero sprints.</summary>
public sealed class SprintShake : Shake;
