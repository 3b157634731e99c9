namespace Game.Traffic;

/// <summary>Drives a car along the lanes of the city. It stops for whatever stands ahead, red lights included.</summary>
public sealed partial class TrafficDriver : Component
{
    const float StabilizationForce = 1_000_000;
    const float LineFollowAccuracy = 0.1f, ReturnToLineSpeed = 3;
    const float SpeedAccuracy = 0.1f, MinSpeedValue = 0.2f;
    const float NextLinkDistance = 3;                   // metres
    const float StayTimeout = 0.3f;                     // seconds until a road counts as free
    const float CollideTriggerSpeedCoef = 1.2f, MinTriggerSize = 2;         // seconds, metres that he looks ahead
    const float SpeedLimitDistance = 30, SpeedLimit = 100;                  // metres, kilometres per hour
    const float OnBrakeForceMultiplier = 3, OnBrakeForceRate = 3, AccelerationImitationRate = 0.4f;
    const float MinPitch = 0.35f, MaxPitch = 1.1f;
    const float Oncoming = -0.7f;                       // cosine between two ways
    const float Shaking = 0.3f;                         // metres per second of a parked car
    const float LaneRoom = 2;                           // metres between the middles of two cars that pass each other
    const float CalculateStartSpeedTime = 1, SettlingTime = 2;              // seconds
    const float TorqueShare = 1 / 60f;                  // the wheels help a little; a force pushes the car
    const float ToMetres = 1 / 3.6f;
    const float Dawdling = 20;                          // kilometres per hour, so that whoever runs after him catches up

    public SoundSource? EngineAudioSource;

    readonly SlowUpdateProc slowUpdateProc;
    readonly List<RoadWheel> wheels = [];
    BoxCollider trigger = null!;
    DrivableVehicle? car;
    VehicleSpecific specifics = null!;
    SteeringWheels? steeringWheels;
    WheelSet? wheelSet;
    Body body = null!;
    RoadMap map = null!;
    RoadMapPoint fromPoint = null!, toPoint = null!;
    Vector3 startLine, target, initPoint;
    double initTime;
    int line;
    float nose;                                         // metres from his seat to the bumper
    float cruiseVel, speed, steer, stayTimeout, accelerationImitation, onBrakeForceMultiplier;
    bool roadBlocked, isStarting, hasNews;
    DrivableVehicle? carAhead;
    bool redLightAhead;

    public TrafficDriver() => slowUpdateProc = new(SlowUpdate, 0.5f);

    public bool IsControlled { get; private set; }

    /// <summary>The end of the street that he drives along.</summary>
    public Vector3 Destination => toPoint.Point;

    /// <summary>It was closed after he had turned into it.</summary>
    public bool IsOnClosedWay => TrafficManager.Instance.IsClosed(fromPoint, toPoint);

    /// <summary>Seconds since he began.</summary>
    public float OnTheWay => (float)(Clock.SceneTime - initTime);

    public Vector3 Rear => body.Transform.Position - body.Transform.Forward * (specifics.MaxLength / 2);

    protected override void Created() => trigger = Object.Get<BoxCollider>();

    public void Init(RoadMap map, Body rb, Transform initialPoint, RoadMapPoint fromPoint, RoadMapPoint toPoint, int line)
    {
        (this.map, body, this.fromPoint, this.toPoint, this.line) = (map, rb, fromPoint, toPoint, line);
        (IsControlled, roadBlocked, stayTimeout, initPoint, initTime) = (true, false, 0, fromPoint.Point, Clock.SceneTime);
        accelerationImitation = 1;
        BeginWay();
        BeginPatient();
        Transform.Place(initialPoint.Position, initialPoint.Rotation);
        TrafficManager.Instance.CalcTargetPoint(map, fromPoint, toPoint, line, out startLine, out target);
        PlanWay();

        car = rb.Object.Get<DrivableVehicle>();
        car.TrafficDriver = this;
        specifics = car.VehicleSpecificPrefab;
        nose = specifics.MaxLength / 2 - car.Transform.ToLocal(initialPoint.Position).Z;
        steeringWheels = rb.Object.FindBelow<SteeringWheels>();
        wheels.Clear();
        wheelSet = rb.Object.Find<WheelSet>();
        wheelSet?.TakesTurns = true;
        if (wheelSet != null) wheels.AddRange(wheelSet.Wheels);
        foreach (var wheel in wheels) wheel.MotorTorque = wheel.BrakeTorque = 0;
        car.ConstraintsSetup(true);
        cruiseVel = MathF.Min(car.MaxSpeed * World.Random.Below(20, 40) / 100, SpeedLimit);
        (free, toLine, stepsToLook) = (FreeLane(), WayToLine(), StepsToLook);
        StartRoutine(FindStartSpeed());
        LookAhead(speed);
        if (EngineAudioSource == null || car.SoundsPrefab?.EngineSounds is not { Count: > 0 } engine) return;
        EngineAudioSource.Sound = engine[0];
        EngineAudioSource.Play();
    }

