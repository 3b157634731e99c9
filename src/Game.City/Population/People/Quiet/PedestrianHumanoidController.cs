namespace Game.Enemy;

/// <summary>Strolls along the pavements, from corner to corner. Who stands in the way for long makes him turn back.</summary>
public sealed partial class PedestrianHumanoidController : SimpleHumanoidController
{
    const float StayTimeout = 4;            // seconds
    const float SameSpot = 2;               // metres
    const int MostTurns = 2;
    const float LeastStep = 0.25f;          // metres in half a second; less is walking on the spot, against something too low to see
    const float DetourTime = 1.5f, DetourLength = 2;    // seconds, metres
    const float KneeHeight = 0.6f;          // metres, where benches and planters are

    static readonly float[] detours = [50, -50, 90, -90];   // degrees from his way

    readonly SlowUpdateProc slowUpdateProc;
    RoadMapPoint? currentFromPoint, currentToPoint;
    RoadMap? map;
    int currentLine;
    float stayingTime, detour;              // seconds; the latter until he returns to his way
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
        (turns, detour) = (0, 0);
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
        EndDetour();
        stayingTime = 0;
    }

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    void ChooseWay()
    {
        if (currentFromPoint == null || currentToPoint == null) return;
        var place = CurrentControlledNpc!.Transform.Position;
        float time = slowUpdateProc.DeltaTime;
        bool getsOn = IsMoving && Vector3.Distance(place, lastPlace) > LeastStep;
        if (detour > 0)
        {
            detour -= time;
            if (detour <= 0 || !IsMoving) EndDetour();
        }
        else if (!IsMoving && ObstacleSensor.CanMove)
        {
            TrafficManager.Instance.GetNextRoute(map!, ref currentFromPoint, ref currentToPoint, ref currentLine);
            RecalcMovePoint();
        }
        else if (IsMoving && !getsOn && stayingTime > 0) StepAside(place);
        if (stayingTime > StayTimeout)
        {
            (currentFromPoint, currentToPoint, detour) = (currentToPoint, currentFromPoint, 0);
            RecalcMovePoint();
            turns = Vector3.Distance(turnedAt, lastPlace) < SameSpot ? turns + 1 : 0;
            turnedAt = lastPlace;
        }
        if (turns >= MostTurns && !CameraManager.IsInCameraFrustrum(place))
        {
            PoolManager.Instance.ReturnToPool(CurrentControlledNpc);        // he is wedged, and would march there for good
            return;
        }
        stayingTime = getsOn && detour <= 0 ? 0 : stayingTime + time;
        lastPlace = place;
    }

    /// <summary>Something reaches into his way, a bench or a corner: past it on the side that is freer.</summary>
    void StepAside(Vector3 place)
    {
        Vector3 ahead = (movePoint - place).Level.Normalized, best = ahead;
        float farthest = 0;
        foreach (float angle in detours)
        {
            var way = Vector3.Transform(ahead, Rotations.About(Vector3.UnitY, angle));
            bool isBlocked = World.Physics.Queries.Sweep(place + Vector3.UnitY * KneeHeight, KneeHeight / 2, way, DetourLength, out var thing,
                Layers.Solids, CurrentControlledNpc!.NPCRigidbody, withTriggers: false);
            float free = isBlocked ? thing.Distance : DetourLength;
            if (free > farthest) (best, farthest) = (way, free);
        }
        SetMovePoint(place + best * (DetourLength + StoppingDistance));
        detour = DetourTime;
    }

    void EndDetour()
    {
        detour = 0;
        TrafficManager.Instance.CalcTargetSidewalkPoint(map!, currentFromPoint!, currentToPoint!, currentLine, out _, out var end);
        SetMovePoint(end);
    }
}
