using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Beside the small map: what there is to do, how far it is, and how much time is left. Before the first job and between two it leads to the Line.
/// Pressed, it opens the list.
/// </summary>
sealed class QuestSign : Column
{
    const float Broad = 420;

    readonly Text title = new("", TextStyle.SmallHeading), task = new("") { IsParagraph = true };
    readonly Text time = new("", TextStyle.Strong);
    readonly Row clock;
    readonly KeyCap shopKey = new KeyCap(Key.Escape).Hidden();

    public QuestSign(Action open) : base(6)
    {
        clock = new Row(8) { new Icon("timer", 24), time };
        var numbers = new Row(24)
        {
            new DistanceText(TextStyle.Strong, static () => QuestGoal.Place), clock, shopKey, new Space(), new KeyCap(Key.J),
        };
        Add(title, task, numbers);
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
            task.Value = quest.currentTask.TaskStatus();
        }
        else if (hasNews)
        {
            title.Value = "The Line";
            task.Value = "A letter hangs on the Line in Saffron Square";
        }
        clock.IsShown = Timer.countdown && Timer.currentTimerValue > LastSeconds.Large;
        shopKey.IsShown = runner.MarkedQwest?.currentTask is BuyGameItemTask;
    }
}
