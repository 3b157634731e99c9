using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How far ahead of the clock one was at the last gate: at this pace it would be enough, or not.</summary>
sealed class GateDifference(MenuController menu) : Text("", TextStyle.Strong)
{
    int shown = -1;

    protected override void Enabled()
    {
        Value = "";
        shown = 0;
    }

    protected override void Frame()
    {
        int passed = menu.Gates.Passed;
        if (passed == shown || !menu.Run.IsEventRunning) return;
        shown = passed;
        if (passed == 0) return;
        float difference = menu.Run.BehindPace;
        Write($"{MathF.Abs(difference):0.0} s {(difference <= 0 ? "early" : "late")}");
        Ink = difference <= 0 ? Palette.Green : Palette.Alarm;
        this.Play(Motion.Scale, 1.2f, 1, 0.3f, Ease.OutBack);
    }
}