    public void Dawdle() => cruiseVel = Dawdling;

    public void DeInit()
    {
        EngineAudioSource?.Stop();
        TrafficManager.Instance.Crossings.Leave(this);
        wheelSet?.TakesTurns = false;
        IsControlled = false;
        car?.TrafficDriver = null;
        car = null;
    }

    public void DestroyVehicle() => TrafficManager.Instance.TrafficVehicleOutOfRange(car!);

    /// <summary>As fast as the car ahead, standing before a red light, or on its way: nobody should see a car begin.</summary>
    IEnumerator<Wait> FindStartSpeed()
    {
        (isStarting, hasNews) = (true, false);
        for (float left = CalculateStartSpeedTime; left > 0 && !hasNews; left -= Clock.FrameTime)
        {
            if (carAhead != null && Vector3.Dot(carAhead.Transform.Forward, body.Transform.Forward) > 0.99f)
            {
                body.Velocity = carAhead.MainRigidbody.Velocity;
                hasNews = true;
            }
            else if (redLightAhead)
            {
                body.Velocity = Vector3.Zero;
                hasNews = true;
            }
            else yield return Wait.EndOfFrame;
        }
        // Whoever begins before a junction has chosen his next lane by now: along that he would slide sideways over the pavement.
        if (!hasNews) body.Velocity = body.Transform.Forward * CalcCurrentCruiseVel();
        (isStarting, carAhead, redLightAhead) = (false, null, false);
    }

    protected override void TriggerStayed(Collider other)
    {
        if (!IsControlled || other.Body == body || other.IsTrigger && other.Layer != Layers.TrafficPseudoObstacles) return;
        if (pushing > 0 && (other.Layer == Layers.BigDynamic || other == obstacle)) return;
        bool isLight = other.Layer == Layers.TrafficPseudoObstacles;
        if (isLight ? isCrossing || IsPressed || !IsMeantForMe(other.Transform.Forward) : IsBesideLane(other)) return;
        (stayTimeout, roadBlocked, waitsForLight, obstacle) = (StayTimeout, true, isLight, other);
        if (isStarting) (carAhead, redLightAhead) = (other.Object.FindAbove<DrivableVehicle>(), isLight);
    }

    /// <summary>Whoever turns at a crossing brushes past the red lights of other streets, and would stand in its middle.</summary>
    bool IsMeantForMe(Vector3 lightFaces) => Vector3.Dot(lightFaces, Transform.Forward) < -0.5f;

    /// <summary>
    /// No lane leads through what stands fast, none through a parked car, and none through who comes from where he goes: all may lie straight ahead of
    /// somebody in a bend, and two who turned at a junction waited nose to nose.
    /// </summary>
    bool IsBesideLane(Collider other)
    {
        if (other.Body is not { } car) return true;
        if (IsGuest(car)) return false;
        var lane = (target - startLine).Level.Normalized;
        if (other.Layer != Layers.BigDynamic || !IsParked(other, car) && Vector3.Dot(car.Transform.Forward, lane) > Oncoming) return false;
        return Vector3.Cross(lane, (car.Transform.Position - startLine).Level).Length() > LaneRoom;
    }

    /// <summary>Others may shake it, or the hero sit on its roof.</summary>
    static bool IsParked(Collider part, Body car)
        => car.IsAsleep || car.Velocity.LengthSquared() < Shaking * Shaking && part.Object.FindAbove<DrivableVehicle>() is { TrafficDriver: null };

    // ---- driving -------------------------------------------------------------------------------------------------------

    /// <summary>The hero makes for this door.</summary>
    bool IsHailed => PlayerInteractionsManager.Instance is { } riding && riding.LastDrivableVehicle == car && riding.Player.MoveToCar;

    float CalcCurrentCruiseVel()
    {
        if (roadBlocked || HasToWait || IsHailed || IsCutOff) return 0;
        bool isNear = Vector3.Distance(body.Transform.Position, toPoint.Point) < SpeedLimitDistance;
        float cruise = IsPressed ? MathF.Max(cruiseVel, Hurry) : cruiseVel, limit = isBeforeCorner ? TurnLimit : isNear ? toPoint.SpeedLimit : cruise;
        if (pushing > 0 && obstacle.IsAlive && obstacle.Layer == Layers.Character) limit = Nudge;
        return MathF.Min(MathF.Min(cruise, limit) * ToMetres, SafeSpeed);
    }

