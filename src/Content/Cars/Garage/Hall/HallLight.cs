namespace RooftopRedline.Content;

/// <summary>Shows the hall by day or by night.</summary>
sealed class HallLight(SceneObject day, SceneObject night) : Component
{
    const float TubesByDay = 1.5f, TubesByNight = 0.99f;        // from 1 on they would throw light a second time, by night

    HallSky hour = null!;
    bool hadGloss;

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
        (hour.IsNight ? HallMood.ByNight : HallMood.ByDay).Light(World.Graphics.Sky, hadGloss);
        World.Graphics.Fog = default;
    }

    protected override void Frame()
    {
        if (World.Graphics.Quality.Gloss != hadGloss) Light();
    }
}
