namespace Game.Character;

/// <summary>Painted cloth and thin boards: they hold a body up, but no shot of the hero's.</summary>
public sealed class Flimsy : Component;
