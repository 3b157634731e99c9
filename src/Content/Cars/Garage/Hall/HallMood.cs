namespace RooftopRedline.Content;

/// <summary>
/// The light that the hall was painted for: lamps and corners are baked into it, and only this lies on top. Nobody sees the sky, just its mirror
/// image in the paint, whose bright band are the tubes over the turntable.
/// </summary>
sealed record HallMood(Vector3 FromAbove, Vector3 FromAside, Vector3 FromBelow, Vector3 Sun, float Night, params Vector4[] Bands)
{
    public static readonly HallMood ByDay = new(new(0.85f, 0.80f, 0.74f),
        new(0.56f, 0.52f, 0.50f), new(0.27f, 0.23f, 0.20f), new(2.50f, 1.55f, 0.80f), 0.3f,
        new(0.22f, 0.15f, 0.11f, 0), new(0.16f, 0.13f, 0.12f, 0.30f),
        new(0.2f, 0.18f, 0.16f, 0.56f), new(6, 6, 5.8f, 0.66f), new(0.5f, 0.5f, 0.5f, 0.76f));

    public static readonly HallMood ByNight = new(new(0.52f, 0.52f, 0.60f), new(0.34f, 0.32f, 0.42f), new(0.16f, 0.13f, 0.18f), Vector3.Zero, 0.6f,
        new(0.16f, 0.07f, 0.14f, 0), new(0.10f, 0.08f, 0.14f, 0.30f),
        new(0.12f, 0.12f, 0.18f, 0.56f), new(5, 5, 5.4f, 0.66f), new(0.4f, 0.4f, 0.5f, 0.76f));

    static readonly Vector3 toSun = Vector3.Transform(new Vector3(0.90f, 0.36f, -0.22f).Normalized, Rotations.About(Vector3.UnitY, Hall.Turn));

    public void Light(Sky sky, bool hasGloss, float share)
    {
        (sky.ToSun, sky.Haze, sky.Night) = (toSun, default, Night);
        (sky.FromAbove, sky.FromAside, sky.FromBelow, sky.Sun) = (FromAbove * share, FromAside * share, FromBelow * share, Sun * share);
        Bands.CopyTo(sky.Bands, 0);
        // Without gloss every surface takes a little of the sky, and the tubes would make all of it white.
        if (!hasGloss) sky.Bands[3] = new(0.5f, 0.5f, 0.5f, Bands[3].W);
    }
}
