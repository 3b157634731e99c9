namespace Game.GlobalComponent.Qwest;

/// <summary>A place that a task sends the hero to, on foot. It is used up when he gets there.</summary>
public sealed class QwestPoint : HeroTrigger
{
    public BaseTask? Task;

    bool isReached;

    public override void Init()
    {
        base.Init();
        isReached = false;
    }

    protected override void Entered(CharacterSensor senses)
    {
        isReached = true;
        Report();
    }

    /// <summary>Somebody may have begun to speak and wait for him to land: that comes first.</summary>
    protected override void Step()
    {
        if (isReached) Report();
    }

    void Report()
    {
        if (DialogManager.IsHoldingBack)
        {
            DialogManager.Await();
            return;
        }
        GameEventManager.Instance.Event.PointReachedEvent(Transform.Position, Task);
        Task = null;
        PoolManager.Instance.ReturnToPool(this);
    }
}
