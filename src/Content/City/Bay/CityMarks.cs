/*
 * Builds the map's object tree, with one branch for the minimap and one for the marks that lie on
 * the map from the start. Build makes the player's mark and the one he sets himself, then adds
 * marks for landmarks and for the vehicles that are always parked. Legend names signs and colours,
 * and shares the places table with Build so that both agree on hospitals and police.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The map's middle, and what lies on it from the start.</summary>
static class CityMarks
{
    /// <summary>The mark that the player sets himself, and the way to it: no quest is that colour.</summary>
    public static readonly Colour Own = Palette.Plum;

    public const string OwnVehicle = "steering";

    /// <summary>
    /// Must stay above Legend: static fields are set in written order, and Legend reads this table
    /// while it is being set. Kind is both the landmark's kind and its icon's name.
    /// </summary>
    static readonly (string Kind, string Words)[] places = [("hospital", "Hospital"), ("police", "Police")];

    static readonly (VehiclePlan Plan, string Sign)[] rides =
    [
        (Fleet.CeilingFan, "helicopter"), (Fleet.GrandPiano, "tank"), (Fleet.SiteManager, "mech"), (Fleet.WindowSpider, "mech"),
    ];

    public static readonly (string Sign, string Words, Colour Colour)[] Legend =
    [
        ("letter", "Letter on the Line", Palette.Red), ("quest", "Your quest", Palette.Red), ("mission", "Old machine", Palette.Red),
        ("waypoint", "Your mark", Own), ("metro", "Metro", Palette.Teal), ("garage", "Your garage", Palette.Teal),
        (OwnVehicle, "Your vehicle", Palette.Teal),
        ("property", "Home", Palette.Sea), ("star", "Something glitters", Palette.Ochre),
        ("health", "Something to eat", Palette.Red), ("car", "Police car", Palette.Sea),
        ("helicopter", "Helicopter", Palette.Navy), ("tank", "Tank", Palette.Navy), ("mech", "Walking machine", Palette.Navy),
        .. from place in places select (place.Kind, place.Words, Palette.Charcoal),
    ];

    public static SceneObject Build(SceneObject hero)
    {
        // Kept in variables because the same two objects go under Marks and are also handed to the
        // MiniMap at the end.
        var (own, player) = (
            new SceneObject("User mark")
            {
                new MarkForMiniMap { IconImage = "waypoint", ArrowImage = "waypoint", Color = Own, SortLayer = 2, highLight = true, IsPin = true },
                new OwnMark(),
            },
            new SceneObject("Player mark") { new MarkForMiniMap { IconImage = "map", SortLayer = 3 } });
        var marks = new SceneObject("Marks") { own, player };
        foreach (var place in CityObjects.Map.Landmarks)
            if (places.Any(known => known.Kind == place.Kind)) Add(place.Foot, place.Kind, Palette.Charcoal);
        foreach (var place in CityObjects.Map.Landmarks)
        {
            // The home's sign has to hang below the object with MarkForProperty, since it looks
            // upwards for that to learn whether the home is bought.
            if (place.Kind != "property") continue;
            marks.Add(new SceneObject(place.Name, position: place.Foot, angles: new(0, place.Facing, 0))
            {
                new MarkForProperty
                {
                    Home = place.Name, Title = place.Name, IconImage = "property", Color = Palette.Sea, OwnColor = Palette.Ochre, SortLayer = 0.5f,
                },
                HomeSign.Build(),
            });
        }
        // A vehicle that isn't in rides yields a default pair whose Sign is null, so it gets no
        // mark.
        foreach (var (place, _, car) in ParkedCars.Always)
            if (rides.FirstOrDefault(ride => ride.Plan == car).Sign is { } sign) Add(place, sign, Palette.Navy);
        return new("Map") { new SceneObject("MiniMap") { new MiniMap { Target = hero, UserMark = own, PlayerMark = player } }, marks };

        void Add(Vector3 place, string sign, Colour colour) => marks.Add(new SceneObject(sign, position: place)
        {
            new MarkForMiniMap { IconImage = sign, Color = colour },
        });
    }
}
