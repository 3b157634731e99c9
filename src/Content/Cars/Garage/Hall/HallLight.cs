namespace RooftopRedline.Content;

/// <summary>Shows the hall by day or by night.</summary>
sealed class HallLight(SceneObject day, SceneObject night) : Component
{
    const float TubesByDay = 1.5f, TubesByNight = 0.99f;        // from 1 on they would throw light a second time, by night

    HallSky hour = null!;
    bool hadGloss;
    float light = 1;

    const float Dim = 0.3f, DimTime = 0.25f;                    // seconds until most of it is done

    protected override void Created()
    {
        hour = Object.Get<HallSky>();
        Object.Add(day);
        Object.Add(night);
        hour.Changed += _ => Light();
        var tubes = World.Graphics.Materials["strip"];
        (tubes.GlowByDay, tubes.GlowByNight) = (TubesByDay, TubesByNight);
        Light();
    }

    void Light()
    {
        (day.IsOn, night.IsOn) = (!hour.IsNight, hour.IsNight);
        hadGloss = World.Graphics.Quality.Gloss;
        day.Child("mirror")!.IsOn = night.Child("mirror")!.IsOn = hadGloss;       // the hall head down, which nobody sees through an opaque floor
        (hour.IsNight ? HallMood.ByNight : HallMood.ByDay).Light(World.Graphics.Sky, hadGloss, light);
        World.Graphics.Fog = default;
    }

    protected override void Frame()
    {
        float goal = hour.IsDim ? Dim : 1;
        if (World.Graphics.Quality.Gloss == hadGloss && MathF.Abs(goal - light) < 0.002f) return;
        light += (goal - light) * (1 - MathF.Exp(-Clock.RealFrameTime / DimTime));
        Light();
    }
}
