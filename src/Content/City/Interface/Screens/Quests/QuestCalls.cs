namespace RooftopRedline.Content;

/// <summary>
/// Keeps a job that looks for the hero until he stands somewhere and has a moment for it. Then it is a line at the edge of the game, and only who
/// answers that is told more.
/// </summary>
sealed class QuestCalls(Action<Qwest, Action> show) : Component
{
    const float Patience = 300;                     // seconds until he calls in the middle of another job as well
    const float Rest = 150;                         // seconds that are the hero's own after a job
    const float Rings = 15;                         // seconds
    const int MostCalls = 2;                        // whoever doesn't answer the last one has said no

    (Qwest Quest, Action Begin)? waiting;
    double since, restsFrom = double.NegativeInfinity, offeredUntil;
    bool isOffered;
    int calls;

    static bool StandsOnHisFeet => !PlayerInteractionsManager.Instance.inVehicle && PlayerManager.Instance.AnimationController.AnimOnGround;

    /// <summary>What the job is called, while it waits for an answer.</summary>
    public string? Offered => isOffered ? waiting?.Quest.QwestTitle : null;

    protected override void Started()
    {
        var runner = GameEventManager.Instance;
        runner.Asks = (quest, begin) => (waiting, since, calls) = ((quest, begin), Clock.GameTime, 0);
        runner.Resolved += _ => restsFrom = Clock.GameTime;
    }

    protected override void Frame()
    {
        if (isOffered)
        {
            if (Clock.GameTime > offeredUntil) HangUp(waiting!.Value.Quest);
            return;
        }
        if (waiting == null || !GoodMoment.IsQuiet || !StandsOnHisFeet) return;
        if (Clock.GameTime < restsFrom + Rest || HelpfullAdsManager.Instance is { Offered: not null }) return;       // one offer at a time
        var runner = GameEventManager.Instance;
        if (runner.MarkedQwest != null && Clock.GameTime < since + Patience) return;
        if (runner.TimeQwestActive || runner.MassacreTaskActive || runner.IsOnMission?.Invoke() == true) return;
        (isOffered, offeredUntil) = (true, Clock.GameTime + Rings);
    }

    void HangUp(Qwest quest)
    {
        bool callsAgain = ++calls < MostCalls;
        (isOffered, restsFrom) = (false, Clock.GameTime);
        if (!callsAgain) waiting = null;
        InGameLogManager.Instance.RegisterNewMessage(MessageType.Collect, $"{quest.QwestTitle}: {(callsAgain ? "they will call again" : "somebody else does it")}");
    }

    public void Answer()
    {
        if (!isOffered || waiting is not var (quest, begin)) return;
        (waiting, isOffered) = (null, false);
        show(quest, begin);
    }
}
