/// <summary>A share of the last victim's experience on top, at once.</summary>
public sealed class ExperienceBurstCombo : BaseComboEffect
{
    public float PerKillExpMult = 0.05f, MaxAdditionalExpMult = 1;

    public override void StartEffect(ComboManager.ComboInfo info)
    {
        int amount = (int)(Math.Min(MaxAdditionalExpMult, PerKillExpMult * info.ComboMultiplier) * info.LastVictim!.ExperienceForAKill);
        LevelManager.Instance?.AddExperience(amount, useVIPmult: false);
        if (DebugLog && GameManager.ShowDebugs) World.Log.Message($"{amount} experience for a combo", Object);
    }
}
