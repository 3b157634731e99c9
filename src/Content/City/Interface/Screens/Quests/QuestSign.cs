using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Beside the small map: what there is to do and how, how far it is, and how much time is left. Before the first job and between two it leads to
/// the Line. Pressed, it opens the list.
/// </summary>
sealed class QuestSign : Column
{
    public const float Broad = 420;

    readonly Text title = new("", TextStyle.SmallHeading), task = new("") { IsParagraph = true };
    readonly Text time = new("", TextStyle.Strong), progress = new("", TextStyle.Strong), hint = new("", TextStyle.Small, Palette.Amber);
    readonly Text others = new("", TextStyle.Small);
    readonly KeyCap hintKey = new(Key.E);
    readonly Row clock, how;
    Key shownKey = Key.E;

    public QuestSign(Action open) : base(6)
    {
        clock = new Row(8) { new Icon("timer", 24), time };
        var numbers = new Row(24)
        {
            new DistanceText(TextStyle.Strong, static () => QuestGoal.Place), progress, clock, new Space(), others, new KeyCap(Key.J),
        };
        how = new Row(12) { hintKey, hint }.Hidden();
        Add(title, task, how, numbers);
        this.On(Skin.Glass).Padded(24, 16).Wide(Broad).Clickable(open, Key.J);
        Timer = new() { TimerText = time };
    }

    /// <summary>Hangs above the display, which is off in menus.</summary>
    public QwestTimerManager Timer { get; }

    protected override void Frame()
    {
        var runner = GameEventManager.Instance;
        bool hasNews = runner.availableQwests.Count > 0;
        Alpha = runner.MarkedQwest != null || hasNews ? 1 : 0;
        if (runner.MarkedQwest is { } quest)
        {
            title.Value = quest.QwestTitle;
            task.Value = quest.currentTask.TaskText;
        }
        else if (hasNews)
        {
            title.Value = "The Line";
            task.Value = "A letter hangs on the Line in Saffron Square";
        }
        clock.IsShown = Timer.countdown && Timer.currentTimerValue > LastSeconds.Large;
        others.IsShown = runner.ActiveQwests.Count > 1;
        if (others.IsShown) others.Write($"{runner.ActiveQwests.Count} jobs");
        ShowProgress(runner.MarkedQwest?.currentTask);
        ShowHint(runner.MarkedQwest?.currentTask);
    }

    void ShowProgress(BaseTask? task)
    {
        var (done, all, left) = task?.Progress ?? default;
        progress.IsShown = all > 0;
        if (left > 0) progress.Write($"{done} of {all}, {left:0} s left");
        else if (all > 0) progress.Write($"{done} of {all}");
    }

    void ShowHint(BaseTask? task)
    {
        var (key, words) = task?.Hint ?? default;
        how.IsShown = words != null;
        if (words == null) return;
        hint.Value = words;
        hintKey.IsShown = key != Key.None;
        if (key != shownKey) hintKey.Show(shownKey = key);
    }
}
