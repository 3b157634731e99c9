namespace RooftopRedline.Content;

/// <summary>A small cloud that has got out of its tank. It stands over its hatch and rains, and for as long the whole sky is a little greyer.</summary>
sealed class FreedWeather : Component
{
    const float Height = 15, Wide = 17, Gravity = 9.8f;         // metres
    const float Comes = 6, Goes = 25;                           // seconds
    const float Greyer = 0.65f, Dimmer = 0.6f, Thicker = 1.5f;  // at its greyest

    static readonly Colour cloud = Colour.FromHex(0xC3CBD6), drop = new(0.86f, 0.95f, 1, 0.8f);
    static readonly float falls = MathF.Sqrt(2 * Height / Gravity);         // seconds

    readonly Particles puffs = new()
    {
        Rate = 5, Most = 50, Spot = Spot.Puff, LifeTime = (6, 9), Speed = (0.1f, 0.5f), Spread = 90, Area = new(Wide, 1.6f, Wide),
        Size = (4, 6.5f), Growth = 1.2f, Vanishing = 0.4f, First = cloud, Last = cloud, PlaysAtOnce = false,
    };
    readonly Particles rain = new()
    {
        Rate = 260, Most = (int)(260 * falls) + 2, Spot = Spot.Soft, LifeTime = (falls, falls), Speed = (0, 0.3f), Area = new(Wide, 0.5f, Wide),
        Size = (0.035f, 0.06f), Stretch = 0.05f, Pull = new(0, -Gravity, 0), First = drop, Last = drop, PlaysAtOnce = false,
    };
    double began = double.NegativeInfinity, until = double.NegativeInfinity;

    protected override void Created()
    {
        Object.Add(new SceneObject("Cloud", new(0, Height, 0)) { puffs });
        Object.Add(new SceneObject("Rain", new(0, Height - 0.5f, 0)) { rain });
    }

    public void Begin(float seconds)
    {
        (began, until) = (Clock.GameTime, Clock.GameTime + seconds);
        puffs.Play();
        puffs.Advance(Comes);           // it didn't wait for him
        rain.Play();
        rain.Advance(falls);
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, SoundKit.Any("umbrella_rain"));
    }

    /// <summary>After the hour has painted the sky.</summary>
    protected override void Late()
    {
        double now = Clock.GameTime;
        if (now > until + Goes) return;
        if (now > until && rain.IsEmitting)
        {
            rain.Stop();
            puffs.Stop();
        }
        if (!MissionServices.Manager.MissionInactive()) return;             // halls have a light of their own
        Cover(World.Graphics.Sky, (float)Math.Clamp(Math.Min((now - began) / Comes, 1 - (now - until) / Goes), 0, 1));
    }

    static void Cover(Sky sky, float share)
    {
        sky.Sun *= 1 - Dimmer * share;
        sky.Haze.W *= 1 + Thicker * share;
        foreach (ref var band in sky.Bands.AsSpan())
        {
            float light = (band.X + band.Y + band.Z) / 3;
            band = Vector4.Lerp(band, new(light, light, light * 1.06f, band.W), Greyer * share);
        }
    }
}
