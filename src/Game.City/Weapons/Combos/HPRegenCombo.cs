/// <summary>A share of his full health, at once.</summary>
public sealed class HPRegenCombo : BaseComboEffect
{
    /// <summary>
    /// At 0.05 per step a multiplier of 4 gives 0.2 of his full health; from 10 on it stays at 0.5.
    /// </summary>
    public float PerKillHPRegen = 0.05f, MaxAdditionalHPRegen = 0.5f;

    public override void StartEffect(ComboManager.ComboInfo info)
    {
        float amount = Math.Min(MaxAdditionalHPRegen, PerKillHPRegen * info.ComboMultiplier) * Hero.Health.Max;
        Hero.Health.Change(amount);
        if (DebugLog) World.Log.Message($"{amount} health for a combo", Object);
    }
}
