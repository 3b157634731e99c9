namespace Game.GlobalComponent.Qwest;

/// <summary>Go there on foot.</summary>
public class ReachPointTask : BaseTask
{
    const float LastSteps = 25, LongWay = 300;      // metres

    public Vector3 PointPosition;
    public float AdditionalPointRadius;             // times the point's usual size, beyond the first

    public QwestPoint? point;

    bool isLost;                                    // he has come while the task was deaf

    protected virtual bool TellsPlace => true;      // to the log

    public override void TaskStart()
    {
        base.TaskStart();
        var runner = GameEventManager.Instance;
        runner.World.Log.Message($"QwestPont{runner.QwestPointPrefab!.Prototype.Transform.Position}");
        if (TellsPlace) runner.World.Log.Message($"QwestPont{PointPosition}");
        LayOutPoint();
    }

    void LayOutPoint()
    {
        isLost = false;
        point = PoolManager.Instance.GetFromPool<QwestPoint>(GameEventManager.Instance.QwestPointPrefab!, PointPosition, Quaternion.Identity);
        PoolManager.Instance.AddBeforeReturnEvent(point, Forget);
        point.Task = this;
        point.Transform.LocalScale = new(AdditionalPointRadius + 1);
        Target = point.Transform;
    }

    /// <summary>It may be an old one, while a new one is out there already.</summary>
    void Forget(SceneObject gone)
    {
        if (point?.Object != gone) return;
        point.Task = null;
        (point, Target, isLost) = (null, null, true);
    }

    public override void HearAgain()
    {
        if (isLost) LayOutPoint();
    }

    public override void PointReachedEvent(Vector3 position, BaseTask? task)
    {
        if (task != this) return;
        point = null;                               // it goes by itself
        GoOn();
    }

    protected virtual void GoOn() => CurrentQwest.MoveToTask(NextTask);

    public override void Finished()
    {
        PoolManager.Instance.ReturnToPool(point);
        base.Finished();
    }

    /// <summary>Whoever waits for him there lets him get out first.</summary>
    public bool WantsHimOut => Riding.inVehicle && HeIsWithin(LastSteps, PointPosition);

    public override StepHint Hint => Riding.inVehicle
        ? !WantsHimOut ? default
            : Flies ? new(Key.None, "Land first. The last steps are on foot") : new(WayOut, "Get out. The last steps are on foot")
        : HeIsWithin(LongWay, PointPosition) ? default : new(Key.M, "Map: a long way, and roofs are quick");
}
