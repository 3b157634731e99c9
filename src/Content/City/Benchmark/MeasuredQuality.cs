namespace RooftopRedline.Content;

/// <summary>Every computer has to draw the same.</summary>
public sealed class MeasuredQuality : Component
{
    protected override void Created() => QualityManager.ApplyPreset(QualityManager.HighQualityLevelIndex);
}
