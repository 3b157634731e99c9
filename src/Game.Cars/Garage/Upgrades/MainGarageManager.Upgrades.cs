/*
 * Runs the upgrade screen, where cash buys levels for six parts of an owned car. Each part's
 * limits, price unit and labels sit in separate fields, which the Upgrade properties bundle so
 * that LevelOf, PriceOf, Show and Buy can serve all six alike. OpenUpgrade takes the shown car and
 * draws each part; a button then leads to Buy, which checks, pays, stores and redraws. Levels are
 * kept in Saved under the car's id followed by the part's key.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Six parts that make a car faster, level by level.</summary>
public sealed partial class MainGarageManager
{
    /// <summary>
    /// LevelOf clamps to these, and Show divides by them, so they must stay above zero.
    /// </summary>
    public int engineMaxLevel = 20, turboMaxLevel = 20, tiresMaxLevel = 20, transmissionMaxLevel = 20, chassisMaxLevel = 20,
        suspensionMaxLevel = 20;
    /// <summary>
    /// What the first level costs on a car of level 1; PriceOf scales it from there.
    /// </summary>
    public int enginePriceUnit = 500, turboPriceUnit = 300, tiresPriceUnit = 350, transmissionPriceUnit = 400, chassisPriceUnit = 350,
        suspensionPriceUnit = 300;

    public Element upgradeParent = null!, upgradeEffectParent = null!, upgradeEffectArrow = null!;
    public Sound upgradeClip = null!;

    public Text engineLevelLabel = null!, enginePriceLabel = null!, turboLevelLabel = null!, turboPriceLabel = null!,
        tiresLevelLabel = null!, tiresPriceLabel = null!, transmissionLevelLabel = null!, transmissionPriceLabel = null!,
        chassisLevelLabel = null!, chassisPriceLabel = null!, suspensionLevelLabel = null!, suspensionPriceLabel = null!;
    public Element engineMaxObject = null!, turboMaxObject = null!, tiresMaxObject = null!, transmissionMaxObject = null!,
        chassisMaxObject = null!, suspensionMaxObject = null!;
    public Element engineButton = null!, turboButton = null!, tiresButton = null!, transmissionButton = null!, chassisButton = null!,
        suspensionButton = null!;
    public Gauge engineFillCircle = null!, turboFillCircle = null!, tiresFillCircle = null!, transmissionFillCircle = null!,
        chassisFillCircle = null!, suspensionFillCircle = null!;

    /// <summary>Raised whenever the car on show can do more than before.</summary>
    public Action? CarImproved;

    /// <summary>One of the six, with what shows it.</summary>
    readonly record struct Upgrade(string Key, int MaxLevel, int PriceUnit, Text LevelLabel, Text PriceLabel, Element MaxObject, Element Button,
        Gauge FillCircle);

    /// <summary>
    /// Built anew at each read, so a changed limit, price unit or label counts from the next use.
    /// </summary>
    Upgrade Engine => new(SavedKeys.CurrentEngineLevel, engineMaxLevel, enginePriceUnit, engineLevelLabel, enginePriceLabel, engineMaxObject,
        engineButton, engineFillCircle);
    Upgrade Turbo => new(SavedKeys.CurrentTurboLevel, turboMaxLevel, turboPriceUnit, turboLevelLabel, turboPriceLabel, turboMaxObject, turboButton,
        turboFillCircle);
    Upgrade Tires => new(SavedKeys.CurrentTireLevel, tiresMaxLevel, tiresPriceUnit, tiresLevelLabel, tiresPriceLabel, tiresMaxObject, tiresButton,
        tiresFillCircle);
    Upgrade Transmission => new(SavedKeys.CurrentTransmissionLevel, transmissionMaxLevel, transmissionPriceUnit, transmissionLevelLabel,
        transmissionPriceLabel, transmissionMaxObject, transmissionButton, transmissionFillCircle);
    Upgrade Chassis => new(SavedKeys.CurrentChassisLevel, chassisMaxLevel, chassisPriceUnit, chassisLevelLabel, chassisPriceLabel, chassisMaxObject,
        chassisButton, chassisFillCircle);
    Upgrade Suspension => new(SavedKeys.CurrentSuspensionLevel, suspensionMaxLevel, suspensionPriceUnit, suspensionLevelLabel, suspensionPriceLabel,
        suspensionMaxObject, suspensionButton, suspensionFillCircle);

    public void OpenUpgrade()
    {
        // Tested on scp, the car being looked at, before TakeShownCar; Buy later tests
        // currentCarID instead.
        if (!IsOwned(scp.carID)) return;
        StartRoutine(ChangeTitle("UPGRADE"));
        TakeShownCar();
        cameraRotateButton.Object.IsOn = false;
        TheManager.GetCurrentCarValues(true);
        Show(GaragePage.Upgrade);
        Turn(cameraCenter, y: -145, z: -10);
        Move(cameraCenter, -1, 0.67f, 0);
        Turn(cameraRotatePivot, 0, 0, 0, isLocal: true);
        FadeIn(upgradeParent);
        // Asked for after the car's own values, and again after each purchase.
        TheManager.GetCurrentPerformanceValues();
        foreach (var upgrade in (ReadOnlySpan<Upgrade>)[Engine, Turbo, Tires, Transmission, Chassis, Suspension]) Show(upgrade);
    }

    public void UpgradeEngine() => Buy(Engine);
    public void UpgradeTurbo() => Buy(Turbo);
    public void UpgradeTires() => Buy(Tires);
    public void UpgradeTransmission() => Buy(Transmission);
    public void UpgradeChassis() => Buy(Chassis);
    public void UpgradeSuspension() => Buy(Suspension);

    /// <summary>
    /// A stored level outside the range is pulled in when read, so 23 with a maximum of 20 counts
    /// as 20. Saved itself isn't corrected here.
    /// </summary>
    int LevelOf(in Upgrade upgrade) => Math.Clamp(Saved.Int(currentCarID + upgrade.Key), 0, upgrade.MaxLevel);

    /// <summary>
    /// Grows with the level being bought and with the car's level: turbo at level 2 on a car of
    /// level 3 costs 300 * 3 * 3 = 2700. At the highest level it still gives a price, for a level
    /// that Buy won't sell.
    /// </summary>
    int PriceOf(in Upgrade upgrade) => upgrade.PriceUnit * (LevelOf(upgrade) + 1) * TheManager.currentCarLevel;

    void Show(in Upgrade upgrade)
    {
        int level = LevelOf(upgrade);
        upgrade.LevelLabel.Value = $"{level}";
        // The cast keeps the fraction: level 5 of 20 fills 0.25, where whole numbers would give 0
        // until the last level.
        upgrade.FillCircle.Share = (float)level / upgrade.MaxLevel;
        upgrade.PriceLabel.Value = $"{PriceOf(upgrade):N0}";
        // LevelOf can't exceed the maximum, so just one of the two is shown: the mark at the top
        // level, the button below it.
        upgrade.MaxObject.IsShown = level == upgrade.MaxLevel;
        upgrade.Button.IsShown = level < upgrade.MaxLevel;
    }

    void Buy(in Upgrade upgrade)
    {
        // Equality is enough for the limit because LevelOf is clamped. Both tests come before any
        // change to cash or levels.
        if (LevelOf(upgrade) == upgrade.MaxLevel || !IsOwned(currentCarID)) return;
        // Fixed before the level rises, because PriceOf reads the stored level; the same sum is
        // then compared, refused or taken.
        currentCustomizationPrice = PriceOf(upgrade);
        if (Saved.Int(SavedKeys.Cash) < currentCustomizationPrice)
        {
            Refuse(currentCustomizationPrice);
            return;
        }
        Saved.Add(SavedKeys.Cash, -currentCustomizationPrice);
        // Adds to the clamped level, and the test above keeps the result within MaxLevel.
        Saved.Set(currentCarID + upgrade.Key, LevelOf(upgrade) + 1);
        // Runs once the level is stored, and before CarImproved, so listeners are called after the
        // values and labels are renewed.
        TheManager.GetCurrentPerformanceValues();
        Show(upgrade);
        UpgradePerformanceVisual(upgrade.FillCircle);
        CarImproved.Raise();
    }

    /// <summary>An arrow rises where a part has become better.</summary>
    public void UpgradePerformanceVisual(Element place)
    {
        effectAudioSource.PlayOnce(World.Random.Pick(installPartClips), 0.5f);
        clickAudioSource.PlayOnce(upgradeClip, 0.7f);
        var (middle, corner) = (place.ScreenRect.Centre, upgradeEffectParent.Parent!.ScreenRect);
        // The middle of the place, measured from the parent's corner, since both rectangles are in
        // screen coordinates and Pin places within the parent.
        upgradeEffectParent.Pin(0, 0, middle.X - corner.X, middle.Y - corner.Y);
        FadeIn(upgradeEffectParent);
        TheManager.PositionTweener(upgradeEffectArrow);
    }

    public void DisableUpgradeVisual() => upgradeEffectParent.IsShown = false;

    /// <summary>What the car on show can do, asked of the car itself, with all that was bought or as the shop sells it.</summary>
    public CarAbility AbilityOf(SceneObject car, UpgradeLevels levels)
    {
        var (controller, stock) = (car.Get<RoadCar>(), car.Get<StockCarProperties>());
        // Ability is read only after Equip, so it reflects the levels passed in. The car keeps
        // that equipment afterwards, so comparing two sets of levels leaves it with the last one.
        controller.Equip(stock, levels);
        return controller.Ability;
    }
}
