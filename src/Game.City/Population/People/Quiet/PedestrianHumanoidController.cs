namespace Game.Enemy;

/// <summary>Strolls along the pavements, from corner to corner. Who stands in the way for long makes him turn back.</summary>
public sealed partial class PedestrianHumanoidController : SimpleHumanoidController
{
    const float StayTimeout = 4;            // seconds
    const float SameSpot = 2;               // metres
    const int MostTurns = 2;
    const float LeastStep = 0.1f;           // metres in half a second; less is walking on the spot, against something too low to see

    readonly SlowUpdateProc slowUpdateProc;
    RoadMapPoint? currentFromPoint, currentToPoint;
    RoadMap? map;
    int currentLine;
    float stayingTime;
    Vector3 lastPlace, turnedAt;
    int turns;                              // at the same spot

    /// <summary>Where he will turn next.</summary>
    public Vector3 Destination => currentToPoint?.Point ?? Transform.Position;

    public PedestrianHumanoidController() => slowUpdateProc = new(ChooseWay, 0.5f);

    public override void Init(BaseNPC controlledNPC)
    {
        base.Init(controlledNPC);
        if (currentFromPoint != null) return;
        var traffic = TrafficManager.Instance;
        map = traffic.m_RoadMapPedestrian;
        currentFromPoint = traffic.FindClosestPedestrianPoint(controlledNPC.Transform.Position);
        if (map == null || currentFromPoint == null) return;
        currentLine = World.Random.Whole(1, currentFromPoint.LineCount);
        currentToPoint = TrafficManager.BestDestinationPoint(map, currentFromPoint);
        RecalcMovePoint();
    }

    public override void DeInit()
    {
        currentFromPoint = currentToPoint = null;
        turns = 0;
        Drift(false);
        base.DeInit();
    }

    public void InitPedestrianPath(RoadMap map, RoadMapPoint fromPoint, RoadMapPoint toPoint, int line)
    {
        (this.map, currentFromPoint, currentToPoint, currentLine) = (map, fromPoint, toPoint, line);
        RecalcMovePoint();
    }

    void RecalcMovePoint()
    {
        TrafficManager.Instance.CalcTargetSidewalkPoint(map!, currentFromPoint!, currentToPoint!, currentLine, out _, out var end);
        SetMovePoint(end);
        stayingTime = 0;
    }

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    void ChooseWay()
    {
        if (currentFromPoint == null || currentToPoint == null) return;
        if (!IsMoving && ObstacleSensor.CanMove)
        {
            TrafficManager.Instance.GetNextRoute(map!, ref currentFromPoint, ref currentToPoint, ref currentLine);
            RecalcMovePoint();
        }
        if (stayingTime > StayTimeout)
        {
            (currentFromPoint, currentToPoint) = (currentToPoint, currentFromPoint);
            RecalcMovePoint();
            turns = Vector3.Distance(turnedAt, lastPlace) < SameSpot ? turns + 1 : 0;
            turnedAt = lastPlace;
        }
        var place = CurrentControlledNpc!.Transform.Position;
        if (turns >= MostTurns && !CameraManager.IsInCameraFrustrum(place))
        {
            PoolManager.Instance.ReturnToPool(CurrentControlledNpc);        // he is wedged, and would march there for good
            return;
        }
        bool getsOn = IsMoving && Vector3.Distance(place, lastPlace) > LeastStep;
        stayingTime = getsOn ? 0 : stayingTime + slowUpdateProc.DeltaTime;
        lastPlace = place;
    }
}
