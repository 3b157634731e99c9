namespace RooftopRedline.Content;

/// <summary>Keeps a job that looks for the hero until he stands somewhere and has a moment for it.</summary>
sealed class QuestCalls(Action<Qwest, Action> show) : Component
{
    const float Patience = 300;                     // seconds until he calls in the middle of another job as well

    (Qwest Quest, Action Begin)? waiting;
    double since;

    static bool StandsOnHisFeet => !PlayerInteractionsManager.Instance.inVehicle && PlayerManager.Instance.AnimationController.AnimOnGround;

    protected override void Started() => GameEventManager.Instance.Asks = (quest, begin) => (waiting, since) = ((quest, begin), Clock.GameTime);

    protected override void Frame()
    {
        if (waiting is not var (quest, begin) || !GoodMoment.IsQuiet || !StandsOnHisFeet || DialogManager.IsBusy) return;
        var runner = GameEventManager.Instance;
        if (runner.MarkedQwest != null && Clock.GameTime < since + Patience) return;
        if (runner.TimeQwestActive || runner.MassacreTaskActive || runner.IsOnMission?.Invoke() == true) return;
        waiting = null;
        show(quest, begin);
    }
}
