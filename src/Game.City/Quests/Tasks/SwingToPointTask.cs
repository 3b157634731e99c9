namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Go over there with the rope, to the point or any other house on that side. Whoever leaps over without it throws it when he has arrived: it is what
/// he shall learn.
/// </summary>
public sealed class SwingToPointTask : ReachPointTask
{
    public const string ThrowNow = "Nice leap. Now throw the line at a house";

    const float Begins = 0.5f, Across = 0.75f;      // shares of the way
    const float Aside = 50;                         // metres beside it

    double begun;                                   // seconds of game time
    Vector3 from;
    bool hasArrived;

    static AnimationController Moves => PlayerManager.Instance.AnimationController;

    /// <summary>Nobody asks it of a robot, who has none.</summary>
    bool HasThrown => !Moves.useRope || Moves.RopeThrownAt >= begun;

    public override void TaskStart()
    {
        (begun, from) = (PlayerManager.Instance.Clock.GameTime, Riding.GetPlayerPosition());
        base.TaskStart();
        Watch(WaitForFlight());
    }

    protected override void GoOn()
    {
        if (HasThrown) base.GoOn();
        else Watch(WaitForThrow());
    }

    /// <summary>
    /// The line takes him to what he has hit, and that may be the house next to the point. Whoever only pulls himself up over there hasn't flown across.
    /// </summary>
    IEnumerator<Wait> WaitForFlight()
    {
        for (bool flew = false; !(flew && !Moves.IsRopeFlying && IsAcross); flew = flew ? Moves.IsRopeFlying || !Moves.AnimOnGround : Moves.IsRopeFlying && Gone.Share < Begins)
            yield return Wait.NextFrame;
        base.GoOn();
    }

    static bool HasHold => Moves.AnimOnGround || Moves.IsWallClimbing;

    bool IsAcross => HasHold && Gone is { Share: > Across, Aside: < Aside };

    (float Share, float Aside) Gone
    {
        get
        {
            Vector3 way = (PointPosition - from).Level, gone = (Riding.GetPlayerPosition() - from).Level;
            float share = Vector3.Dot(gone, way) / MathF.Max(1, way.LengthSquared());
            return (share, Vector3.Distance(gone, way * share));
        }
    }

    IEnumerator<Wait> WaitForThrow()
    {
        (hasArrived, Target) = (true, null);
        while (!HasThrown || Moves.IsRopeFlying || !HasHold) yield return Wait.NextFrame;         // nobody speaks to him before his flight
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
