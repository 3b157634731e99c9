/*
 * Finds the masts among the city's placed pieces and pairs each with the road whose lanes end
 * beside it, heading the mast's way. Build then yields one signal per matched mast, and Light
 * assembles it from lamps and stop boxes. Roads at one junction are told apart by comparing their
 * direction with that of the first mast found there. Build is an iterator, so nothing happens
 * until its result is enumerated.
 */
namespace RooftopRedline.Content;

/// <summary>Gives the masts at the crossings their light, and each red one a box that stops cars.</summary>
static class TrafficLights
{
    /// <summary>
    /// Red and Green are equal so that one road's red can span the green of the road that crosses
    /// it.
    /// </summary>
    const float Red = 14, Yellow = 3, Green = 14;       // seconds
    const float NearestMast = 12;                       // metres from the end of a lane
    const float BeforeLine = 2;
    const float LampSize = 0.42f;

    // Seen from the mast's foot, as the model has them.
    static readonly Vector3[] heads = [new(4, 4.75f, 0.36f), new(0, 2.5f, 0.36f)];
    /// <summary>
    /// Heights above a head: for the one at 4.75 red sits at 5.65, yellow at 5.31 and green at
    /// 4.97. Light picks lamps by index, so the order must stay red, yellow, green.
    /// </summary>
    static readonly (TrafficLightColor Colour, float Height, uint Light)[] lamps =
        [(TrafficLightColor.Red, 0.9f, 0xFF3A24), (TrafficLightColor.Yellow, 0.56f, 0xFFB61E), (TrafficLightColor.Green, 0.22f, 0x3CFF8A)];

    public static IEnumerable<SceneObject> Build(CityMap city)
    {
        // One group for each road and junction, so that all lanes of an approach share a signal.
        var arriving = city.Streets.Lanes.Where(lane => city.Streets.Junctions[lane.To].Control == Control.Lights)
            .ToLookup(static lane => (lane.Road, lane.To));
        var first = new Dictionary<int, Vector3>();         // the way of one road into each junction
        foreach (var cell in city.Cells)
        {
            foreach (var mast in cell.Placements)
            {
                if (city.Pieces[mast.Piece].Name != "traffic_light" || mast.Detail == Detail.Light) continue;
                // The mast's own -Z, turned into the world without its position, is the direction
                // of the cars it serves.
                var way = Vector3.TransformNormal(-Vector3.UnitZ, mast.Matrix).Normalized;
                // Above 0.8 means within about 37 degrees. MinBy gives null when no road fits,
                // which the next line catches.
                var road = arriving.Where(lanes => Vector3.Dot(WayOf(lanes.First()), way) > 0.8f).MinBy(lanes => Distance(lanes, mast.At));
                if (road == null || Distance(road, mast.At) > NearestMast) continue;
                // TryAdd keeps the earlier direction, and must run before the lookup below. The
                // same or opposite way gives about 1 and starts on red; a right angle gives 0 and
                // does not.
                first.TryAdd(road.Key.To, way);
                // Roads that cross take turns.
                yield return Light(mast.Matrix, way, road, isFirst: MathF.Abs(Vector3.Dot(way, first[road.Key.To])) > 0.7f);
            }
        }

        // Taken from the last stretch, since a lane may bend on its way; a line needs two points
        // at least.
        static Vector3 WayOf(Lane lane) => (lane.Line[^1] - lane.Line[^2]).Level.Normalized;
        static float Distance(IEnumerable<Lane> lanes, Vector3 place) => lanes.Min(lane => Vector3.Distance(lane.Line[^1], place));
    }

    static SceneObject Light(Matrix4x4 mast, Vector3 way, IEnumerable<Lane> lanes, bool isFirst)
    {
        var heading = Rotations.Looking(-way)!.Value;
        // Made into lists at once: a lazy query would create other lamps each time it is read, and
        // the glow and the signal must hold the same ones.
        var shown = lamps.Select(lamp => heads.Select(head => Lamp(head with { Y = head.Y + lamp.Height }, lamp.Light)).ToList()).ToArray();
        var glow = new SceneObject("Lamps") { new PropLight(mast.Translation) };
        // Comes before the stops join the red list, or they would end up under the glow as well.
        foreach (var lamp in shown.SelectMany(static lamps => lamps)) glow.Add(lamp);
        var stops = lanes.Select(lane => Stop(lane.Line[^1] - mast.Translation, way, heading)).ToArray();
        shown[0].AddRange(stops);
        var signal = new TrafficLight
        {
            RedFirst = isFirst,
            LightAndObjects =
            [
                new() { TrafficLight = TrafficLightColor.Red, ActiveTime = Red, Objects = shown[0] },
                new() { TrafficLight = TrafficLightColor.Yellow, ActiveTime = Yellow, Objects = shown[1] },
                new() { TrafficLight = TrafficLightColor.Green, ActiveTime = Green, Objects = shown[2] },
            ],
        };
        // Sits on a yellow lamp because it must be enabled and disabled together with that colour.
        shown[1][0].Add(new StopsAtYellow(signal, stops));
        var light = new SceneObject("Traffic light", mast.Translation) { signal, glow };
        light.Transform.Rotation = heading;
        foreach (var stop in stops) light.Add(stop);
        return light;
    }

    static SceneObject Lamp(Vector3 place, uint light) => new("Lamp", place, isOn: false)
    {
        new WorldSprite { Size = new(LampSize), Colour = Colour.FromHex(light), Shines = true },
    };

    /// <summary>Before the line, so that those who wait leave room for whoever turns into their street.</summary>
    static SceneObject Stop(Vector3 line, Vector3 way, Quaternion heading)
        => new("Stop", Vector3.Transform(line - way * BeforeLine, Quaternion.Conjugate(heading)), layer: Layers.TrafficPseudoObstacles, isOn: false)
        {
            // or whoever brakes late would drive on
            new BoxCollider(1.6f, 2, 1 + BeforeLine) { IsTrigger = true, Centre = new(0, 1, -BeforeLine / 2) },
        };
}
