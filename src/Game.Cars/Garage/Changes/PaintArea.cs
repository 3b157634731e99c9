/*
 * Holds the areas of a car that can be painted, with their prices, camera views and the part names
 * under which a finish is stored. FinishChange walks Parts to compare and save, and gives
 * Material, the paint of the first part, to the mixer.
 */
namespace Game.Cars;

/// <summary>A part of a car with a paint of its own.</summary>
/// <param name="Parts">By which its colour is stored.</param>
public sealed record PaintArea(string Name, string Title, string[] Parts, CarPart Place, int PaintPrice, int MetalPrice)
{
    public View PaintView { get; private init; }
    public View MetalView { get; private init; }
    public CloseUp? CloseUp { get; private init; }

    /// <summary>
    /// Body covers four parts, so painting it stores the same finish for body, hood, roof and
    /// spoiler, while Hood touches one. Body has no CloseUp, as it is about the whole car.
    /// </summary>
    public static readonly PaintArea
        Body = new("Body", "FULL BODY", ["Body", "Hood", "Roof", "Spoiler"], CarPart.Body, 1000, 50)
        {
            PaintView = new(-140, -4, 0.2f, 1, 5), MetalView = new(-140, -4, 0.2f, 0.7f, 5),
        },
        Hood = new("Hood", "HOOD", ["Hood"], CarPart.Hood, 100, 10)
        {
            PaintView = new(-155, -4, 0.45f, 0.6f, 5), MetalView = new(-155, -3.7f, 0.45f, 0.6f, 5), CloseUp = new(CarPart.Hood, 4.2f, 1.1f),
        },
        Roof = new("Roof", "ROOF", ["Roof"], CarPart.Roof, 100, 10)
        {
            PaintView = new(-140, -2.5f, 1, 0, 5), MetalView = new(-140, -3, 0.9f, 0, 5), CloseUp = new(CarPart.Roof, 4.6f, 1.5f),
        },
        Spoiler = new("Spoiler", "SPOILER", ["Spoiler"], CarPart.Spoiler, 100, 7)
        {
            PaintView = new(-20, -4.5f, 0.5f, 0, 5), MetalView = new(-20, -4, 0.5f, 0, 5), CloseUp = new(CarPart.Spoiler, 4, 0.8f),
        },
        Rims = new("Rims", "RIMS", ["Rim"], CarPart.Wheel, 300, 15)
        {
            PaintView = new(-120, -4, 0.2f, 1, 5), MetalView = new(-120, -4, 0.2f, 0.6f, 5), CloseUp = new(CarPart.Wheel, 1.6f, 0.08f, 18),
        },
        Calipers = new("Calipers", "CALIPER", ["Caliper"], CarPart.RearWheel, 50, 4)
        {
            PaintView = new(-100, -4.5f, 0.2f, 0.8f, 5), MetalView = new(-100, -4, 0.2f, 0.7f, 5), CloseUp = new(CarPart.Wheel, 1.5f, 0.05f),
        };

    /// <summary>
    /// Has to stay below the areas: static fields are initialised in the order of the text, and
    /// above them this array would be filled with nulls.
    /// </summary>
    public static readonly PaintArea[] All = [Body, Hood, Roof, Spoiler, Rims, Calipers];

    /// <summary>The first of what it paints.</summary>
    public Material Material => CarMaterials.PaintOf(Parts[0]);
}
