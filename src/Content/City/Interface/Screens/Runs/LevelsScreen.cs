/*
 * Lists the runs in a drawer and keeps one cell chosen, which the red line follows and the button
 * names and clicks. Started makes the first choice, so the cells must be in the list by then;
 * afterwards Frame takes the choice from whichever usable cell has the focus. Both go through
 * Choose.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The board with all runs over the roofs. Each one that is won opens the next.</summary>
sealed class LevelsScreen : Panel
{
    const float Sheet = 960;

    readonly Text words = new("", TextStyle.Button);
    readonly RedLine line = new(RedLine.Form.Beside, 0, 7, 15);
    readonly Column list = new(4);
    LevelCell? chosen;

    public LevelsScreen(Action close, Action leave) : base("Levels")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.3f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        var back = BackArrow.Build(close).TopLeft(56, 48);
        var run = new Button("", () => chosen?.Click()) { Look = Button.Act }.With(words, new KeyCap(Key.Enter)).Named("Run");
        Add(new Drawer(Direction.Right, Sheet)
        {
            new Text("Roof runs", TextStyle.Title),
            new Space(12), new Text("From light to light, as fast as you can.", ink: Palette.AsphaltLight),
            new Space(28), list, new Space(),
            new Row(20) { new Hints { { Key.Escape, "Back" } }, new Space(), run },
        }.Padded(64, 48));
        Add(back);
        // The line lies among the cells, so Started tests the type of what it meets.
        list.Add(line);
        Add(new LevelSelectManager { List = list, LevelButtonTemplate = LevelCell.Template, LevelsCount = RoofRuns.All.Length, Leave = leave });
    }

    protected override void Enabled()
    {
        // Nothing is chosen until Started has run.
        if (chosen != null) Screen.FocusOn(chosen, Screen.UsesKeys);
    }

    /// <summary>Everybody begins at the farthest run that is open to him.</summary>
    protected override void Started()
    {
        // Without a break the last usable cell wins: with 1 to 4 open, 4 stays chosen.
        foreach (var cell in list.Shown)
            if (cell is LevelCell { IsUsable: true } open) Choose(open);
        Screen.FocusOn(chosen, Screen.UsesKeys);
    }

    protected override void Frame()
    {
        if (Screen.Focused is LevelCell { IsUsable: true } cell) Choose(cell);
    }

    void Choose(LevelCell cell)
    {
        // Frame calls this for as long as a cell has the focus; only a change goes further.
        if (cell == chosen) return;
        chosen?.IsChosen = false;
        (chosen, cell.IsChosen) = (cell, true);
        line.Follow(cell);
        // Levels count from one, the array from zero: level 1 reads All[0].
        words.Value = $"Run {RoofRuns.All[cell.Level - 1].Name}";
    }
}
