/*
 * Holds the texts by which Saved finds its entries, as constants and as methods that put a number
 * into a longer key. There are three shapes: bare keys, keys that follow a player's name or a
 * car's number, and keys composed by the methods at the end. Callers add the name or number in
 * front themselves, as Career does with Cup and CurrentCarAttraction. Each text ties the game to
 * what players have already stored, so changing one makes the old entry unreachable under the new
 * key.
 */
namespace Game.Cars;

/// <summary>
/// The names under which the car game keeps things. Those of a car follow its number: <c>"010" + SavedKeys.CurrentBodyColor</c>; the bare
/// number tells whether it is owned.
/// </summary>
public static class SavedKeys
{
    /// <summary>
    /// The text is the key, not the constant's name, and the two differ for some, such as
    /// ModeSelect and FirstReward. Not all of these are used bare: Career reads Cup, LevelPoint and
    /// CurrentEventLevel after the player's name, while CurrentCarID is read as it stands.
    /// </summary>
    public const string GameStatus = "GameStatus", Mode = "Mode", ModeSelect = "modeselect", CurrentCarID = "CurrentCarID", Cash = "Cash",
        Diamond = "Diamond", LevelPoint = "LevelPoint", Cup = "Cup", CurrentEventLevel = "CurrentEventLevel",
        CurrentCompletedEventCount = "CurrentCompletedEventCount", TotalWin = "TotalWin", TotalLose = "TotalLose", SP = "SP", DriveKM = "DriveKM",
        CurrentGraphicsLevel = "CurrentGraphicsLevel", DistanceUnit = "DistanceUnit", AudioVolume = "AudioVolume",
        CarViewDistanceMultiplier = "CarViewDistanceMultiplier", TiltSensitivity = "TiltSensitivity", ArrowSensitivity = "ArrowSensitivity",
        SteeringWheelSensitivity = "SteeringWheelSensitivity", GuiSizeMultiplier = "GuiSizeMultiplier",
        CurrentControllerType = "CurrentControllerType", CurrentGearShiftingType = "CurrentGearShiftingType", ControllerType = "ControllerType",
        LastMap = "LastMap", RateTheGamePack = "RateTheGamePack", FirstReward = "firstreward", SecondReward = "secondreward",
        ThirdReward = "thirdreward", MainGarageOpenedNew = "MainGarageOpenedNew", CareerStatus = "CareerStatus",
        DeniedPermission = "DeniedPermission", KnowsPause = "KnowsPause", KnowsMap = "KnowsMap",
        UntoldLeague = "UntoldLeague";

    // ---- after the number of a car -------------------------------------------------------------------------------------

