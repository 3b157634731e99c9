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
        Write(now, mine.Total > 0 ? mine.LastLap : clock.Time - mine.LapBegan);
        if (mine.BestLap > 0) best.Write($"Best lap {(int)mine.BestLap / 60}:{mine.BestLap % 60:00.0}");
        else best.Value = "First lap";
    }

    /// <summary>Minutes, seconds and tenths.</summary>
    public static void Write(Text text, float seconds) => text.Write($"{(int)seconds / 60}:{Tenths(seconds):00.0}");

    /// <summary>Cut off, or 59.96 would read as 60.0.</summary>
    static float Tenths(float seconds) => MathF.Floor(seconds % 60 * 10) / 10;
}
