/*
 * Sells upgrade levels for the player's own car and shows what they bring. OpenUpgrade makes the
 * shown car the current one, sets the camera and draws the six parts. A purchase may pass through
 * Ask for a confirmation, but Buy makes its own checks before it takes cash, stores the level and
 * redraws the part. Levels and cash live in Saved, and UpgradePart reads them afresh for each
 * price and label.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Six parts that make a car faster, level by level.</summary>
public sealed class GarageUpgrades(MainGarageManager garage) : GarageSection(garage)
{
    /// <summary>
    /// Each has the key its level is stored under and the price unit that PriceFor multiplies: at
    /// level 4 on a car of level 2, the next engine level costs 500 * 5 * 2 = 5000.
    /// </summary>
    public readonly UpgradePart engine = new(SavedKeys.CurrentEngineLevel, 500), turbo = new(SavedKeys.CurrentTurboLevel, 300),
        tires = new(SavedKeys.CurrentTireLevel, 350), transmission = new(SavedKeys.CurrentTransmissionLevel, 400),
        chassis = new(SavedKeys.CurrentChassisLevel, 350), suspension = new(SavedKeys.CurrentSuspensionLevel, 300);

    public Element upgradeParent = null!, upgradeEffectParent = null!, upgradeEffectArrow = null!;
    public Sound upgradeClip = null!;

    /// <summary>Raised whenever the car on show can do more than before.</summary>
    public Action? CarImproved;

    public void OpenUpgrade()
    {
        if (!Cars.IsOwn) return;
        StartRoutine(Garage.bar.ChangeTitle("UPGRADE"));
        Cars.TakeShownCar();
        Rig.cameraRotateButton.Object.IsOn = false;
        CarAssembly.GetCurrentCarValues(true);
        Garage.Show(GaragePage.Upgrade);
        Rig.cameraCenter.Turn(y: -145, z: -10);
        Rig.cameraCenter.Move(-1, 0.67f, 0);
        Rig.cameraRotatePivot.Turn(0, 0, 0, isLocal: true);
        upgradeParent.FadeIn();
        CarPerformance.GetCurrentPerformanceValues();
        foreach (var part in (ReadOnlySpan<UpgradePart>)[engine, turbo, tires, transmission, chassis, suspension]) part.Show(Cars.currentCarID);
    }

    public void UpgradeEngine() => Buy(engine);
    public void UpgradeTurbo() => Buy(turbo);
    public void UpgradeTires() => Buy(tires);
    public void UpgradeTransmission() => Buy(transmission);
    public void UpgradeChassis() => Buy(chassis);
    public void UpgradeSuspension() => Buy(suspension);

    /// <summary>Before one level more. Whoever can't pay it hears that without a question.</summary>
    public void Ask(UpgradePart part, Action upgrade)
    {
        if (part.LevelOf(Cars.currentCarID) == part.maxLevel) return;
        int price = part.PriceFor(Cars.currentCarID);
        // Without enough cash the question is skipped and the action runs at once; the Upgrade
        // methods end in Buy, which then refuses with the price.
        if (Saved.Int(SavedKeys.Cash) < price) upgrade();
        else Garage.purchase.Ask(price, inDiamonds: false, upgrade);
    }

    void Buy(UpgradePart part)
    {
        string car = Cars.currentCarID;
        if (part.LevelOf(car) == part.maxLevel || !Cars.IsOwn) return;
        // Taken before the level is stored, since PriceFor reads the stored level and would
        // otherwise give the price of the level after.
        int price = part.PriceFor(car);
        if (Saved.Int(SavedKeys.Cash) < price)
        {
            Garage.market.Refuse(price);
            return;
        }
        Saved.Add(SavedKeys.Cash, -price);
        Saved.Set(car + part.Key, part.LevelOf(car) + 1);
        // Follows the store, so that the values are worked out with the new level saved.
        CarPerformance.GetCurrentPerformanceValues();
        part.Show(car);
        UpgradePerformanceVisual(part.fillCircle);
        CarImproved.Raise();
    }

    /// <summary>An arrow rises where a part has become better.</summary>
    public void UpgradePerformanceVisual(Element place)
    {
        Garage.effectAudioSource.PlayOnce(World.Random.Pick(Garage.offer.installPartClips), 0.5f);
        Garage.clickAudioSource.PlayOnce(upgradeClip, 0.7f);
        var (middle, corner) = (place.ScreenRect.Centre, upgradeEffectParent.Parent!.ScreenRect);
        // Pin gets a place relative to the parent, so the parent's corner is taken off: a middle
        // at 500, 300 in a parent at 100, 50 gives 400, 250.
        upgradeEffectParent.Pin(0, 0, middle.X - corner.X, middle.Y - corner.Y);
        upgradeEffectParent.FadeIn();
        Tweeners.PositionTweener(upgradeEffectArrow);
    }

    public void DisableUpgradeVisual() => upgradeEffectParent.IsShown = false;

    /// <summary>What the car on show can do, asked of the car itself, with all that was bought or as the shop sells it.</summary>
    public CarAbility AbilityOf(SceneObject car, UpgradeLevels levels)
    {
        var (controller, stock) = (car.Get<RoadCar>(), car.Get<StockCarProperties>());
        // This changes the car passed in: it stays equipped with these levels after the answer,
        // until something equips it again.
        controller.Equip(stock, levels);
        return controller.Ability;
    }
}