    public const string CurrentSpoilerID = "CurrentSpoilerID", CurrentRoofScoopID = "CurrentRoofScoopID", CurrentTireSizeID = "CurrentTireSizeID",
        CurrentTireType = "CurrentTireType", CurrentRimID = "CurrentRimID", CurrentRimType = "CurrentRimType", CurrentHoodID = "CurrentHoodID",
        CurrentBodyColor = "CurrentBodyColor", CurrentHoodColor = "CurrentHoodColor", CurrentRoofColor = "CurrentRoofColor",
        CurrentSpoilerColor = "CurrentSpoilerColor", CurrentCaliperColor = "CurrentCaliperColor", CurrentVinylType = "CurrentVinylType",
        CurrentVinylName = "CurrentVinylName", CurrentVinylColor = "CurrentVinylColor", CurrentWindowColor = "CurrentWindowColor",
        CurrentWindowStickerColor = "CurrentWindowStickerColor", CurrentWindowStickerID = "CurrentWindowStickerID",
        CurrentWindowStickerType = "CurrentWindowStickerType", CurrentRimColor = "CurrentRimColor", CurrentTireSideID = "CurrentTireSideID",
        CurrentBodySoftness = "CurrentBodySoftness", CurrentSpoilerSoftness = "CurrentSpoilerSoftness", CurrentHoodSoftness = "CurrentHoodSoftness",
        CurrentRoofSoftness = "CurrentRoofSoftness", CurrentCaliperSoftness = "CurrentCaliperSoftness", CurrentBodyMetallic = "CurrentBodyMetallic",
        CurrentSpoilerMetallic = "CurrentSpoilerMetallic", CurrentHoodMetallic = "CurrentHoodMetallic", CurrentRoofMetallic = "CurrentRoofMetallic",
        CurrentCaliperMetallic = "CurrentCaliperMetallic", CurrentRimSoftness = "CurrentRimSoftness", CurrentRimMetallic = "CurrentRimMetallic",
        CurrentBuildType = "CurrentBuildType", CurrentWeight = "CurrentWeight", CurrentSuspensionHeightValue = "CurrentSuspensionHeightValue",
        CurrentCamberValue = "CurrentCamberValue", StockCarViewDistance = "StockCarViewDistance",
        CurrentCarPointMultiplier = "CurrentCarPointMultiplier", CurrentCarAttraction = "CurrentCarAttraction", CarLedEnabled = "CarLedEnabled",
        CurrentCarLedColor = "CurrentCarLedColor", CurrentHeadLampBrightness = "CurrentHeadLampBrightness",
        CurrentBrakeLampBrightness = "CurrentBrakeLampBrightness", CurrentCarLedBreath = "CurrentCarLedBreath",
        CurrentEngineLevel = "CurrentEngineLevel", CurrentTurboLevel = "CurrentTurboLevel",
        CurrentTireLevel = "CurrentTireLevel", CurrentTransmissionLevel = "CurrentTransmissionLevel", CurrentChassisLevel = "CurrentChassisLevel",
        CurrentSuspensionLevel = "CurrentSuspensionLevel", TotalDrive = "TotalDrive", TotalDrift = "TotalDrift", TotalJump = "TotalJump",
        Scratched = "Scratched";

    // ---- made of several parts -----------------------------------------------------------------------------------------

    public static string Map(string mapID) => "Map" + mapID;
    /// <summary>
    /// For map "010" this gives "Map010LastPlace". The leading word matters because cars use such
    /// numbers too, and a car's own keys start with the bare number.
    /// </summary>
    public static string MapLastPlace(string mapID) => $"Map{mapID}LastPlace";
    /// <summary>
    /// Kept apart from CarBestScore by its first word alone: "Map010BestScore" and
    /// "Car010BestScore" are two entries.
    /// </summary>
    public static string MapBestScore(string mapID) => $"Map{mapID}BestScore";
    public static string MapBestLap(string mapID) => $"Map{mapID}BestLap";
    /// <summary>
    /// An entry of its own beside MapLastPlace, so writing one leaves the other as it was.
    /// </summary>
    public static string MapBestPlace(string mapID) => $"Map{mapID}BestPlace";
    /// <summary>
    /// One of three similar keys: "Map010TotalDrift" here, "Car010TotalDrift" from CarTotalDrift,
    /// and "010TotalDrift" when TotalDrift follows a car's number.
    /// </summary>
    public static string MapTotalDrift(string mapID) => $"Map{mapID}TotalDrift";
    /// <summary>
    /// Unlike the car constants above, this has the number in the middle, so pass the bare number
    /// and don't put it in front again.
    /// </summary>
    public static string CarBestScore(string carID) => $"Car{carID}BestScore";
    public static string CarTotalDrift(string carID) => $"Car{carID}TotalDrift";
    /// <summary>
    /// The type comes first and the number last, so "Drift" and "3" give "DriftLevel3". This is not
    /// the level that Career.EventLevel reads, which lies under CurrentEventLevel.
    /// </summary>
    public static string EventLevel(string eventType, string eventNo) => $"{eventType}Level{eventNo}";
    /// <summary>
    /// Nothing stands between the two, so "Box" with "12" and "Box1" with "2" give the same key.
    /// Types and numbers must be chosen so that each joined text is unique.
    /// </summary>
    public static string ItemFound(string itemType, string itemID) => itemType + itemID;
    /// <summary>
    /// One entry for each diamond, so its number has to be unique across all maps and must not
    /// change once stored.
    /// </summary>
    public static string DiamondCollected(string diamondID) => "DiamondCollected" + diamondID;
}
