using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>A car for sale, as the table of the showroom has it: what it costs, how it looks, how it drives.</summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
public sealed record CarPlan
{
    public required string CarID { get; init; }
    public required string Name { get; init; }
    public required string Text { get; init; }
    public required int Price { get; init; }
    public bool DiamondPrice { get; init; }
    public required int RequiredLevel { get; init; }
    public required string CarType { get; init; }
    public required float Weight { get; init; }                             // kilograms
    public required float StockLevelPointMultiplier { get; init; }

    // ---- look ----------------------------------------------------------------------------------------------------------

    public required Colour StockColor { get; init; }
    public required Colour StockRimColor { get; init; }
    public required Colour StockCaliperColor { get; init; }
    public required Colour StockWindowColor { get; init; }
    public required float StockBodySoftness { get; init; }
    public required float StockRimSoftness { get; init; }
    public required float StockRimMetallic { get; init; }
    public bool IsOpen { get; init; }                                       // has no roof
    public bool HasWing { get; init; }                                      // a spoiler that anybody would call one
    public required string StockRimID { get; init; }
    public required string StockTireSizeID { get; init; }
    public required float StockCamber { get; init; }                        // degrees
    public required float StockSuspensionHeight { get; init; }              // metres
    public required float StockCarViewDistance { get; init; }
    public float HeadLensStrenght { get; init; } = 1;

    // ---- drive: the fields of the same name are explained where the car has them -------------------------------------------

    public required float StockTorque { get; init; }
    public required float StockTopSpeed { get; init; }                      // kilometres per hour
    public required float ToHundred { get; init; }                          // seconds from rest to 100 km/h
    public required float StockGearDelay { get; init; }
    public required float StockOffroadAbility { get; init; }
    public required TunedEngine Engine { get; init; }
    public required int Gears { get; init; }
    public required float FrontDrive { get; init; }
    public required float TireWidth { get; init; }                          // metres
    public required float Grip { get; init; }
    public required float RearGrip { get; init; }
    public required float Forgiveness { get; init; }
    public required float Eagerness { get; init; }
    public required float Catch { get; init; }
    public required float SlideHeld { get; init; }
    public required float Stiffness { get; init; }
    public required float Travel { get; init; }                             // metres
    public required float AntiRoll { get; init; }
    public required float Downforce { get; init; }
    public required float Lean { get; init; }                               // degrees for each metre per second per second
}
