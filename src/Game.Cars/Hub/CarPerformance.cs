/*
 * Works out torque, top speed, gear delay, grip and durability for the car that TheManager names
 * as current, and keeps them in one shared record per world. The stock values are written first
 * and the upgrades then added on top, so GetStockPerformanceValues has to run before each
 * GetPerformanceValues. SetCarPerformance does both and equips the car that is driven, while
 * GetNormalizedPerformanceValues does both and fills the figures for the screen. The properties
 * hand out references into the record, so assigning to one changes what later readers see.
 */
namespace Game.Cars;

/// <summary>What the current car can do.</summary>
public static class CarPerformance
{
    public const float maxNosTank = 100, defaultRigidDrag = 0.2f;

    sealed class Performance
    {
        public int currentEngineLevel, currentTransmissionLevel, currentTurboLevel, currentTireLevel, currentSuspensionLevel, currentChassisLevel;
        public float engineTorqueToSet, maxSpeedToSet, gearDelayToSet, currentOffroadAbility, transmissionBarMultiplier, tireTime, durability;
        public float normalizedTorque, normalizedTires, normalizedDurability, currentWeight;
        public string currentDriveline = "", currentCarType = "", currentFuelType = "";
    }

    static readonly PerWorld<Performance> performance = new(static () => new());

    // From 0 to 20, as last read.
    public static ref int currentEngineLevel => ref performance.Value.currentEngineLevel;
    public static ref int currentTransmissionLevel => ref performance.Value.currentTransmissionLevel;
    public static ref int currentTurboLevel => ref performance.Value.currentTurboLevel;
    public static ref int currentTireLevel => ref performance.Value.currentTireLevel;
    public static ref int currentSuspensionLevel => ref performance.Value.currentSuspensionLevel;
    public static ref int currentChassisLevel => ref performance.Value.currentChassisLevel;

    public static ref float engineTorqueToSet => ref performance.Value.engineTorqueToSet;
    public static ref float maxSpeedToSet => ref performance.Value.maxSpeedToSet;               // kilometres per hour
    public static ref float gearDelayToSet => ref performance.Value.gearDelayToSet;             // seconds
    public static ref float currentOffroadAbility => ref performance.Value.currentOffroadAbility;
    public static ref float transmissionBarMultiplier => ref performance.Value.transmissionBarMultiplier;
    public static ref float tireTime => ref performance.Value.tireTime;
    public static ref float durability => ref performance.Value.durability;

    // For bars on a screen.
    public static ref float normalizedTorque => ref performance.Value.normalizedTorque;
    public static ref float normalizedTires => ref performance.Value.normalizedTires;
    public static ref float normalizedDurability => ref performance.Value.normalizedDurability;
    public static ref float currentWeight => ref performance.Value.currentWeight;
    public static ref string currentDriveline => ref performance.Value.currentDriveline;
    public static ref string currentCarType => ref performance.Value.currentCarType;
    public static ref string currentFuelType => ref performance.Value.currentFuelType;

    /// <summary>
    /// Overwrites the sums of the last call, which makes it the reset that keeps upgrades from
    /// piling up. The levels and the bar values stay as they were.
    /// </summary>
    public static void GetStockPerformanceValues()
    {
        var stock = TheManager.StockOf(TheManager.currentCarID)!;
        (engineTorqueToSet, maxSpeedToSet, gearDelayToSet) = (stock.stockTorque, stock.stockTopSpeed, stock.stockGearDelay);
        (currentOffroadAbility, tireTime, durability) = (stock.stockOffroadAbility, stock.stockTireTime, stock.stockDurability);
    }

    /// <summary>
    /// Unpacked by position, in an order that differs from that of the fields above: engine, turbo,
    /// tires, transmission, chassis, suspension.
    /// </summary>
    public static void GetCurrentPerformanceValues()
    {
        (currentEngineLevel, currentTurboLevel, currentTireLevel, currentTransmissionLevel, currentChassisLevel, currentSuspensionLevel)
            = UpgradeLevels.Of(TheManager.currentCarID);
    }

    /// <summary>Adds what was bought to the values of the car as it came.</summary>
    public static void GetPerformanceValues()
    {
        GetCurrentPerformanceValues();
        var has = UpgradeLevels.Of(TheManager.currentCarID);
        // Added to what is already there: calling this twice without the stock values in between
        // would count each upgrade twice.
        engineTorqueToSet += has.Torque;
        maxSpeedToSet += has.TopSpeed;
        gearDelayToSet += has.GearDelay;
        // Set rather than added, as the stock data gives it no starting value: a Transmission of
        // 30 makes 0.3.
        transmissionBarMultiplier = has.Transmission * 0.01f;
        tireTime += has.TireTime;
        durability += has.Durability;
    }

    /// <summary>Gives the current car all that was bought for it.</summary>
    public static void SetCarPerformance()
    {
        // These two refresh the shared values and levels; the engine level is needed for the pitch
        // below.
        GetStockPerformanceValues();
        GetPerformanceValues();
        var (car, keeper) = (TheManager.kerv_controller, TheManager.carKeeper);
        // Equip gets the stock data and the levels themselves, not the sums made above.
        car.Equip(TheManager.StockOf(TheManager.currentCarID)!, UpgradeLevels.Of(TheManager.currentCarID));
        (car.brakeTorque, car.useTurbo, car.maxEngineSoundVolume) = (5000, true, 1);
        // The level serves as index, so enginePitch needs an entry for each level a car can reach.
        if (keeper.IsAlive && keeper.updateEnginePitch) car.maxEngineSoundPitch = keeper.enginePitch[currentEngineLevel];
    }

    public static void GetNormalizedPerformanceValues()
    {
        GetStockPerformanceValues();
        GetPerformanceValues();
        // Three shares are summed and not clamped. With a multiplier of 0.3, a torque of 4050 and
        // turbo level 10 that is 0.2 + 0.5 + 0.1 = 0.8; a torque below 1800 takes away from it.
        normalizedTorque = transmissionBarMultiplier / 1.5f + ((engineTorqueToSet - 1800) / 4500 + currentTurboLevel / 100f);
        // A tire time of 17 gives 0 and one of 62 gives 1.
        normalizedTires = (tireTime - 17) / 45;
        // A durability of 3 gives 0 and one of 43 gives 1.
        normalizedDurability = (durability - 3) / 40;
        var stock = TheManager.StockOf(TheManager.currentCarID)!;
        (currentCarType, currentFuelType, currentWeight) = (stock.carType, stock.fuelType, stock.weight);
        currentDriveline = defaultDrivelineTransmission;
    }

    /// <summary>
    /// Follows the transmission level as last read: 0 and 1 give FWD, 2 to 9 RWD, 10 and above AWD.
    /// </summary>
    public static string defaultDrivelineTransmission => currentTransmissionLevel switch { < 2 => "FWD", > 9 => "AWD", _ => "RWD" };
}
