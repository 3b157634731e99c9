namespace Game.GlobalComponent.Qwest;

/// <summary>Go there with the rope. Whoever leaps over without it throws it when he has arrived: it is what he shall learn.</summary>
public sealed class SwingToPointTask : ReachPointTask
{
    public const string ThrowNow = "Nice leap. Now throw the line at a house";

    double begun;                                   // seconds of game time

    static AnimationController Moves => PlayerManager.Instance.AnimationController;
    bool HasThrown => Moves.RopeThrownAt >= begun;

    public override void TaskStart()
    {
        begun = PlayerManager.Instance.Clock.GameTime;
        base.TaskStart();
    }

    protected override void GoOn()
    {
        if (HasThrown) base.GoOn();
        else PlayerInteractionsManager.Instance.StartRoutine(WaitForThrow());
    }

    IEnumerator<Wait> WaitForThrow()
    {
        (string words, double since) = (TaskText, begun);
        (TaskText, Target) = (ThrowNow, null);
        while (CurrentQwest.currentTask == this && begun == since && !HasThrown) yield return Wait.NextFrame;
        TaskText = words;
        if (HasThrown && CurrentQwest.currentTask == this && GameEventManager.Instance.ActiveQwests.Contains(CurrentQwest)) base.GoOn();
    }

    public override StepHint Hint => Riding.inVehicle ? base.Hint : new(Key.R, "Throw the line at what you look at");
}
