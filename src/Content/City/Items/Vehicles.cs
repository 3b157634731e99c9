/*
 * Fills the vehicle shelf. Each entry pairs a vehicle plan with its shop data; Item takes the
 * template to drive, the title and, unless told otherwise, the preview's model and colour from the
 * plan, and Goods.Item turns the result into a scene object for the shelf. The numbers run on from
 * the shelf's own 700, and FirstOne is the first of them.
 */
namespace RooftopRedline.Content;

/// <summary>What can wait for the hero in his garage.</summary>
static class Vehicles
{
    public const int FirstOne = 701;                    // his from the start

    public static SceneObject Build()
    {
        var shelf = Goods.Shelf(700, ItemsTypes.Vehicle, "car", "Vehicles");
        shelf.Add(Item(FirstOne, Fleet.Bicycle, "bicycle", "Runs on breakfast.", price: 700, distance: -5));
        shelf.Add(Item(702, Motorbikes.Scooter, "motorcycle", "Melts hearts at up to seventy.", price: 2200, distance: -5));
        shelf.Add(Item(703, CityCars.Clementine, "car", "Small outside, cheerful inside.", price: 4400, level: 2));
        shelf.Add(Item(704, Motorbikes.OldFlame, "motorcycle", "You said never again. It said nothing.", price: 7000, level: 3, distance: -4.5f));
        shelf.Add(Item(705, CityCars.Bollard, "car", "Never moves first.", price: 9800, level: 7, distance: 0.5f));
        shelf.Add(Item(706, CityCars.Brassneck, "car", "Arrives before its manners do.", price: 16000, level: 9, distance: 0.5f));
        shelf.Add(Item(707, Motorbikes.SwiftGoodbye, "motorcycle", "Leaves every party before the cake.", price: 19000, level: 11, distance: -4.5f));
        shelf.Add(Item(708, CityCars.HalyardGT, "car", "Raise it, and the whole bay looks up.", price: 28000, level: 14, distance: 0.5f));
        // This one and the two after it name their look, because their preview models lie under
        // Machines and the default path would search under Cars.
        shelf.Add(Item(709, Fleet.CeilingFan, "helicopter", "Cools an entire district.",
            price: 52000, level: 18, distance: 3, look: "Machines/helicopter_armed"));
        shelf.Add(Item(710, Fleet.SiteManager, "mech", "Two legs, one opinion.",
            gems: 90, level: 20, vip: 5, distance: 3, look: "Machines/mech_walker"));
        shelf.Add(Item(711, Fleet.GrandPiano, "tank", "Takes eight people to move. Or you.",
            price: 85000, level: 23, vip: 1, distance: 3, look: "Machines/tank_armed", paint: 0x2E3138));
        return shelf;
    }

    /// <summary>
    /// Price and gems both default to 0, and an entry sets one of them. A negative distance
    /// shortens the preview camera's additional distance, as for the two-wheelers at -5 and -4.5;
    /// the big machines get 3.
    /// </summary>
    static SceneObject Item(int id, VehiclePlan plan, string icon, string description,
        int price = 0, int gems = 0, int level = 1, int vip = 0, float distance = 0, string? look = null, uint? paint = null)
    {
        // The preview's colour is chosen in order: paint if given, else the plan's first colour,
        // else null. The piano passes 0x2E3138, so its plan's colours are not looked at. The
        // length is checked first because a plan may have no colours, and index 0 would then
        // throw.
        var vehicle = new GameItemVehicle
        {
            VehiclePrefab = Fleet.TemplateOf(plan),
            PreviewVariables =
            {
                PreviewModel = ShownModel.Of(look ?? $"Cars/{plan.Model}",
                    paint is { } colour ? Colour.FromHex(colour) : plan.Colours.Length > 0 ? plan.Colours[0] : null),
                CameraPosition = PreviewCameraPositions.Garage, ItemPosition = PreviewItemPositions.Garage,
                DummyPosition = PreviewDummyPositions.None, AdditionalCameraDistance = distance,
            },
        };
        return Goods.Item(vehicle, id, ItemsTypes.Vehicle, icon, plan.Title, description, price, gems, level, vip);
    }
}
