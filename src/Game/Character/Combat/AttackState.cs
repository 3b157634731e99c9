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
        (MeleeAttackState, RangedAttackState) = (MeleeAttackState.None, RangedAttackState.None);
        (RangedWeaponType, MeleeWeaponType) = (RangedWeaponType.None, MeleeWeapon.MeleeWeaponType.Hand);
        (Aim, CanAttack) = (false, false);
    }
}
