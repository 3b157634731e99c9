/*
 * Watches the quest timer each frame, shows the last ten seconds as a figure with a shrinking bar,
 * and sounds the last fifteen.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The end of a quest's time, large and to be heard.</summary>
sealed class LastSeconds : Column
{
    public const int Large = 10;                        // seconds that are left, here and below

    const int Hurry = 15, Last = 5;

    static readonly TextStyle figures = new(112, Weight.Bold, 1, -0.04f);
    static readonly Colour bad = Colour.FromHex(0xFF8F86);

    readonly Text seconds = new("", figures, bad) { Side = 0.5f };
    readonly Bar rest = new(Palette.Red);
    readonly UIHiderComponent hider;
    int shown;

    public LastSeconds() : base(6)
    {
        Add(seconds, rest.High(10));
        this.On(Skin.Glass).Padded(new Sides(44, 14, 44, 22)).Wide(300);
        Add(hider = new() { m_CanvasGroup = this });
        hider.SetVisible(false);
    }

    protected override void Frame()
    {
        var timer = QwestTimerManager.Instance;
        // Rounded up, so 9.2 seconds read as 10 and 0 appears only when the time is out. Without a
        // countdown the huge value hides the card and keeps it silent.
        int left = timer.countdown ? (int)MathF.Ceiling(timer.currentTimerValue) : int.MaxValue;
        hider.SetVisible(left <= Large);
        rest.Share = timer.currentTimerValue / Large;
        if (left == shown) return;
        // Sounds only on the step from 16 to 15, so a timer that starts at 12 doesn't play it.
        if (left == Hurry && shown == Hurry + 1) Play("quest_hurry");
        // 15 to 6 alternate between tock on odd and tick on even seconds, 5 to 1 use the last
        // sound, and 0 is silent.
        if (left is > 0 and <= Hurry) Play(left <= Last ? "clock_last" : left % 2 == 0 ? "clock_tick" : "clock_tock");
        shown = left;
        if (left > Large) return;
        seconds.Write($"0:{left:00}");
        this.Play(Motion.Scale, 1.08f, 1, 0.25f);
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound));
}
