/*
 * Builds the particle effects for gunfire: a flash for guns, one for lasers in a given colour, and
 * the streak of a shot. Gun and Laser choose parts from Ball, Star and Tongue and hand them to
 * Flash, which gathers them with a short light under one object. Nothing plays by itself, since
 * each part has PlaysAtOnce off and the light starts switched off.
 */
using Game.Particles;

namespace RooftopRedline.Content;

/// <summary>What one sees when somebody fires. By day the flash covers what lies behind it, or bright walls would swallow it.</summary>
static class MuzzleFlashes
{
    /// <summary>
    /// Shared by the light and the flash particles, so that they go out together; only the smoke of
    /// Gun outlives it, by up to ten times.
    /// </summary>
    const float Lasts = 0.06f;                  // seconds

    static readonly Colour white = Colour.FromHex(0xFFF6D8), yellow = Colour.FromHex(0xFFD35A),
        orange = Colour.FromHex(0xFF8A26), smoke = Colour.FromHex(0xCFCBC2);

    public static GunSFX Gun() => Flash("Gun", yellow,
        Ball(0.34f, orange), Star(0.55f, yellow), Tongue(orange, white),
        new()
        {
            PlaysAtOnce = false, Burst = 1, Spot = Spot.Smoke, LifeTime = (0.3f, 0.6f), Speed = (0.6f, 1.4f), Drag = 3,
            Size = (0.08f, 0.14f), Growth = 3.5f, Pull = new(0.2f, 0.5f, 0), First = smoke.Fade(0.35f), Last = smoke.Fade(0),
        });

    public static GunSFX Laser(Colour colour) => Flash("Laser", colour, Ball(0.3f, colour), Star(0.5f, colour));

    /// <summary>A glowing body with a white heart.</summary>
    public static SceneObject Streak()
        => new("Streak") { new TraceSFX(), Part(Line(0.03f, orange, shines: false)), Part(Line(0.015f, white, shines: true)) };

    /// <summary>
    /// Returns the component and not the object around it; callers reach that through its Object
    /// and have to put it into the scene themselves.
    /// </summary>
    static GunSFX Flash(string name, Colour light, params Particles[] parts)
    {
        // It starts dark, and once switched on, its own delay switches it off again after 0.06 s.
        var glow = new SceneObject("Light", isOn: false)
        {
            new DelayedDisableObject { Delay = Lasts }, new Glow { Colour = light, Strength = 0.7f, Reach = 5, Halo = 0 },
        };
        var flash = new GunSFX { Light = glow };
        var made = new SceneObject(name) { flash, glow };
        foreach (var part in parts) made.Add(Part(part));
        return flash;
    }

    static SceneObject Part(Particles particles) => new("Part") { particles };

    /// <summary>
    /// Size 0.34 gives balls between 0.34 and 0.442 across.
    /// </summary>
    static Particles Ball(float size, Colour colour) => new()
    {
        PlaysAtOnce = false, Burst = 1, Spot = Spot.Soft, IsLit = false, LifeTime = (Lasts, Lasts), Speed = (0, 0),
        Size = (size, size * 1.3f), First = colour, Last = colour.Fade(0.3f),
    };

    static Particles Star(float size, Colour colour) => new()
    {
        PlaysAtOnce = false, Burst = 1, Spot = Spot.Star, Shines = true, LifeTime = (Lasts * 0.7f, Lasts), Speed = (0, 0),
        Size = (size, size * 1.5f), Spin = 200, First = white, Last = colour.Fade(0.2f), SortingOrder = 1,
    };

    /// <summary>
    /// At 6 to 12 a second for 0.03 to 0.06 s, a spark gets between 0.18 and 0.72 from the muzzle.
    /// </summary>
    static Particles Tongue(Colour colour, Colour heart) => new()
    {
        PlaysAtOnce = false, Burst = 3, Spot = Spot.Spark, IsLit = false, LifeTime = (Lasts * 0.5f, Lasts), Speed = (6, 12), Spread = 12,
        Size = (0.07f, 0.12f), Stretch = 0.035f, First = heart, Last = colour, SortingOrder = 1,
    };

    static Particles Line(float width, Colour colour, bool shines) => new()
    {
        PlaysAtOnce = false, Spot = Spot.Spark, Shines = shines, IsLit = false, Spread = 0,
        Size = (width, width), Stretch = 0.008f, First = colour, Last = colour.Fade(0.5f),
    };
}
