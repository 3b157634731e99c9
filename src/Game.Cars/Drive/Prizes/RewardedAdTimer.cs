using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A button with an advert behind it. Whoever has watched one waits until the ring beside it is full again.</summary>
public sealed class RewardedAdTimer : Component
{
    public required Picture sprite;             // the ring
    public required Element button;

    const float Refill = 100;                   // seconds

    static readonly PerWorld<float> ready = new();
    static readonly PerWorld<double> started = new();
    static readonly PerWorld<int> count = new();

    /// <summary>From 1 on there is something to watch.</summary>
    public static float value { get => ready.Value; set => ready.Value = value; }
    public static double startedTime { get => started.Value; set => started.Value = value; }
    public static int opened { get => count.Value; set => count.Value = value; }

    protected override void Started()
    {
        if (++opened == 1) (value, startedTime) = (1, Clock.RealTime);
        Show();
    }

    protected override void Frame()
    {
        if (value < 1) value = (float)(Clock.RealTime - startedTime) / Refill;
        Show();
    }

    /// <summary>One has just been watched.</summary>
    public static void BeginAnew() => (value, startedTime) = (0, World.Current.Clock.RealTime);

    void Show() => (sprite.Filled, button.IsUsable) = (value, value >= 1);
}
