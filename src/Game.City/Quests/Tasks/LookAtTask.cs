namespace Game.GlobalComponent.Qwest;

/// <summary>Go there to see something, or to the thing itself. Whoever has been at it since the quest began needn't look again.</summary>
public sealed class LookAtTask : ReachPointTask
{
    public Vector3 Itself;

    const float AtIt = 6, Period = 0.5f;            // metres, seconds

    bool hasSeen;

    public override void Init(Qwest qwest)
    {
        base.Init(qwest);
        hasSeen = false;
        Riding.StartRoutine(Remember());
    }

    IEnumerator<Wait> Remember()
    {
        while (!hasSeen && GameEventManager.Instance.ActiveQwests.Contains(CurrentQwest))
        {
            hasSeen = Vector3.Distance(Riding.GetPlayerPosition(), Itself) < AtIt;
            yield return Wait.Seconds(Period);
        }
    }

    public override void TaskStart()
    {
        base.TaskStart();
        Watch(WaitUntilSeen());
    }

    /// <summary>Nobody goes on before he has heard what is said about it.</summary>
    IEnumerator<Wait> WaitUntilSeen()
    {
        while (!hasSeen || DialogManager.IsBusy) yield return Wait.NextFrame;
        GoOn();
    }
}
