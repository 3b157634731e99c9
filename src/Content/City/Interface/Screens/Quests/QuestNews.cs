using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Comes down for a moment when a step is done, a quest is over, or its time. One after the other.</summary>
sealed class QuestNews : Element
{
    const float StepTime = 4, FailTime = 6, DoneTime = 7;           // seconds
    const float Settles = 0.8f;                         // seconds: whoever stands reads it on the card with his pay
    const float Read = 2.5f;                            // seconds: by then whoever runs has read it here, and needs no card

    static readonly Colour bad = Colour.FromHex(0xFF8F86);

    readonly Text before = new("", TextStyle.Small), now = new("", TextStyle.SmallHeading);
    readonly Text reason = new("", TextStyle.Heading), comfort = new("") { IsParagraph = true };
    readonly Text level = new("", TextStyle.Heading);
    readonly Element step, failed, risen;
    readonly DoneCard done = new();
    readonly Queue<(Element Card, float Time, string? Sound, Action Write)> waiting = [];

    (string Done, string Next) latest;                  // step
    Qwest? followed, over;                              // the second: whose end nobody has told him yet
    BaseTask? task;
    Element? shown;
    double until, from, readAt = double.PositiveInfinity;
    int knownLevel;

    /// <summary>What may lie over the game.</summary>
    public Element[] Cards => [step, failed, done, risen];

    public QuestNews() : base("News")
    {
        IsTouchable = false;
        step = Card("check", Palette.Teal, 52, new Column(2) { before, now });
        failed = Card("timer", Palette.Steel, 104, new Column(4) { new Text("Quest failed", TextStyle.Strong, bad), reason, comfort });
        risen = Card("star", Palette.Ochre, 72, new Column(4)
        {
            level, new Row(12) { new Text("A point for your skills"), new KeyCap(Key.L) },
        });
        Add(step, failed, done, risen);
    }

    public Element Level => risen;

    /// <summary>How far down it reaches just now.</summary>
    public float Depth => shown?.Rect.Height ?? 0;

    /// <summary>Where it lies, if there is any.</summary>
    public Rect? Covered => shown?.ScreenRect;

    static Element Card(string sign, Colour colour, float size, Column words)
        => new Row(22) { new Element("Sign") { new Icon(sign, size * 0.6f, Palette.Pure).Centre() }.On(new Skin(99, colour)).Sized(size), words }
            .On(Skin.Glass).Padded(28, 20).Top(0).Hidden();

    protected override void Started()
    {
        var runner = GameEventManager.Instance;
        runner.Began += _ => Play("quest_taken");
        runner.Resolved += End;
        runner.Failed += Fail;
        UIGame.Instance.questCompleteUI!.Opening += (_, _) => LeaveItToCard();
        knownLevel = PlayerInfoManager.Level;
    }

    protected override void Frame()
    {
        FollowSteps();
        FollowLevel();
        if (shown == risen && IsOld(risen)) Leave();
        if (Clock.GameTime >= readAt)
        {
            readAt = double.PositiveInfinity;
            UIGame.Instance.questCompleteUI!.Withdraw(done.Reward);
        }
        if (shown != null && Clock.GameTime >= until)
        {
            shown.Play(Motion.Up, null, 60, 0.18f, Ease.InCubic).Play(Motion.Alpha, null, 0, 0.18f, then: Hide);
            until = double.PositiveInfinity;
        }
        if (shown != null || BlackScreenShow.IsDark || Clock.GameTime < from || !waiting.TryDequeue(out var news) || IsOld(news.Card)) return;
        news.Write();
        if (news.Sound is { } sound) Play(sound);
        (shown, until) = (news.Card, Clock.GameTime + news.Time);
        shown.IsShown = true;
        shown.Play(Motion.Up, 80, 0, 0.32f, Ease.OutBack).Play(Motion.Alpha, 0, 1, 0.2f);
    }

    /// <summary>He has read it on a card with his pay, or spent the point of his new level.</summary>
    bool IsOld(Element card) => card == done && over == null || card == risen && PlayerInfoManager.UpgradePoints == 0;

    void Hide()
    {
        shown!.IsShown = false;
        shown = null;
    }

    /// <summary>Whoever has to go back to an earlier task has done nothing.</summary>
    void FollowSteps()
    {
        var quest = GameEventManager.Instance.MarkedQwest;
        var next = quest?.currentTask;
        if (next == task && quest == followed) return;
        var (done, isSame) = (task, quest == followed);
        (followed, task) = (quest, next);
        if (!isSame || done == null || next == null || done.PrevTask == next || done.NextTask != next) return;
        Tell(done.Did, next.Says);
    }

    /// <summary>Whoever is quicker than the news hears only the latest: nothing that is done already is called new.</summary>
    void Tell(string done, string next)
    {
        latest = (done, next);
        if (shown == step && double.IsFinite(until))
        {
            WriteStep();
            Play("quest_step");
            until = Clock.GameTime + StepTime;
        }
        else if (!waiting.Any(news => news.Card == step)) waiting.Enqueue((step, StepTime, "quest_step", WriteStep));
    }

    void WriteStep() => (before.Value, now.Value) = latest;

    void FollowLevel()
    {
        if (PlayerInfoManager.Level == knownLevel) return;
        bool hasRisen = PlayerInfoManager.Level > knownLevel;
        knownLevel = PlayerInfoManager.Level;
        if (hasRisen) waiting.Enqueue((risen, StepTime, null, () => level.Value = $"Level {knownLevel}"));
    }

    void End(Qwest quest)
    {
        ClearAway();
        over = quest;
        from = Clock.GameTime + Settles;
        if (UIGame.Instance.questCompleteUI!.m_ViewPanel.IsShown) Cheer();
        else waiting.Enqueue((done, DoneTime, null, Praise));
    }

    void Praise()
    {
        done.Write(over!);
        readAt = Clock.GameTime + Read;
        Cheer();
    }

    void Cheer()
    {
        if (over != null) Play(over.QwestTree.Count == 0 || IsLastOfChapter(over) ? "chapter_done" : "quest_done");
        over = null;
    }

    /// <summary>It says the same in better words.</summary>
    void LeaveItToCard()
    {
        Cheer();
        if (shown == done) Leave();
    }

    void Leave()
    {
        if (double.IsFinite(until)) until = Clock.GameTime;         // otherwise it is leaving already
    }

    /// <summary>Steps of a quest that is over are no news.</summary>
    void ClearAway()
    {
        waiting.Clear();
        Leave();
    }

    /// <summary>Several begin where a chapter ends.</summary>
    static bool IsLastOfChapter(Qwest quest) => quest.QwestTree.Count > 1;

    void Fail(Qwest quest)
    {
        ClearAway();
        waiting.Enqueue((failed, FailTime, null, () =>
        {
            reason.Value = quest.IsGivenUp ? "Somebody else will wait" : quest.Missed ?? "Too late this time";
            comfort.Value = $"{quest.QwestTitle} hangs on the Line again.";
        }));
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound));
}
