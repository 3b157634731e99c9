using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Who is where, and how far behind the first.</summary>
sealed class RivalList : Column
{
    const float LookEvery = 0.1f;          // seconds, or the gaps couldn't be read

    readonly UiManager race;
    readonly RaceClock clock;
    readonly int[] order;
    readonly (Row Line, Text Name, Text Gap)[] lines;

    public RivalList(UiManager race, RaceClock clock) : base(6)
    {
        (this.race, this.clock) = (race, clock);
        order = [.. Enumerable.Range(1, Racer.Rivals.Length), 0];          // as they stand on the grid
        lines = [.. Enumerable.Range(1, order.Length).Select(Line)];
        this.On(Skin.Glass).Padded(14, 14).Wide(330);
        foreach (var (line, _, _) in lines) Add(line);
    }

    static (Row, Text, Text) Line(int place)
    {
        var (name, gap) = (new Text("", TextStyle.Hint with { Weight = Weight.Bold }), new Text("", TextStyle.SmallStrong));
        return (new Row(14) { new Text($"{place}", TextStyle.Hint), name, new Space(), gap }.Aligned(0, 0.5f).Padded(14, 7), name, gap);
    }

    protected override void Started() => Every(LookEvery, Look);

    void Look()
    {
        race.Order(order);
        for (int i = 0; i < lines.Length; i++)
        {
            var (line, name, gap) = lines[i];
            name.Value = race.carControl[order[i]]._cName;
            if (i == 0 || clock.Time < 3) gap.Value = "";
            else gap.Write($"+{clock.Gap(order[0], order[i]):0.0}");
            bool isMe = order[i] == 0;
            (line.Skin, line.Ink) = (isMe ? new Skin(12, Palette.Pure) : null, isMe ? Palette.Black : null);
        }
    }
}
