/*
 * Copies saved car values from keys that begin with the car to keys that begin with the player's
 * name. `UpdateCareerCurrentCarBug` goes through the stored players and their cars, and for each
 * car the `Copy` methods go through the table of key names, reading and writing each value by its
 * kind. The old keys stay as they are. A second run writes the old values over whatever the player
 * has changed under the new keys since.
 */
namespace Game.Cars;

/// <summary>
/// Brings what an older game has kept about cars to where each player keeps his own: behind his name. Nobody calls it by himself; it is for
/// whoever has such a saved game.
/// </summary>
public static class UpdateGame
{
    /// <summary>
    /// `PlayerNames` is a whole key, while `CarIDs` and `CarNumbers` follow a player's name: for
    /// "P1" the list of cars is under "P1MyCarsID".
    /// </summary>
    const string PlayerNames = "PlayerNames", CarIDs = "MyCarsID", CarNumbers = "MyCarsNo", NoSticker = "000";
    const char Between = ',';               // names in a stored list

    /// <summary>
    /// Has to match the type under which a value was stored, for it picks the `Saved` method that
    /// reads it.
    /// </summary>
    enum Kind { Text, Int, Float, Colour }

    /// <summary>
    /// Endings of keys that are reset and not copied. The sticker types, which have similar names,
    /// are in the table below and do get copied.
    /// </summary>
    static readonly string[] stickers = ["CurrentFrontWindowStickerID", "CurrentRearWindowStickerID", "CurrentSideWindowStickerID"];

    /// <summary>
    /// Endings of the keys to copy, parted by blanks or line ends. A kind may come up in several
    /// rows, and their order doesn't matter, since each key is copied by itself.
    /// </summary>
    static readonly (Kind Kind, string Names)[] keys =
    [
        (Kind.Text, """
            CurrentBackBumperID CurrentFrontBumperID CurrentHoodID CurrentSidePanelID CurrentWideBodyID CurrentSpoilerID CurrentRoofScoopID
            CurrentLedID CurrentBarID CurrentTireSizeID CurrentTireType CurrentRimID CurrentRimType
            """),
        (Kind.Int, """
            ElectricLevel
            """),
        (Kind.Float, """
            StockTorque StockTopSpeed StockHandling StockGearDelay
            """),
        (Kind.Int, """
            CurrentEngineLevel CurrentTransmissionLevel CurrentGearLevel CurrentNOSLevel CurrentTurboLevel CurrentSuperchargerLevel
            CurrentSteeringLevel CurrentTireLevel CurrentSuspensionLevel CurrentBrakeLevel CurrentECULevel CurrentFuelTankLevel StockEngineLevel
            StockTransmissionLevel StockGearLevel StockNOSLevel StockTurboLevel StockSuperchargerLevel StockSteeringLevel StockTireLevel
            StockSuspensionLevel StockBrakeLevel StockECULevel StockFuelTankLevel
            """),
        (Kind.Colour, """
            CurrentRearBumperColor CurrentFrontBumperColor CurrentSideSkirtsColor CurrentWideBodyColor CurrentDoorsColor CurrentHoodColor
            CurrentRoofColor CurrentTrunkLidColor CurrentSpoilerColor CurrentHoodInletColor CurrentRoofScoopColor CurrentCaliperColor CurrentLedColor
            CurrentBarColor CurrentRimColor
            """),
        (Kind.Text, """
            CurrentTireSideID CurrentVinylType CurrentVinylName
            """),
        (Kind.Colour, """
            CurrentVinylColor
            """),
        (Kind.Float, """
            CurrentVinylSoftness CurrentVinylMetallic CurrentSpoilerSoftness CurrentHoodSoftness CurrentRoofSoftness CurrentRoofScoopSoftness
            CurrentTrunkLidSoftness CurrentWideBodySoftness CurrentRearBumperSoftness CurrentFrontBumperSoftness CurrentDoorsSoftness
            CurrentSideSkirtsSoftness CurrentHoodInletSoftness CurrentCaliperSoftness CurrentBarSoftness CurrentSpoilerMetallic CurrentHoodMetallic
            CurrentRoofMetallic CurrentRoofScoopMetallic CurrentTrunkLidMetallic CurrentWideBodyMetallic CurrentRearBumperMetallic
            CurrentFrontBumperMetallic CurrentDoorsMetallic CurrentSideSkirtsMetallic CurrentHoodInletMetallic CurrentCaliperMetallic
            CurrentBarMetallic CurrentRimSoftness CurrentRimMetallic
            """),
        (Kind.Colour, """
            CurrentFrontWindowColor CurrentRearWindowColor CurrentSideWindowColor CurrentFrontLightColor CurrentRearLightColor
            """),
        (Kind.Text, """
            CurrentBuildType
            """),
        (Kind.Float, """
            CurrentWeight CurrentSuspensionHeight CurrentCamber CurrentCarAttraction CurrentCarPointMultiplier
            """),
        (Kind.Text, """
            CurrentFrontWindowStickerType CurrentBackWindowStickerType CurrentSideWindowStickerType
            """),
        (Kind.Float, """
            StockCarViewDistance
            """),
    ];

    public static void UpdateCareerCurrentCarBug()
    {
        foreach (string player in List(PlayerNames))
        {
            // The two lists belong together by position: entry i of one and entry i of the other
            // make one car.
            var (cars, numbers) = (List(player + CarIDs), List(player + CarNumbers));
            // Stops at the shorter list: with three IDs and two numbers, two cars are copied. Car
            // "010" with number "1" of player "P1" goes from "0101..." to "P10101...". The source
            // has no player in it, so two players with the same car and number both get the same
            // values.
            for (int i = 0; i < Math.Min(cars.Length, numbers.Length); i++) Copy(cars[i] + numbers[i], player + cars[i] + numbers[i]);
        }
    }

    static void Copy(string from, string to)
    {
        // Splits at '\n' only, so the source file has to keep that line end; a '\r' would stick to
        // the last name of a line and become part of its key.
        foreach (var (kind, names) in keys)
            foreach (string name in names.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries)) Copy(kind, from + name, to + name);
        // Written under the new key only, and whatever the old sticker was.
        foreach (string sticker in stickers) Saved.Set(to + sticker, NoSticker);        // there are others now
    }

    static void Copy(Kind kind, string from, string to)
    {
        // There is no default: a new `Kind` without a case here would be passed over in silence.
        switch (kind)
        {
            // The type that the reader returns also picks the overload of `Saved.Set`, so a value
            // is stored again as what it was read as.
            case Kind.Text: Saved.Set(to, Saved.Text(from)); break;
            case Kind.Int: Saved.Set(to, Saved.Int(from)); break;
            case Kind.Float: Saved.Set(to, Saved.Float(from)); break;
            case Kind.Colour: Saved.Set(to, Saved.Colour(from)); break;
        }
    }

    /// <summary>
    /// Empty entries are dropped: ",A,,B" gives A and B, and an empty text gives no entries, so the
    /// loops over it do nothing. That also keeps out a nameless player, whose new keys would be the
    /// old ones.
    /// </summary>
    static string[] List(string key) => Saved.Text(key).Split(Between, StringSplitOptions.RemoveEmptyEntries);
}
