namespace Game.Character.CharacterController;

/// <summary>Those who die this way fall as another ragdoll.</summary>
public sealed class RagdolChanger
{
    public DamageType LastHitDamageType;
    public Template? ChangedRagdoll;
}
