namespace Game.Cars;

/// <summary>What was bought for a car's inside, each from 0 to 20, and what it adds to the car as it came.</summary>
public readonly record struct UpgradeLevels(int Engine, int Turbo, int Tires, int Transmission, int Chassis, int Suspension)
{
    public float Torque => Engine * 90 + Turbo * 40;
    public float TopSpeed => Engine + Transmission + Turbo;             // kilometres per hour
    public float GearDelay => Transmission / -30f;                      // seconds
    public float TireTime => Tires + Suspension / 3f;
    public float Durability => Chassis + Suspension / 3f + Transmission * 0.25f;

    /// <summary>How much of what a part can do one has at a level: half of it at the fifth, for a fourteenth of the price.</summary>
    public static float ShareOf(int level) => 1.5f * level / (level + 10);

    public static UpgradeLevels Of(string carID)
    {
        int Level(string key) => Math.Clamp(Saved.Int(carID + key), 0, 20);
        return new(Level(SavedKeys.CurrentEngineLevel), Level(SavedKeys.CurrentTurboLevel), Level(SavedKeys.CurrentTireLevel),
            Level(SavedKeys.CurrentTransmissionLevel), Level(SavedKeys.CurrentChassisLevel), Level(SavedKeys.CurrentSuspensionLevel));
    }
}
