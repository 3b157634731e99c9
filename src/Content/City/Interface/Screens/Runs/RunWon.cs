using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

sealed class RunWon : RunOver
{
    readonly Button next;

    public RunWon(Action stay) : this(stay, new StarRow(150, 20)) { }

    RunWon(Action stay, StarRow stars) : base("Run won", Palette.Teal, stars.Centre(), "mission_won", stay)
    {
        next = Main("Next run", further: 1);
        var again = Hot("AGAIN", Key.R, static () => Begin(MApplication.CurrentLevel));
        Others.Add(again.Growing());
        Body.Add(next, new Space(8), Others);
        Add(new WinnerStarsController { Stars = stars.Won });
    }

    protected override void Enabled()
    {
        base.Enabled();
        var (run, level) = (RoofRun.Instance!, MApplication.CurrentLevel);
        next.IsShown = level < RoofRuns.All.Length;
        Title.Value = run.Plan.Name;
        bool isBest = run.Plan.StarsFor(run.Seconds) == StarRow.Most;
        Said.Value = isBest ? $"{run.Seconds:0.0} seconds. Nobody will believe it."
            : $"{run.Seconds:0.0} seconds. With {run.Plan.TimeForMore(run.Seconds):0} it would have been a star more.";
    }
}
