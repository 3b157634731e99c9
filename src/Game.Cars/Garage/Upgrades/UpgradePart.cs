using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A part that gets better level by level, and what shows it.</summary>
public sealed class UpgradePart(string key, int priceUnit)
{
    public int maxLevel = 20;
    public int priceUnit = priceUnit;                   // of the first level, for a car of the first level
    public Text levelLabel = null!, priceLabel = null!;
    public Gauge fillCircle = null!;
    public Element maxObject = null!, button = null!;   // one of them is there

    /// <summary>By which its level is stored, after the car's number.</summary>
    public readonly string Key = key;

    public int LevelOf(string carID) => Math.Clamp(Saved.Int(carID + Key), 0, maxLevel);

    /// <summary>Of the next level.</summary>
    public int PriceFor(string carID) => priceUnit * (LevelOf(carID) + 1) * TheManager.currentCarLevel;

    public void Show(string carID)
    {
        int level = LevelOf(carID);
        levelLabel.Value = $"{level}";
        fillCircle.Share = (float)level / maxLevel;
        priceLabel.Value = $"{PriceFor(carID):N0}";
        (maxObject.IsShown, button.IsShown) = (level == maxLevel, level < maxLevel);
    }
}
