namespace RooftopRedline.Content;

/// <summary>Keeps a job that looks for the hero until he stands somewhere and has a moment for it.</summary>
sealed class QuestCalls(Action<Qwest, Action> show) : Component
{
    const float Patience = 300;                     // seconds until he calls in the middle of another job as well
    const float Rest = 150;                         // seconds that are the hero's own after a job

    (Qwest Quest, Action Begin)? waiting;
    double since, paid = double.NegativeInfinity;

    static bool StandsOnHisFeet => !PlayerInteractionsManager.Instance.inVehicle && PlayerManager.Instance.AnimationController.AnimOnGround;

    protected override void Started()
    {
        var runner = GameEventManager.Instance;
        runner.Asks = (quest, begin) => (waiting, since) = ((quest, begin), Clock.GameTime);
        runner.Resolved += _ => paid = Clock.GameTime;
    }

    protected override void Frame()
    {
        if (waiting is not var (quest, begin) || !GoodMoment.IsQuiet || !StandsOnHisFeet || DialogManager.IsBusy) return;
        if (Clock.GameTime < paid + Rest || HelpfullAdsManager.Instance is { Offered: not null }) return;       // one offer at a time
        var runner = GameEventManager.Instance;
        if (runner.MarkedQwest != null && Clock.GameTime < since + Patience) return;
        if (runner.TimeQwestActive || runner.MassacreTaskActive || runner.IsOnMission?.Invoke() == true) return;
        waiting = null;
        show(quest, begin);
    }
}
