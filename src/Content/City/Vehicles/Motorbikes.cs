/*
 * Holds the plans of three motorbikes as shared static data, from which ParkedCars takes some for
 * its fixed places and parking signs. The order of the fields matters, as static fields are set
 * from top to bottom.
 */
namespace RooftopRedline.Content;

/// <summary>All motorbikes. Their mass is that of bike and rider, for which their springs are made.</summary>
public static class Motorbikes
{
    /// <summary>
    /// Has to stand above the plans: below them, each would receive null as its Colours.
    /// </summary>
    static readonly Colour[] bright = [.. new uint[] { 0xC93C3A, 0xE3B64B, 0x2F8C8A, 0x1D1F24, 0xF4F1EA }.Select(Colour.FromHex)];

    /// <summary>
    /// StreetShare is a weight, not a percentage: ParkedCars.Pick draws a plan with 4 four times as
    /// often as one with 1.
    /// </summary>
    public static readonly VehiclePlan Scooter = new("Scooter", "scooter", VehicleList.RateSpacer)
    {
        Title = "Sorbet 50", Size = new(0.75f, 1.3f, 1.85f), Mass = 500, MaxSpeed = 76,
        Acceleration = 0.5f, Health = 300, StreetShare = 4, Colours = bright,
        Grip = 1.1f, Travel = 0.14f, Engine = "small", Pitch = 0.3f, Seat = "sit_scooter",
    };

    public static readonly VehiclePlan OldFlame = new("OldFlame", "motorcycle", VehicleList.MotoCrosser)
    {
        Title = "Old Flame", Size = new(0.85f, 1.2f, 2.15f), Mass = 500, MaxSpeed = 138,
        Acceleration = 1.6f, Health = 400, StreetShare = 2, Colours = bright,
        Grip = 1.25f, Travel = 0.16f, Engine = "motorcycle", Pitch = -0.15f, Seat = "sit_motorcycle",
    };

    public static readonly VehiclePlan SwiftGoodbye = new("SwiftGoodbye", "sport_motorcycle", VehicleList.ShadowFighter)
    {
        Title = "Swift Goodbye", Size = new(0.75f, 1.2f, 2.05f), Mass = 500, MaxSpeed = 196,
        Acceleration = 2.4f, Health = 380, StreetShare = 1, Colours = bright,
        Grip = 1.45f, Travel = 0.14f, Engine = "motorcycle", Seat = "sit_sport_motorcycle",
    };

    /// <summary>
    /// Has to stay below the plans, or it would be filled with nulls.
    /// </summary>
    public static readonly IReadOnlyList<VehiclePlan> All = [Scooter, OldFlame, SwiftGoodbye];
}
