/*
 * Shows the time of the running lap above the best one, written anew in each frame from the race
 * clock's entry 0.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The time of this lap, and the best one.</summary>
sealed class LapBoard : Column
{
    readonly RaceClock clock;
    readonly Text now = new("0:00.0", new TextStyle(44, Weight.Bold, 1.1f, -0.03f)) { Side = 0.5f };
    readonly Text best = new("", TextStyle.SmallStrong) { Side = 0.5f };

    public LapBoard(RaceClock clock) : base(0)
    {
        this.clock = clock;
        this.Aligned(0, 0.5f).On(Skin.Glass).Padded(34, 14).Wide(240);
        Add(now, best);
    }

    protected override void Frame()
    {
        Alpha = clock.Time > 0 ? 1 : 0;     // the lamps are enough to look at
        var mine = clock.Of(0);
        // Once Total is above 0, LastLap is shown. Until then it is the time since the lap began:
        // 95 seconds on the clock and a lap begun at 62 give 33.
        LapTime.Write(now, mine.Total > 0 ? mine.LastLap : clock.Time - mine.LapBegan);
        if (mine.BestLap > 0) LapTime.Write(best, mine.BestLap, "Best lap ");
        else best.Value = "First lap";
    }
}
