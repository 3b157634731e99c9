/*
 * Lists the begun quests as cards in a drawer, with the mini map at full size beside it. Enabled
 * takes stock once per opening: finished quests, a waiting gift, the letters on the Line and where
 * the map looks. From then on Frame follows the MarkedQwest of GameEventManager, sliding the map
 * to its goal and keeping its card unfolded. Disabled gives the map its small size back.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// All quests that have been begun, beside the map that shows where the marked one leads. Without any, it shows the way to the Line.
/// </summary>
sealed class QuestLogScreen : Panel
{
    const float Sheet = 960, Glide = 6;             // units; a second
    const float Reach = 260;                        // metres from the map's middle to its upper edge

    readonly Text count = new("", TextStyle.Button, Palette.AsphaltLight);
    readonly Text words = new("", TextStyle.Button);
    readonly Text laundry = new("", TextStyle.Heading), letters = new("", ink: Palette.AsphaltLight) { IsParagraph = true, Side = 0.5f };
    readonly Text giver = new("", TextStyle.Button);
    readonly DailyBonusesManager gifts;
    readonly Element gift;
    readonly Toggle arrow = new(value: true, QwestArrowToggle.Toggle);
    readonly QwestPanelManager log;
    readonly Action close;
    /// <summary>
    /// The quest whose card Frame last unfolded. It is compared with the marked one, so the cards
    /// are touched only when the mark moves.
    /// </summary>
    Qwest? unfolded;
    int done;

    /// <param name="seeGift">Shows what a neighbour has left for him.</param>
    public QuestLogScreen(Action close, DailyBonusesManager gifts, Action seeGift) : base("Quests")
    {
        (this.close, this.gifts) = (close, gifts);
        // The gap below the button sits inside the gift, so that both come and go together when
        // Enabled shows or hides it.
        gift = new Column(0) { new Row { new Button("", seeGift, "gift") { Key = Key.Y }.With(giver, new KeyCap(Key.Y)).Named("Gift") }, new Space(26) };
        this.On(new Skin(0, Palette.Sky)).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        Add(new MapView(signs: 0.53f, size: 46).Fill(right: Sheet));
        var back = BackArrow.Build(close).TopLeft(48, 48);
        var (list, none) = (new Column(14), Laundry());
        var follow = new Button("", Follow, "waypoint") { Look = Button.Act, Key = Key.Enter }.With(words, new KeyCap(Key.Enter)).Named("Follow");
        Add(new Drawer(Direction.Right, Sheet)
        {
            new Row(14) { new Text("Quests", TextStyle.Title), new Space(), count },
            new Space(34),
            gift,
            none,
            new ScrollView(list) { Bleed = 16 }.Growing(),
            new Space(20),
            new Row(14) { arrow, new Text("Sign over the goal", TextStyle.Small), new Space(), follow },
        }.Padded(64, 48));
        Add(log = new()
        {
            m_ContentHolder = list, m_NoDataMessage = none, m_QwestViewObject = QuestCard.Template,
            m_NormalTextColor = Palette.Black, m_ActiveTextColor = Palette.Red, m_NormalColor = Palette.Pure, m_ActiveColor = Palette.Pure,
        });
        // An element without size that only listens for J, the key that also opens this list from
        // QuestSign, so the same key closes it again.
        Add(back, new Element("Close").Sized(0).Clickable(close, Key.J));
    }

    Column Laundry() => new Column(20)
    {
        new Picture("Signs/letter").Sized(150),
        laundry, letters.Wide(560),
    }.Aligned(0, 0.5f).Named("Nothing");

    protected override void Enabled()
    {
        arrow.Show(QwestProfile.QwestArrow);
        var over = QwestProfile.QwestStatus;
        (done, unfolded) = (GameEventManager.Instance.allQwests.Count(quest => over.ContainsKey(quest.Name)), null);
        gift.IsShown = gifts.Left != null;
        giver.Value = $"{gifts.Left} has left something for you";
        TellOfTheLine();
        MiniMap.Instance?.ChangeMapSize(fullScreen: true);
        // On opening the map jumps straight to the goal; only later changes glide.
        MiniMap.Instance?.Look(Goal, Reach);
    }

    void TellOfTheLine()
    {
        int hung = GameEventManager.Instance.availableQwests.Count;
        (laundry.Value, letters.Value) = hung == 0
            ? ("Only laundry today", "New letters will hang on the Line in Saffron Square.")
            : (hung == 1 ? "A letter for you" : "Letters for you", "On the Line in Saffron Square. Walk up to it, and you have said yes.");
    }

    protected override void Disabled() => MiniMap.Instance?.ChangeMapSize(fullScreen: false);

    /// <summary>
    /// Falls back to the start point of new quests both when nothing is marked and when the current
    /// task has no target. Height is dropped, since the map is looked at from above.
    /// </summary>
    static Vector3 Goal => (GameEventManager.Instance.MarkedQwest?.currentTask.TaskTarget()
        ?? GameEventManager.Instance.questnewStartpoint!.Transform).Position with { Y = 0 };

    protected override void Frame()
    {
        var runner = GameEventManager.Instance;
        words.Value = runner.ActiveQwests.Count > 0 ? "Follow" : "Show me the way";
        count.Write($"{runner.ActiveQwests.Count} open, {done} done");
        // Each frame goes a share of the way from where the map is now, so a newly marked quest is
        // slid to, not jumped to.
        if (MiniMap.Instance is { } map) map.Look(Blend.Linear(map.Transform.Position, Goal, Clock.RealShare(Glide)), Reach);
        if (runner.MarkedQwest == unfolded) return;
        unfolded = runner.MarkedQwest;
        // ToggleFullInfo flips a card, so it is called only where the state differs from the one
        // wanted; calling it on each card would fold the right one again.
        foreach (var (i, record) in log.m_Records.Index())
            if (record.showFullInfo != (record.qwest == unfolded)) log.ToggleFullInfo(i);
    }

    /// <summary>The chosen card is marked when it is pressed, so that only the way is left. Without one, the Line itself is marked.</summary>
    void Follow()
    {
        // With open quests there is nothing to set here and closing is enough. With none, Goal is
        // the start point, and the player's own mark is put there.
        if (GameEventManager.Instance.ActiveQwests.Count == 0 && MiniMap.Instance is { } map)
        {
            map.UserMark.Transform.Position = Goal;
            map.UserMark.IsOn = true;
        }
        close();
    }
}
