namespace Game.Character;

/// <summary>Feels what the hero could take, greet or enter.</summary>
public sealed class CharacterSensor : Component
{
}
