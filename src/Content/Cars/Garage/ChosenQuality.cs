namespace RooftopRedline.Content;

/// <summary>Draws the menu at the level that the city will have, as soon as there is one.</summary>
public sealed class ChosenQuality : Component
{
    protected override void Created()
    {
        if (BaseProfile.HasKey(nameof(SystemSettingsList.QualityLevel))) QualityManager.ApplyPreset(QualityManager.QualityLevel);
    }
}
