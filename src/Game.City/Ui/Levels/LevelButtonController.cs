/*
 * Init fills the button for one level and keeps the callback, to which SelectLevel later passes
 * that level's number.
 */
using System.Globalization;
using RooftopRedline.Engine.Ui;

/// <summary>One level in the list. One that is still locked can't be pressed.</summary>
public sealed class LevelButtonController : Component
{
    public delegate void LevelSelected(int level);

    public required Element[] Stars;                        // hidden at first
    public required Text LevelText;
    public required Element Button;

    LevelSelected? _levelSelected;

    public int Level { get; private set; }

    public void Init(LevelSelected levelSelected, LevelInfo levelInfo, int level)
    {
        (_levelSelected, Level) = (levelSelected, level);
        Button.IsUsable = levelInfo.IsAvailable;
        // With 2 stars won out of 3, indices 0 and 1 show and 2 stays hidden; a locked level shows
        // none, whatever its count.
        for (int i = 0; i < Stars.Length; i++) Stars[i].IsShown = levelInfo.IsAvailable && i < levelInfo.StarsCount;
        LevelText.Value = level.ToString(CultureInfo.InvariantCulture);
    }

    public void SelectLevel() => _levelSelected?.Invoke(Level);
}
