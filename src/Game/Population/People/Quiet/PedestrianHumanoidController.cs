/*
 * Leads a walker over the pavement map from one point to the next. Init looks for a route near
 * him, unless InitPedestrianPath has already given him one. Step only drives slowUpdateProc, which
 * calls ChooseWay to take the next route on arrival or to turn round after a long wait. Each new
 * route ends in RecalcMovePoint, which sets the target and starts the waiting time afresh.
 */
namespace Game.Enemy;

/// <summary>Strolls along the pavements, from corner to corner. Who stands in the way for long makes him turn back.</summary>
public sealed class PedestrianHumanoidController : SimpleHumanoidController
{
    const float StayTimeout = 4;            // seconds

    readonly SlowUpdateProc slowUpdateProc;
    RoadMapPoint? currentFromPoint, currentToPoint;
    RoadMap? map;
    int currentLine;
    float stayingTime;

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
        // Without this the next Init would keep the old route, wherever he then stands.
        currentFromPoint = currentToPoint = null;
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
        // A destination is set only together with a map, so this test also covers the map used
        // below.
        if (currentFromPoint == null || currentToPoint == null) return;
        // Standing with a free way ahead means that he has arrived; standing before an obstacle
        // only adds to stayingTime.
        if (!IsMoving && ObstacleSensor.CanMove)
        {
            TrafficManager.Instance.GetNextRoute(map!, ref currentFromPoint, ref currentToPoint, ref currentLine);
            RecalcMovePoint();
        }
        if (stayingTime > StayTimeout)
        {
            (currentFromPoint, currentToPoint) = (currentToPoint, currentFromPoint);
            RecalcMovePoint();
        }
        // Added after the test above, so he turns at the call after the sum has passed the limit.
        // With 0.5 s between calls, nine of them make 4.5 and the tenth turns him.
        stayingTime = IsMoving ? 0 : stayingTime + slowUpdateProc.DeltaTime;
    }
}
