/*
 * Writes experience as reached/needed and fills a gauge by the same ratio, redrawn through the
 * base class when the number changes.
 */
using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>How far it is to the next level.</summary>
public sealed class PlayerExperienceDisplay : PlayerInfoDisplayBase
{
    public Gauge? SliderLink;
    public Text? TextLink;

    public override PlayerInfoType GetInfoType() => PlayerInfoType.Experience;

    public override void Display()
    {
        if (LevelManager.Instance is not { } levels) return;
        TextLink?.Value = $"{StringsUtility.FormatNumber(InfoValue)}/{StringsUtility.FormatNumber(levels.ExpForNextLevel)}";
        // Dividing as float keeps the fraction: 50 of 200 fills a quarter.
        SliderLink?.Share = (float)InfoValue / levels.ExpForNextLevel;
    }
}
