using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A button with an advert behind it; the ring around it is full while there is one.</summary>
public sealed class RewardedAdTimer : Component
{
    public required Picture sprite;             // the ring
    public required Element button;

    static readonly PerWorld<float> ready = new();
    static readonly PerWorld<double> started = new();
    static readonly PerWorld<int> count = new();

    /// <summary>From 1 on there is something to watch.</summary>
    public static float value { get => ready.Value; set => ready.Value = value; }
    public static double startedTime { get => started.Value; set => started.Value = value; }
    public static int opened { get => count.Value; set => count.Value = value; }

    protected override void Started()
    {
        if (++opened > 1) return;
        (value, startedTime) = (1, Clock.RealTime);
        Show();
    }

    protected override void Frame()
    {
        if (value >= 1) Show();
    }

    void Show() => (sprite.Filled, button.IsUsable) = (1, true);
}
