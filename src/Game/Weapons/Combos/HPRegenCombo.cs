/// <summary>A share of his full health, at once.</summary>
public sealed class HPRegenCombo : BaseComboEffect
{
    public float PerKillHPRegen = 0.05f, MaxAdditionalHPRegen = 0.5f;

    public override void StartEffect(ComboManager.ComboInfo info)
        => Hero.Health.Change(Math.Min(MaxAdditionalHPRegen, PerKillHPRegen * info.ComboMultiplier) * Hero.Health.Max);
}
