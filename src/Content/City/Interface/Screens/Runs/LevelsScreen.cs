using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All runs over the roofs, and the stars that they have brought. Each one that is won opens the next.</summary>
sealed class LevelsScreen : Panel
{
    const int Columns = 3;
    const float Sheet = 1060;

    readonly Text stars = new("", TextStyle.Heading), words = new("", TextStyle.Button);
    readonly Grid list = new(Columns, 22);
    LevelCell? chosen;

    public LevelsScreen(Action close, Action leave) : base("Levels")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.3f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        var back = Button.Round("back", close).TopLeft(56, 48);
        back.Add(new BackButton());
        var run = new Button("", () => chosen?.Click()) { Look = Button.Act }.With(words, new KeyCap(Key.Enter)).Named("Run");
        Add(new Drawer(Direction.Right, Sheet)
        {
            new Row(14) { new Text("Roof runs", TextStyle.Title), new Space(), new Icon("star", 36, Palette.Ochre), stars },
            new Space(12), new Text("From light to light, as fast as you can.", ink: Palette.AsphaltLight),
            new Space(34), list, new Space(),
            new Row(20) { new Hints { { Key.Escape, "Back" } }, new Space(), run },
        }.Padded(64, 48));
        Add(back);
        Add(new LevelSelectManager { List = list, LevelButtonTemplate = LevelCell.Template, LevelsCount = RoofRuns.All.Length, Leave = leave });
    }

    protected override void Enabled()
    {
        int won = Enumerable.Range(1, RoofRuns.All.Length).Sum(static level => LevelsProfile.GetLevelInfo(level).StarsCount);
        stars.Value = $"{won}/{RoofRuns.All.Length * StarRow.Most}";
        if (chosen != null) Screen.FocusOn(chosen, Screen.FocusByKeys);
    }

    /// <summary>Everybody begins at the farthest run that is open to him.</summary>
    protected override void Started()
    {
        foreach (var cell in list.Shown)
            if (cell is LevelCell { IsUsable: true } open) chosen = open;
        Screen.FocusOn(chosen, Screen.FocusByKeys);
    }

    protected override void Frame()
    {
        if (Screen.Focused is LevelCell { IsUsable: true } cell) chosen = cell;
        if (chosen != null) words.Write($"Run {chosen.Level}");
    }
}