    protected override void Step()
    {
        if (!IsControlled || car is not { OnGround: true }) return;
        const float time = Clock.StepLength;
        Klaxon(time);
        GetFree(time);
        if (stayTimeout < 0) (stayTimeout, roadBlocked) = (0, false);
        else if (stayTimeout > 0) stayTimeout -= time;

        var place = body.Transform.Position;
        FindWay(place);
        WatchLane();
        var (way, alignment) = FollowLine(place);
        speed = Vector3.Dot(body.Velocity, body.Transform.Forward);
        float cruise = CalcCurrentCruiseVel(), error = cruise * MathF.Max(MathF.Abs(alignment), MinSpeedValue) - speed;
        float throttle = backing > 0 ? speed > (IsFrightened ? -Reverse : -BackingSpeed) ? -1 : 0 : MathF.Abs(error) <= SpeedAccuracy ? 0 : MathF.Sign(error);
        bool brakes = throttle * (speed < 0 ? -1 : 1) < 0;
        accelerationImitation = cruise == 0 && backing <= 0 ? 0 : Blend.Linear(accelerationImitation, 1, time * AccelerationImitationRate);
        onBrakeForceMultiplier = brakes ? Blend.Linear(onBrakeForceMultiplier, OnBrakeForceMultiplier, time * OnBrakeForceRate) : 0;
        EngineAudioSource?.Pitch = Blend.Linear(EngineAudioSource.Pitch, Math.Clamp(accelerationImitation + MinPitch, MinPitch, MaxPitch), time);

        float pull = throttle * specifics.PullForce * time * (brakes ? onBrakeForceMultiplier : accelerationImitation);
        body.Add(Push.Force, body.Transform.Forward * pull);
        float brake = cruise == 0 && brakes ? specifics.BrakeTorque : 0;        // the push alone comes too late behind a queue
        foreach (var wheel in wheels)
            (wheel.MotorTorque, wheel.BrakeTorque) = (accelerationImitation * throttle * specifics.EngineTorque * TorqueShare / wheels.Count, brake);
        Steer(way, time);
        car.ApplyStabilization(time * StabilizationForce);
        slowUpdateProc.ProceedOnFixedUpdate();
    }

    /// <summary>Who has left his lane steers back harder, and slower.</summary>
    (Vector3 Way, float Alignment) FollowLine(Vector3 place)
    {
        if (IsBeforeCorner(place))
        {
            var ahead = (corner - place).Normalized;
            return (ahead, Vector3.Dot(body.Transform.Forward, ahead));
        }
        Vector3 lane = (target - startLine).Normalized, left = Vector3.Cross(lane, Vector3.UnitY).Normalized, toTarget = target - place;
        var way = toTarget.Normalized;
        if (pushing > 0 && goesAround && backing <= 0 && Vector3.Dot(toTarget, left) > -FarthestAside)
        {
            way = (way + left * Aside).Normalized;
            return (way, Vector3.Dot(body.Transform.Forward, way) / 2);
        }
        float alignment = Vector3.Dot(body.Transform.Forward, way);
        if (MathF.Abs(Vector3.Dot(toTarget, left)) <= TrafficManager.Instance.RoadLineSize * LineFollowAccuracy) return (way, alignment);
        return ((way + ReturnToLineSpeed * Vector3.Dot(way, left) * left).Normalized, alignment / 2);
    }

    void Steer(Vector3 way, float time)
    {
        steer = Vector3.Dot(way, body.Transform.Right) * (backing > 0 ? -1 : 1);
        body.AddTurn(Push.Force, body.Transform.Up * ((speed < 0 ? -1 : 1) * steer * specifics.RotateForce * time));
        if (steeringWheels == null) return;
        float angle = (1 - MathF.Abs(speed) / (car!.MaxSpeed * 1.2f * ToMetres)) * steer * specifics.SteerMaxAngle;
        car.SteerStabilization(angle);
        foreach (var wheel in steeringWheels.Wheels) wheel.SteerAngle = angle;
    }

    void SlowUpdate()
    {
        LookAhead(MathF.Abs(speed));
        LookInTheMirror();
        GetAway();
        if (car == null) return;            // he has got out
        var sectors = SectorManager.Instance;
        if (standing < (isCrossing ? ClearsJunctionTime : GivesUpTime) && sectors.IsInActiveSector(body.Transform.Position)) return;
        if (Clock.SceneTime - initTime < SettlingTime && sectors.IsInActiveSector(initPoint)) return;
        if (!TrafficManager.IsInSight(body.Transform.Position) || HasLostHope) DestroyVehicle();
    }

    /// <summary>
    /// From the bumper as far as he would come: whoever begins still stands, but will drive in a moment. Somebody beside the door holds up nobody.
    /// </summary>
    void LookAhead(float speed)
    {
        float length = MinTriggerSize + (isStarting ? cruiseVel * ToMetres : speed) * CollideTriggerSpeedCoef;
        trigger.Size = trigger.Size with { Z = length };
        trigger.Centre = new(0, trigger.Size.Y * 0.51f, nose + length * 0.5f);
    }
}
