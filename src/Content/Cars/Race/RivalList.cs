using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Who is where, and how far behind the first.</summary>
[Order(-49)]        // right after the race has counted places, before anybody comes farther
sealed class RivalList : Column
{
    const float GapsEvery = 0.3f;           // seconds, or they couldn't be read

    readonly UiManager race;
    readonly RaceClock clock;
    readonly int[] order, shown;
    readonly (Row Line, Text Name, Text Gap)[] lines;

    public RivalList(UiManager race, RaceClock clock) : base(6)
    {
        (this.race, this.clock) = (race, clock);
        order = [.. Enumerable.Range(1, Racer.Rivals.Length), 0];          // as they stand on the grid
        shown = new int[order.Length];
        lines = [.. Enumerable.Range(1, order.Length).Select(Line)];
        this.On(Skin.Glass).Padded(14, 14).Wide(330);
        foreach (var (line, _, _) in lines) Add(line);
    }

    static (Row, Text, Text) Line(int place)
    {
        var (name, gap) = (new Text("", TextStyle.Hint with { Weight = Weight.Bold }), new Text("", TextStyle.SmallStrong));
        return (new Row(14) { new Text($"{place}", TextStyle.Hint), name, new Space(), gap }.Aligned(0, 0.5f).Padded(14, 7), name, gap);
    }

    protected override void Started() => Every(GapsEvery, ShowGaps);

    /// <summary>At once, as the large number beside the laps.</summary>
    protected override void Frame()
    {
        clock.Order(order);
        if (order.AsSpan().SequenceEqual(shown)) return;
        order.CopyTo(shown, 0);
        for (int i = 0; i < lines.Length; i++)
        {
            var (line, name, _) = lines[i];
            name.Value = race.carControl[order[i]]._cName;
            bool isMe = order[i] == 0;
            (line.Skin, line.Ink) = (isMe ? new Skin(Skin.Strip, Palette.Pure) : null, isMe ? Palette.Black : null);
        }
        ShowGaps();
    }

    void ShowGaps()
    {
        for (int i = 0; i < lines.Length; i++)
        {
            bool isOnGrid = race.carControl[order[i]]._progressDistance == 0;
            if (i == 0 || isOnGrid) lines[i].Gap.Value = "";
            else lines[i].Gap.Write($"+{clock.Gap(order[0], order[i]):0.0}");
        }
    }
}
