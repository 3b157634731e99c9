/*
 * Moves a single looping source to the lamp nearest to the camera, instead of giving each lamp its
 * own. The lamps are sorted once into squares on the ground; every LookEvery seconds Look asks
 * Move for the nearest and starts or stops the hum.
 */
namespace RooftopRedline.Content;

/// <summary>Lamps hum by night. One hears the nearest.</summary>
/// <param name="lamps">Where they stand.</param>
sealed class LampHum(IEnumerable<Vector3> lamps) : Component
{
    /// <summary>
    /// Must not be less than Range, or a lamp within earshot could lie beyond the neighbouring
    /// squares that Move searches.
    /// </summary>
    const float Square = 20;                            // metres; whoever looks round sees its neighbours, too
    const float Height = 4, Range = 13;                 // metres
    const float LookEvery = 0.4f;                       // seconds

    static readonly string[] pieces = ["street_lamp", "street_lamp_double", "globe_lamp"];

    readonly Dictionary<(int, int), Vector3[]> squares = lamps.GroupBy(SquareOf).ToDictionary(static square => square.Key, static square => square.ToArray());
    readonly SoundSource hum = new() { Path = "Sounds/lamp_hum_loop", Loops = true, Range = Range };
    Daylight? light;

    public static SceneObject InTheCity(CityMap map) => new("Lamps")
    {
        new LampHum(map.Cells.SelectMany(static cell => cell.Placements).Where(thing => pieces.Contains(map.Pieces[thing.Piece].Name)).Select(static thing => thing.At)),
    };

    protected override void Created() => Object.Add(new SceneObject("Hum") { hum });

    protected override void Started()
    {
        light = World.Find<Daylight>();
        Every(LookEvery, Look);
    }

    void Look()
    {
        // Move runs only by night and with a camera, and it shifts the source as it answers.
        bool isHeard = light is { IsNight: true } && World.Graphics.MainCamera is { } ears && Move(ears.Transform.Position);
        // Play is called only on a change, so a hum that goes on isn't started again at each look.
        if (isHeard == hum.IsPlaying) return;
        if (isHeard) hum.Play();
        else hum.Stop();
    }

    /// <summary>False where there is none.</summary>
    bool Move(Vector3 ears)
    {
        var (x, z) = SquareOf(ears);
        // Starting at Range leaves out lamps 13 metres away or more.
        float nearest = Range;
        // Counts through the 3 by 3 squares around the ears: i = 5 gives one to the right in x and
        // the same z. A square without lamps yields null, which becomes an empty span.
        for (int i = 0; i < 9; i++)
            foreach (var foot in squares.GetValueOrDefault((x + i % 3 - 1, z + i / 3 - 1)).AsSpan())
            {
                var lamp = foot + Vector3.UnitY * Height;
                float away = Vector3.Distance(lamp, ears);
                if (away >= nearest) continue;
                (nearest, hum.Transform.Position) = (away, lamp);
            }
        return nearest < Range;
    }

    /// <summary>
    /// Floor, not a bare cast: x = -5 gives -1, where a cast would give 0 and make the squares at
    /// zero twice as wide.
    /// </summary>
    static (int, int) SquareOf(Vector3 place) => ((int)MathF.Floor(place.X / Square), (int)MathF.Floor(place.Z / Square));
}
