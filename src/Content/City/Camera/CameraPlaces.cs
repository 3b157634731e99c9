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
        foreach (var lane in city.Streets.Lanes.Where(static lane => lane.Limit < SlowestStreet && lane.Number == 0)
            .DistinctBy(static lane => lane.Road))
            places.Add(Alley(lane.Line));
        return places;
    }

    /// <summary>One place with a volume for each straight piece, which reaches a little into the next one.</summary>
    static SceneObject Alley(Vector3[] line)
    {
        const float straight = 4, seam = 1;                 // degrees, metres
        var alley = new SceneObject("Alley", layer: Layers.Places) { Stands(Narrow) };
        for (int from = 0, to = 1; to < line.Length; to++)
        {
            var way = line[to] - line[from];
            bool goesOn = to + 1 < line.Length && MathF.Abs(Angles.Between(Angles.Heading(way), Angles.Heading(line[to + 1] - line[to]))) < straight;
            if (goesOn) continue;
            float start = from == 0 ? ToJunction : -seam, end = to == line.Length - 1 ? ToJunction : -seam, length = way.Level.Length();
            if (length > start + end)
                alley.Add(new SceneObject("Straight", line[from] + way * ((length + start - end) / 2 / length) + Vector3.UnitY * Height / 2,
                    new(0, Angles.Heading(way), 0), layer: Layers.Places)
                {
                    new BoxCollider(Width, Height + MathF.Abs(way.Y), length - start - end) { IsTrigger = true }, new CameraEventVolume(),
                });
            from = to;
        }
        return alley;
    }

    static SceneObject Place(string name, Vector3 middle, Vector3 size, float heading, float distance)
        => new(name, middle, new(0, heading, 0), layer: Layers.Places)
        {
            new BoxCollider(size.X, size.Y, size.Z) { IsTrigger = true }, Stands(distance),
        };

    static CameraEvent Stands(float distance) => new()
    {
        Type = EventType.ConfigParam, StringParam0 = "Distance", ConfigParamValueType = Config.ConfigValue.Range, ConfigParamFloat = distance,
        SmoothFloatParams = true, SmoothTimeout = Glide, RestoreOnExit = true,
    };
}
