using Game.Character.Modes2;

namespace RooftopRedline.Content;

/// <summary>Where the camera comes nearer, since there is little room, or steps back for a view.</summary>
static class CameraPlaces
{
    const float Narrow = 2.8f, Wide = 5.5f;             // metres behind the hero; 4 elsewhere
    const float SlowestStreet = 30;                     // kilometres per hour; alleys are slower, and so narrow that houses press on the eye
    const float Width = 6, Height = 7, ToJunction = 6;  // metres; no place touches another one
    const float Glide = 0.8f;                           // seconds

    static readonly (string Landmark, float Radius)[] lookOuts = [("Observatory", 14), ("Lighthouse", 9), ("Bell Tower", 10), ("Ridge Mast", 10)];

    public static SceneObject Build(CityMap city)
    {
        var places = new SceneObject("Camera places")
        {
            Place("Tunnel", new(-25, 26, 440), new(124, 12, 14), 0, Narrow),
        };
        foreach (var (name, radius) in lookOuts)
            places.Add(Place(name, city.Landmark(name).Foot + Vector3.UnitY * radius, new(2 * radius), 0, Wide));
        foreach (var alley in city.Streets.Lanes.Where(static lane => lane.Limit < SlowestStreet && lane.Number == 0)
            .DistinctBy(static lane => lane.Road))
        {
            for (int i = 1; i < alley.Line.Length; i++)
            {
                var (from, way) = (alley.Line[i - 1], alley.Line[i] - alley.Line[i - 1]);
                float length = way.Level.Length() - 2 * ToJunction;
                if (length > ToJunction)
                    places.Add(Place("Alley", from + way / 2 + Vector3.UnitY * Height / 2,
                        new(Width, Height, length), Angles.Heading(way.Level), Narrow));
            }
        }
        return places;
    }

    static SceneObject Place(string name, Vector3 middle, Vector3 size, float heading, float distance)
        => new(name, middle, new(0, heading, 0), layer: Layers.Places)
        {
            new BoxCollider(size.X, size.Y, size.Z) { IsTrigger = true },
            new CameraEvent
            {
                Type = EventType.ConfigParam, StringParam0 = "Distance", ConfigParamValueType = Config.ConfigValue.Range, ConfigParamFloat = distance,
                SmoothFloatParams = true, SmoothTimeout = Glide, RestoreOnExit = true,
            },
        };
}
