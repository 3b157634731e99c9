namespace Game.GlobalComponent.Qwest;

/// <summary>A place that a task sends the hero to, on foot. It is used up when he gets there.</summary>
public sealed class QwestPoint : HeroTrigger
{
    public BaseTask? Task;

    const double Moment = 0.3;              // seconds in which whoever stands there already is felt

    bool isReached, hasCome;                // the second: from elsewhere
    double laidOut;

    public override void Init()
    {
        base.Init();
        (isReached, laidOut) = (false, Clock.GameTime);
    }

    protected override void Entered(CharacterSensor senses)
    {
        (isReached, hasCome) = (true, Clock.GameTime > laidOut + Moment);
        Report();
    }

    /// <summary>Somebody may have begun to speak and wait for him to land: that comes first. Only a call doesn't hold up whoever runs on to the next place.</summary>
    protected override void Step()
    {
        if (isReached) Report();
    }

    void Report()
    {
        if (DialogManager.IsHoldingBack && !(hasCome && DialogManager.Call != null)) return;
        GameEventManager.Instance.Event.PointReachedEvent(Transform.Position, Task);
        Task = null;
        PoolManager.Instance.ReturnToPool(this);
    }
}
