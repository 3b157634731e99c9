/// <summary>A share of the last victim's experience on top, at once.</summary>
public sealed class ExperienceBurstCombo : BaseComboEffect
{
    public float PerKillExpMult = 0.05f, MaxAdditionalExpMult = 1;

    public override void StartEffect(ComboManager.ComboInfo info)
    {
        float share = Math.Min(MaxAdditionalExpMult, PerKillExpMult * info.ComboMultiplier);
        LevelManager.Instance?.AddExperience((int)(share * info.LastVictim!.ExperienceForAKill), useVIPmult: false);
    }
}
