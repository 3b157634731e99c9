namespace RooftopRedline.Content;

/// <summary>Shows the hall by day or by night, with shadows that are as fine as a room needs them.</summary>
sealed class HallLight(SceneObject day, SceneObject night) : Component
{
    const float TubesByDay = 1.5f, TubesByNight = 0.99f;        // from 1 on they would throw light a second time, by night
    const float ShadowReach = 30, NearReach = 12;               // metres
    const float Dim = 0.3f, DimTime = 0.25f;                    // seconds until most of it is done

    HallSky hour = null!;
    Quality chosen = null!, indoors = null!;
    float light = 1;

    protected override void Created()
    {
        hour = Object.Get<HallSky>();
        Object.Add(day);
        Object.Add(night);
        hour.Changed += _ => Light();
        var tubes = World.Graphics.Materials["strip"];
        (tubes.GlowByDay, tubes.GlowByNight) = (TubesByDay, TubesByNight);
        GoIndoors();
    }

    protected override void Frame()
    {
        if (!ReferenceEquals(World.Graphics.Quality, indoors)) GoIndoors();         // somebody has chosen another one
        float goal = hour.IsDim ? Dim : 1;
        if (MathF.Abs(goal - light) < 0.002f) return;
        light += (goal - light) * (1 - MathF.Exp(-Clock.RealFrameTime / DimTime));
        Light();
    }

    protected override void Destroyed()
    {
        if (ReferenceEquals(World.Graphics.Quality, indoors)) World.Graphics.Quality = chosen;
    }

    void GoIndoors()
    {
        chosen = World.Graphics.Quality;
        World.Graphics.Quality = indoors = chosen with { ShadowReach = ShadowReach, NearReach = NearReach };
        Light();
    }

    void Light()
    {
        (day.IsOn, night.IsOn) = (!hour.IsNight, hour.IsNight);
        // The hall head down, which nobody sees through an opaque floor.
        day.Child("mirror")!.IsOn = night.Child("mirror")!.IsOn = chosen.Gloss;
        (hour.IsNight ? HallMood.ByNight : HallMood.ByDay).Light(World.Graphics.Sky, chosen.Gloss, light);
        World.Graphics.Fog = default;
    }
}
