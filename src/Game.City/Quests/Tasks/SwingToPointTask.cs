namespace Game.GlobalComponent.Qwest;

/// <summary>Go there with the rope. Whoever leaps over without it throws it when he has arrived: it is what he shall learn.</summary>
public sealed class SwingToPointTask : ReachPointTask
{
    public const string ThrowNow = "Nice leap. Now throw the line at a house";

    double begun;                                   // seconds of game time
    bool hasArrived;

    static AnimationController Moves => PlayerManager.Instance.AnimationController;

    /// <summary>Nobody asks it of a robot, who has none.</summary>
    bool HasThrown => !Moves.useRope || Moves.RopeThrownAt >= begun;

    public override void TaskStart()
    {
        begun = PlayerManager.Instance.Clock.GameTime;
        base.TaskStart();
    }

    protected override void GoOn()
    {
        if (HasThrown) base.GoOn();
        else Watch(WaitForThrow());
    }

    IEnumerator<Wait> WaitForThrow()
    {
        (hasArrived, Target) = (true, null);
        while (!HasThrown) yield return Wait.NextFrame;
        base.GoOn();
    }

    public override void Finished()
    {
        hasArrived = false;
        base.Finished();
    }

    public override string Says => hasArrived ? ThrowNow : TaskText;

    /// <summary>A swimmer needs to know how one dives, and has nothing before him to throw it at.</summary>
    public override StepHint Hint => Riding.inVehicle || !Moves.useRope || PlayerManager.Instance.Player.IsSwiming ? base.Hint : new(Key.R, "Throw the line at what you look at");
}
