/*
 * Build makes one radio mesh and yields an object for each entry of Places, standing there turned
 * by W and looping a song; as an iterator it does nothing until it is enumerated, and makes the
 * mesh anew each time.
 */
namespace RooftopRedline.Content;

/// <summary>Radios on squares and on the promenade. Where one plays somebody dances.</summary>
static class StreetDances
{
    const float Range = 32, Volume = 0.8f;             // metres; of the music

    /// <summary>
    /// The song at an index plays at the place of the same index, so a fourth place without a
    /// fourth song would throw in Build.
    /// </summary>
    static readonly string[] songs = ["corner_two_sugars", "ola_muelle_siete", "corner_roof_laundry"];

    static readonly Colour red = Colour.FromHex(0xD9483B), dark = Colour.FromHex(0x2E3138), silver = Colour.FromHex(0xC9CCD1);

    /// <summary>Where they stand; W is the way that they look, in degrees.</summary>
    public static readonly Vector4[] Places = [new(-222, 2.47f, -212, 135), new(-130, 2.58f, -96, 90), new(-264, 29.15f, 219, 45)];

    public static IEnumerable<SceneObject> Build()
    {
        var look = new MeshBuilder("Radio", World.Current.Graphics.Materials) { Colour = red }
            .Box(new(0.72f, 0.36f, 0.2f), new(0, 0.2f, 0), edge: 0.04f);
        look.Colour = dark;
        // 0.1 is half the body's depth, so half of each plate's 0.04 stands out in front of it.
        foreach (int side in (int[])[-1, 1]) look.Box(new(0.24f, 0.24f, 0.04f), new(side * 0.2f, 0.19f, 0.1f), edge: 0.02f);
        look.Colour = silver;
        look.Box(new(0.5f, 0.04f, 0.05f), new(0, 0.45f, 0)).Box(new(0.02f, 0.5f, 0.02f), new(0.3f, 0.6f, -0.06f));
        var radio = look.Finish();
        foreach (var (number, place) in Places.Index())
            yield return new SceneObject("Radio", place.AsVector3(), new(0, place.W, 0), layer: Layers.SmallDynamic)
            {
                new CityObject(), new StillModel(radio),
                new SoundSource { Path = "Music/" + songs[number], Loops = true, PlaysAtOnce = true, Range = Range, Volume = Volume },
            };
    }
}
