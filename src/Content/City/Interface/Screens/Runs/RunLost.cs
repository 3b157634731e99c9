/*
 * Fills the poster of a lost run: fixed words once, the roofs reached each time it is enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

sealed class RunLost : RunOver
{
    public RunLost(Action stay) : base("Run lost", Palette.Steel, Sign("timer"), "mission_lost", stay)
    {
        Title.Value = "The lights are out";
        Body.Add(Main("Again", further: 0), new Space(8), Others());
    }

    protected override void Enabled()
    {
        // Comes first: it stores the level from which "Again" starts.
        base.Enabled();
        var run = RoofRun.Instance!;
        Said.Value = $"{run.Reached} of {run.Lights} roofs in {run.Plan.Last:0} seconds. Sprint early, and leap from the very edge.";
    }
}
