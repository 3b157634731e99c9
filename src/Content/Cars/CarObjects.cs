namespace RooftopRedline.Content;

/// <summary>What the car game asks for by its path, gathered from its rooms.</summary>
static class CarObjects
{
    /// <summary>By folder, what is only made when somebody asks for it: it comes out of files, and the city needs none of it.</summary>
    public static readonly (string Folder, Func<IEnumerable<Template>> Build)[] Later =
    [
        ("CarPrefabs/", static () => OwnCars.Templates),
        ("CarPartsSimple/", static () => OwnCars.ShowPieces),
        ("Wheels/", static () => WheelParts.Templates),
        ("CarParts/", static () => BodyParts.Templates),
    ];

    public static Template[] List =>
    [
        .. CarKit.Templates,
        Exhausts.Puff,
        .. DrivingPlaces.Templates,
        .. EventObjects.Templates,
        .. DriveMaps.Templates,
    ];
}
