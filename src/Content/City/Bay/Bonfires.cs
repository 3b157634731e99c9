/*
 * Builds a ring of stones, a pile of logs and a fire for each place on the beach. The fire is made
 * first, because the Bonfire component needs it to switch it by the night, and it is a child of
 * the same object. Logs and stones stay when it goes out.
 */
namespace RooftopRedline.Content;

/// <summary>Fires on the beach. Whoever walks into one burns himself.</summary>
static class Bonfires
{
    const int Logs = 6, Stones = 9;

    /// <summary>The beach keeps them free.</summary>
    internal static readonly Vector3[] Places = [new(-210, 1.3f, -260), new(-250, 1.5f, -210), new(-310, 1.4f, -60), new(-130, 1.4f, -290)];

    static readonly Colour bark = Colour.FromHex(0x6B4630), stone = Colour.FromHex(0xA9A299);

    /// <summary>
    /// Lazy: nothing is built until the result is walked through, which needs a current world, and
    /// walking through it twice builds everything twice.
    /// </summary>
    public static IEnumerable<SceneObject> Build() => Places.Select(static place => Build(place));

    static SceneObject Build(Vector3 place)
    {
        var graphics = World.Current.Graphics;
        var log = new MeshBuilder("Log", graphics.Materials) { Colour = bark }.Box(new(0.15f, 0.15f, 1.15f), new(0, 0, 0.45f)).Finish();
        var pebble = new MeshBuilder("Pebble", graphics.Materials) { Colour = stone }.Box(new(0.34f, 0.24f, 0.28f), edge: 0.08f).Finish();
        var fire = Fire();
        var built = new SceneObject("Bonfire", place, layer: Layers.SimpleStaticObject) { new CityObject(), new Bonfire { Fire = fire }, fire };
        for (int i = 0; i < Logs; i++)
        {
            // Tilts first, then turns; the other way round all logs would lean to one side. Odd
            // logs turn 14 degrees further: 0, 74, 120, 194 and so on. The long end reaches 1.025
            // from the pivot and sinks by about 0.59, so from 0.62 it stops just above the ground.
            var turn = Rotations.About(Vector3.UnitY, i * 360f / Logs + i % 2 * 14) * Rotations.About(Vector3.UnitX, 35);
            built.Add(new SceneObject("Log", angles: Rotations.ToAngles(turn), position: new Vector3(0, 0.62f, 0)) { new StillModel(log) });
        }
        for (int i = 0; i < Stones; i++)
        {
            // In radians for the ring, 40 degrees apart; the stone's own turn below is in degrees.
            float angle = i * MathF.Tau / Stones;
            built.Add(new SceneObject("Stone", new(MathF.Cos(angle) * 0.95f, 0.06f, MathF.Sin(angle) * 0.95f), new(0, i * 57, 0))
            {
                new StillModel(pebble),
            });
        }
        return built;
    }

    static SceneObject Fire()
    {
        var flames = Fires.Flames(rate: 45, size: 0.9f, area: new(0.7f, 0.7f, 0.1f));
        flames.PlaysAtOnce = true;
        var burning = new SceneObject("Flames", new(0, 0.05f, 0), VehicleDamage.Upwards, isOn: false)
        {
            flames,
            new UnscaledTimeParticle(),             // it goes on behind a menu
            new Glow { Colour = Colour.FromHex(0xFF9A3C), Strength = 1.5f, Reach = 12, Halo = 1.6f },
            new SoundSource { Path = "Sounds/fire_loop", Loops = true, PlaysAtOnce = true, Range = 35 },
            new SceneObject("Smoke", new(0, 0, 1)) { VehicleDamage.Fumes(10, 0.45f, 0.5f) },
        };
        var look = new BaseGameObjectsVFX { GameObjects = [burning], EffectDuration = 0 };
        // Bonfire switches this outer object, not the flames inside. The collider and both radii
        // are 0.8 and belong together; 6 per half second makes 12 a second.
        return new SceneObject("Fire", layer: Layers.BodySensor)
        {
            new SphereCollider(0.8f),
            new DamageOverTimeArea
            {
                AffectedLayers = Layers.Loose, VisualEffects = look, MinRadius = 0.8f, MaxRadius = 0.8f, TicPeriod = 0.5f, DamagePerTic = 6,
            },
            look,
            burning,
        };
    }
}
