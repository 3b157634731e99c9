namespace Game.Character;

/// <summary>Marks the collider by which places that want to be reached in a vehicle know the hero.</summary>
public sealed class CharacterSource : Component;
