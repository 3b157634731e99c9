using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The clock of a run, the lights that are still to come, and the stars that are still to be had.</summary>
sealed class RunBar : Element
{
    const float Broad = 640;

    public readonly Text Time = new("", TextStyle.Heading), Stars = new("", TextStyle.Heading);
    readonly Text limit = new("", TextStyle.Strong);
    public readonly Bar Way = new(Palette.Red);

    /// <summary>Shown while a run goes on.</summary>
    public readonly Row Sheet;

    public RunBar() : base("Run")
    {
        IsTouchable = false;
        Add(Sheet = new Row(22)
        {
            new Icon("timer", 34), Time.Wide(130), limit, Way.High(12).Growing(), new Row(8) { new Icon("star", 34, Palette.Amber), Stars },
        }.On(Skin.Glass).Padded(28, 0).High(76).Wide(Broad).Top(0).Hidden());
    }

    protected override void Frame()
    {
        Sheet.IsShown = RoofRun.Goal != null;
        if (!Sheet.IsShown) return;
        var run = RoofRun.Instance!;
        int seconds = (int)run.Plan.LimitAt(run.Seconds);
        limit.Write($"of {seconds / 60}:{seconds % 60:00}");
    }
}
