/// <summary>The weapon hits harder.</summary>
public sealed class DamageBurstCombo : BaseComboEffect
{
    public float DamagePercentPerStack = 10;

    Weapon weapon = null!;
    float usual;

    protected override void Remember()
    {
        weapon = Object.Get<SpecialWeaponComboController>().LinkedWeapon!;
        usual = weapon.Damage;
    }

    /// <summary>
    /// Reckoned from `usual`, not from the present damage, so stacks add up and don't compound: 20
    /// with 3 stacks of 10 percent gives 26.
    /// </summary>
    protected override void AddStackEffect() => weapon.Damage = Raised(usual, DamagePercentPerStack);
    protected override void ClearStacksEffects() => weapon.Damage = usual;
}
