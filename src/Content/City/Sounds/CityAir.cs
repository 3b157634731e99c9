namespace RooftopRedline.Content;

/// <summary>
/// What is heard everywhere: the city far off, by day and by night, the wind above the roofs, and the water over one's head. It never falls
/// silent, only steps back while the game waits.
/// </summary>
sealed class CityAir(string byDay = "city_day", string byNight = "city_night") : Component
{
    const float WindFrom = 10, FullWind = 60;           // metres above the street
    const float Dawn = 5.5f, Dusk = 21.5f, Twilight = 1.5f;         // hours
    const float Behind = 0.7f;                          // -3 dB: also at night something is left

    readonly SoundSource day = Loop(byDay), night = Loop(byNight), wind = Loop("roof_wind"), water = Loop("underwater");
    Daylight? light;
    UnderwaterEffect? sea;
    float height;

    static SoundSource Loop(string name)
        => new() { Path = "Sounds/" + name, Loops = true, PlaysAtOnce = true, IsFlat = true, Volume = 0, Group = SoundGroup.Direct };

    protected override void Created()
    {
        foreach (var source in (SoundSource[])[day, night, wind, water]) Object.Add(source);
    }

    protected override void Started()
    {
        (light, sea) = (World.Find<Daylight>(), World.Find<UnderwaterEffect>());
        Every(0.5f, Look);
    }

    /// <summary>On a roof there is wind, at the foot of a hill there is none.</summary>
    void Look()
    {
        if (World.Graphics.MainCamera is not { } ears) return;
        var place = ears.Transform.Position;
        height = World.Physics.Queries.Ray(place, -Vector3.UnitY, FullWind, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false)
            ? place.Y - ground.Point.Y : FullWind;
    }

    protected override void Frame()
    {
        float hour = light?.Hour ?? 12, sun = Math.Clamp(MathF.Min(hour - Dawn, Dusk - hour) / Twilight, 0, 1);
        float level = SoundManager.instance.GetSoundValue() * (Clock.Scale == 0 ? Behind : 1);
        bool isUnder = sea is { IsUnder: true };
        float above = isUnder ? 0 : level;
        (day.Volume, night.Volume) = (above * MathF.Sqrt(sun), above * MathF.Sqrt(1 - sun));
        wind.Volume = above * Math.Clamp((height - WindFrom) / (FullWind - WindFrom), 0, 1);
        water.Volume = isUnder ? level : 0;
    }
}
