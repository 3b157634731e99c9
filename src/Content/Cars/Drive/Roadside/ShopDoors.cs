using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Doors through which one drives into the garage: to its cars, or to the workshop.</summary>
static class ShopDoors
{
    public const string Cars = "CarShop", Tuning = "TuningShop";

    const float SignHeight = 6;             // metres
    const float Ahead = 9;                  // metres between the two doors
    const float Wide = 8;                   // metres: whoever stands in its ring stands before it

    public static readonly Template[] Templates = [Sign(Cars, "CAR SHOP"), Sign(Tuning, "TUNING SHOP")];

    /// <summary>Behind them lies no place of its own.</summary>
    public static readonly Scene[] Scenes =
    [
        new(Cars, static () => [new("Way in") { new ShopVisit(static garage => garage.roster.OpenCars()) }]),
        new(Tuning, static () => [new("Way in") { new ShopVisit(static garage => garage.upgrades.OpenUpgrade()) }]),
    ];

    public static IEnumerable<SceneObject> Build(Landmark workshop)
    {
        var along = Vector3.Transform(Vector3.UnitX, Rotations.About(Vector3.UnitY, workshop.Facing)) * Ahead;
        yield return Door(Tuning, "wrench", workshop.Car - along);
        yield return Door(Cars, "car", workshop.Car + along);
    }

    /// <summary>The object's name is that of the scene behind it.</summary>
    static SceneObject Door(string scene, string icon, Vector3 at)
    {
        var told = new ShopMapInfoButton();
        return new(scene, at, layer: Layers.Places, tag: "ShopTrigger")
        {
            new BoxCollider(Wide, 4, Wide) { IsTrigger = true, Centre = new(0, 2, 0) },
            new SceneObject("Light") { new RingOfLight(Wide / 2, Palette.Amber) },
            new ShopIconSpawner { iconNameToSpawn = scene + "Icon" }, told,
            new ToldMark(told.OnClick) { IconImage = icon, Color = Palette.Teal, SortLayer = 1 },
        };
    }

    static Template Sign(string scene, string words) => new($"Misc/{scene}Icon", () => FloatingName.Build(words, SignHeight, height: 0.8f));
}
