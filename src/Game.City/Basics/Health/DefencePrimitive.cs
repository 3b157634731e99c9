namespace Game.Character.CharacterController;

/// <summary>The share of one kind of damage that is stopped: 0 none, 1 all.</summary>
public sealed class DefencePrimitive
{
    public DamageType DamageType;
    public float DefenceMultiplier;
}
