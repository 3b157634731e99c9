/*
 * Makes the moving water and its sound for each fountain and waterfall piece that the map holds.
 * Build finds the pieces and hands each to Fountain or Waterfall, which return a scene object with
 * a sound loop and particles below it. Falling drops are pulled by the same Gravity from which the
 * waterfall's falling time is worked out, so the two have to change together.
 */
namespace RooftopRedline.Content;

/// <summary>What springs from fountains and falls from the lake. Basins and walls stand among the city's pieces.</summary>
static class RunningWater
{
    const float Gravity = 9.8f;
    const float Spring = 3.25f, Lip = 2.02f, Bowl = 1.92f;     // metres: a fountain's jet, its spouts, and how far out these are
    const int Spouts = 8;
    const float Wide = 6.6f;                                    // metres; the waterfall

    static readonly Colour water = new(0.86f, 0.96f, 1, 0.8f), foam = new(1, 1, 1, 0.75f);

    /// <summary>
    /// The query is lazy: objects are made while the result is walked, and walking it twice makes
    /// them twice. A waterfall's height is the top of its mesh times the piece's upright scale.
    /// </summary>
    public static IEnumerable<SceneObject> Build(CityMap map) => map.Places("fountain").Select(static thing => Fountain(thing.At))
        .Concat(map.Places("waterfall").Select(thing => Waterfall(thing, map.Pieces[thing.Piece].Bounds.High.Y * thing.Scale.Y)));

    static SceneObject Fountain(Vector3 foot)
    {
        var fountain = new SceneObject("Fountain", foot, layer: Layers.SimpleStaticObject)
        {
            new CityObject(),
            Loop("fountain_loop", range: 35),
            new SceneObject("Jet", new(0, Spring, 0), VehicleDamage.Upwards) { Jet(rate: 90, seconds: 0.98f, speed: (3, 3.6f), spread: 15) },
        };
        for (int i = 0; i < Spouts; i++)
        {
            // One angle serves both the spout's place and its turn, so each faces straight out
            // from the middle. With eight spouts they stand 45 degrees apart; number 2, at 90
            // degrees, lies 1.92 m along X.
            float facing = i * 360f / Spouts;
            fountain.Add(new SceneObject("Spout", Vector3.Transform(new(0, Lip, Bowl), Rotations.About(Vector3.UnitY, facing)), new(0, facing, 0))
            {
                Jet(rate: 36, seconds: 0.56f, speed: (1, 1.12f), spread: 1),
            });
        }
        return fountain;
    }

    static SoundSource Loop(string sound, float range) => new() { Path = "Sounds/" + sound, Loops = true, PlaysAtOnce = true, Range = range };

    /// <summary>Drops so close that they run together.</summary>
    static Particles Jet(float rate, float seconds, (float, float) speed, float spread) => new()
    {
        Rate = rate, Most = (int)(rate * seconds) + 2, Spot = Spot.Soft, LifeTime = (seconds, seconds), Speed = speed, Spread = spread,
        Size = (0.06f, 0.1f), Stretch = 0.05f, Pull = new(0, -Gravity, 0), First = water, Last = water,
    };

    /// <summary>White threads run down before the sheet, and spray stands over its foot.</summary>
    static SceneObject Waterfall(Placement thing, float height)
    {
        // Time to fall freely from the top, from height = Gravity * t² / 2: 4.9 m take 1 second.
        // Threads live 97 to 100 percent of it, so they end about at the foot.
        float seconds = MathF.Sqrt(2 * height / Gravity);
        return new("Waterfall", thing.At, new(0, thing.Yaw, 0), layer: Layers.SimpleStaticObject)
        {
            new CityObject(),
            Loop("waterfall_loop", range: 90),
            new SceneObject("Threads", new(0, height, 0.25f))
            {
                new Particles
                {
                    // Most follows from rate times longest life, with two to spare: a fall of 1
                    // second needs 152.
                    Rate = 150, Most = (int)(150 * seconds) + 2, Spot = Spot.Soft,
                    LifeTime = (seconds * 0.97f, seconds), Speed = (0.7f, 1.2f), Spread = 2,
                    Area = new(Wide, 0.1f, 0.1f), Size = (0.14f, 0.4f), Stretch = 0.2f, Pull = new(0, -Gravity, 0), First = foam, Last = foam,
                },
            },
            new SceneObject("Spray", new(0, 0.1f, 1.5f), VehicleDamage.Upwards)
            {
                new Particles
                {
                    // At most 26 * 1.8, or about 47, are alive at once, so 48 suffice; a higher
                    // rate or longer life needs a higher Most.
                    Rate = 26, Most = 48, Spot = Spot.Soft, LifeTime = (1, 1.8f), Speed = (0.5f, 1.7f), Spread = 30, Area = new(Wide, 1, 0.2f),
                    Size = (0.7f, 1.5f), Growth = 2, Pull = new(0, -0.6f, 0), First = foam.Fade(0.8f), Last = foam.Fade(0),
                },
            },
        };
    }
}
