namespace Game.Character.CharacterController;

/// <summary>Nobody climbs these: they lead nowhere but to a ceiling.</summary>
public sealed class SmoothWalls : Component;
