/*
 * Builds the poster of a won run once, then fills in name, time and praise from the current run
 * whenever it is enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

sealed class RunWon : RunOver
{
    static readonly TextStyle clock = new(150, Weight.Bold, 1, -0.04f);
    static readonly string[] praises = ["Nobody will believe it.", "Amparo has looked at her watch. Twice.", "The laundry is still moving."];

    readonly Button next;
    readonly Text seconds;

    /// <summary>
    /// The base wants its picture before this body runs, so the parts are made here and handed on,
    /// to be both shown and kept.
    /// </summary>
    public RunWon(Action stay) : this(stay, new Text("", clock, Palette.Pure), new StarRow(48, 10)) { }

    RunWon(Action stay, Text seconds, StarRow stars)
        : base("Run won", Palette.Teal, new Column(10) { seconds, stars }.Aligned(0, 0.5f).Centre(), "mission_won", stay)
    {
        this.seconds = seconds;
        next = Main("Next run", further: 1);
        Body.Add(next, new Space(8), Others(Hot("Again", Key.R, () => Begin(Level)).Growing()));
        Add(new WinnerStarsController { Stars = stars.Won });
    }

    protected override void Enabled()
    {
        // Sets Level, which the next lines and both buttons read.
        base.Enabled();
        var run = RoofRun.Instance!;
        // Levels count from one, so at Level == Length there is no next run.
        next.IsShown = Level < RoofRuns.All.Length;
        Title.Value = run.Plan.Name;
        seconds.Value = $"{run.Seconds:0.0}";
        bool isBest = run.Plan.StarsFor(run.Seconds) == StarRow.Most;
        Said.Value = isBest ? World.Random.Pick(praises)
            : $"With {run.Plan.TimeForMore(run.Seconds):0} it would have been a star more.";
    }
}
