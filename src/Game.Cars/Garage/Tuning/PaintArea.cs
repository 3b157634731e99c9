namespace Game.Cars;

/// <summary>A part of a car with a paint of its own.</summary>
/// <param name="Parts">By which its colour is stored.</param>
public sealed record PaintArea(string Name, string Title, string[] Parts, int PaintPrice, int MetalPrice)
{
    public static readonly PaintArea Body = new("Body", "FULL BODY", ["Body", "Hood", "Roof", "Spoiler"], 1000, 50),
        Rims = new("Rims", "RIMS", ["Rim"], 300, 15), Calipers = new("Calipers", "CALIPER", ["Caliper"], 50, 4),
        Hood = new("Hood", "HOOD", ["Hood"], 100, 10), Roof = new("Roof", "ROOF", ["Roof"], 100, 10),
        Spoiler = new("Spoiler", "SPOILER", ["Spoiler"], 100, 7);

    public static readonly PaintArea[] All = [Body, Hood, Roof, Spoiler, Rims, Calipers];

    public string PaintTitle => Title + " PAINT";
    public string MetalTitle => Title + " METAL";

    /// <summary>The first of what it paints.</summary>
    public Material Material => MaterialOf(Parts[0]);

    public static Material MaterialOf(string part) => part switch
    {
        "Rim" => TheManager.rimMat,
        "Caliper" => TheManager.caliperMat,
        "Hood" => TheManager.hoodMat,
        "Roof" => TheManager.roofMat,
        "Spoiler" => TheManager.spoilerMat,
        _ => TheManager.carMainMaterial,
    };
}
