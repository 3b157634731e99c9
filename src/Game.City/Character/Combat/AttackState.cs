namespace Game.Character.CharacterController;

/// <summary>What a fighter does in this step. Its owner fills it, the animation reads it.</summary>
public sealed class AttackState
{
    public MeleeAttackState MeleeAttackState = MeleeAttackState.None;
    public RangedAttackState RangedAttackState = RangedAttackState.None;
    public RangedWeaponType RangedWeaponType = RangedWeaponType.None;
    public MeleeWeapon.MeleeWeaponType MeleeWeaponType;
    public bool Aim;
    public bool CanAttack;

    public void Clear()
    {
        (RangedWeaponType, MeleeWeaponType) = (RangedWeaponType.None, MeleeWeapon.MeleeWeaponType.Hand);
        Rest();
    }

    /// <summary>The weapon stays in his hand.</summary>
    public void Rest()
    {
        (MeleeAttackState, RangedAttackState) = (MeleeAttackState.None, RangedAttackState.None);
        (Aim, CanAttack) = (false, false);
    }
}
