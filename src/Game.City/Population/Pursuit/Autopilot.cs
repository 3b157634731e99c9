/*
 * Drives a car either after the hero or round a list of waypoints. InitChase and InitWaypointTour
 * both go through Init, which binds the pilot to a car; DeInit lets go of it, and isWorking tells
 * whether Step may act in between. Each step measures the speed, lets Chase or Tour choose a
 * point, and turns that into throttle and steering by Follow, straight or along the agent's route,
 * before Drive applies them. The sensors' bits gathered since the last step are used up on the way
 * and cleared at its end.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Vehicle;

/// <summary>
/// Chases the hero by car. Far away it follows the streets, near him it heads for a point just before him. Where he stands still it
/// stops and lets the crew out.
/// </summary>
public partial class Autopilot : Component
{
    public enum Tactic { Chase, WaypointTour }

    const float SpeedLimit = 100;                       // kilometres per hour
    const float CheckDistance = 10;                     // metres to a waypoint
    const float CheckChaseDistance = 2, NavigatorToUseDistance = 30, TargetForwardShift = 5;
    const float StabilizationForce = 1_000_000;
    const float ToMetres = 1 / 3.6f;
    const float Grip = 7, Crawl = 15, FastestTurn = 8;              // metres per second squared, kilometres per hour, metres per second
    const float Calm = 4, BeforeQuay = 8;               // metres per second squared, metres

    public SceneObject? Triggers;                       // holds the five sensors
    public Agent NavMeshAgent = null!;
    public int DropPassengersBlockingLayer = Layers.Ground;
    public float MaxDistanceToDrop = 20;                // metres
    public Action? m_OnInit, m_DeInit;

    readonly SlowUpdateProc slowUpdateProc;
    readonly List<RoadWheel> wheels = [];
    protected DrivableVehicle? drivableVehicle;
    protected Body rootBody = null!;
    SteeringWheels? steeringWheels;
    SoundSource? engineAudioSource;
    Tactic tactic;
    Transform[] waypoints = [];
    int waypointIndex;
    float speed, cruiseVel;                             // metres per second, and kilometres per hour wanted
    /// <summary>
    /// One clock for all destinations, whoever sets them: SetDestination compares its timeOut with
    /// it.
    /// </summary>
    double lastTimeSetDestination;
    protected bool isWorking;

    public Autopilot() => slowUpdateProc = new(UpdateSensors, 0.5f);

    public DrivableVehicle? Vehicle => drivableVehicle;
    public Body Root => rootBody;

    protected override void Created()
    {
        engineAudioSource = Object.Find<SoundSource>();
        FindSensors();
    }

    // ---- beginning and end ---------------------------------------------------------------------------------------------

    public void InitChase(Body vehicleBody)
    {
        Init(Tactic.Chase, vehicleBody);
        cruiseVel = drivableVehicle!.MaxSpeed;
        FaceTheWay();
        // Only now, since FaceTheWay may have turned the car and has asked for the route whose
        // bends limit the speed. A car that can do 150 starts at 100 kilometres per hour, or 27.8
        // metres per second, unless a bend allows less.
        vehicleBody.Velocity = vehicleBody.Transform.Forward
            * MathF.Min(MathF.Min(cruiseVel, SpeedLimit) * ToMetres, NavMeshAgent.SpeedForBends(Grip));
        m_OnInit.Raise();
    }

    /// <summary>Nobody has seen it yet, and a turn in a narrow street would cost it ten seconds.</summary>
    void FaceTheWay()
    {
        var own = rootBody.Transform;
        NavMeshAgent.GoTo(Target.Transform.Position);
        // A negative product means that the route leads off behind the car, which is then turned
        // half round on the spot.
        if (Vector3.Dot(NavMeshAgent.DesiredVelocity, own.Forward) < 0) own.Rotation = Rotations.About(own.Up, 180) * own.Rotation;
    }

    public void InitWaypointTour(Transform[] waypoints, Body vehicleBody)
    {
        Init(Tactic.WaypointTour, vehicleBody);
        this.waypoints = waypoints;
        // A random share of 20 to 70 percent of what the car can do: at 200 kilometres per hour a
        // draw of 50 gives 100.
        cruiseVel = MathF.Min(drivableVehicle!.MaxSpeed * World.Random.Below(20, 70) / 100, SpeedLimit);
        if (waypoints.Length < 2) return;
        var place = vehicleBody.Transform.Position;
        var nearest = waypoints.MinBy(waypoint => Vector3.Distance(waypoint.Position, place))!;
        waypointIndex = Array.IndexOf(waypoints, nearest);
        // No time-out, or a destination set a moment ago would keep this one from being taken.
        SetDestination(nearest.Position, timeOut: 0);
    }

    /// <summary>
    /// Sets isWorking last, so that Step and the sensors leave the car alone until vehicle, wheels
    /// and boxes are in place.
    /// </summary>
    public void Init(Tactic tactic, Body vehicleBody)
    {
        (this.tactic, rootBody) = (tactic, vehicleBody);
        drivableVehicle = vehicleBody.Object.Get<DrivableVehicle>();
        steeringWheels = vehicleBody.Object.FindBelow<SteeringWheels>();
        wheels.Clear();
        if (vehicleBody.Object.Find<WheelSet>() is { } set) wheels.AddRange(set.Wheels);
        if (engineAudioSource != null && drivableVehicle.SoundsPrefab?.EngineSounds is { Count: > 0 } engine)
        {
            engineAudioSource.Sound = engine[0];
            engineAudioSource.Play();
        }
        Brake(0);
        InitSensors(drivableVehicle.VehicleSpecificPrefab);
        NavMeshAgent.Object.IsOn = true;
        NavMeshAgent.Transform.PlaceLocally(Vector3.Zero, Quaternion.Identity);
        (isWorking, withoutProgress) = (true, 0);
    }

    /// <summary>
    /// Undoes Init. The wheels belong to the car, which outlasts this drive, so their torques and
    /// angles are zeroed before the list forgets them.
    /// </summary>
    public void DeInit()
    {
        isWorking = false;
        NavMeshAgent.Forget();
        NavMeshAgent.Object.IsOn = false;
        (speed, stackTimer, exitBlockTime, stackSteerSign, isStacked) = (0, 0, 0, 0, false);
        engineAudioSource?.Sound = null;
        foreach (var wheel in wheels) wheel.BrakeTorque = wheel.MotorTorque = wheel.SteerAngle = 0;
        wheels.Clear();
        (waypoints, instanceDriver, drivableVehicle, steeringWheels) = ([], null, null, null);
        (DriverExit, DriverWasKilled) = (false, false);
        m_DeInit.Raise();
    }

    // ---- each step -----------------------------------------------------------------------------------------------------

    protected override void Step()
    {
        if (!isWorking) return;
        if (drivableVehicle!.DeepInWater)
        {
            Halt();
            return;
        }
        if (IsLost()) GiveUp();
        // Asked again because GiveUp may have ended the work, and with it the vehicle that the
        // rest relies on.
        if (!isWorking) return;
        slowUpdateProc.ProceedOnFixedUpdate();
        // Only the part along the car's nose, so it is negative in reverse and leaves out sideways
        // sliding. What follows in this step relies on it.
        speed = Vector3.Dot(rootBody.Velocity, rootBody.Transform.Forward);
        NoticeStacking();
        if (tactic == Tactic.Chase) Chase();
        else if (waypoints.Length > 0) Tour();
        // Chase may have let the crew out and the vehicle may be gone by now, hence the question
        // mark.
        drivableVehicle?.ApplyStabilization(Clock.StepLength * StabilizationForce);
        DropSensorsStatus();
    }

    protected override void Frame()
    {
        // Undoes whatever the agent has moved by itself: it only shows the way, while the car does
        // the driving.
        if (isWorking) NavMeshAgent.Transform.PlaceLocally(Vector3.Zero, Quaternion.Identity);
    }

    void Chase()
    {
        var target = Target;
        var lostAt = LostAt;
        Vector3 place = rootBody.Transform.Position, ahead = lostAt ?? target.Transform.Position + target.Transform.Forward * TargetForwardShift;
        // Height is left out, and it is measured to the target himself, not to the point 5 metres
        // before him that the car heads for.
        float distance = ((lostAt ?? target.Transform.Position) - place).Level.Length();
        if (exitBlockTime > 0) exitBlockTime -= Clock.StepLength;
        float throttle, steer;
        // Only along the ground: whoever is thrown over seems to fall until he gets up. Whoever swims is awaited on the quay.
        bool isStill = Swims ? distance < NavigatorToUseDistance || IsWhereTheStreetEnds(distance)
            : (distance < MaxDistanceToDrop || IsWhereTheStreetEnds(distance))
                && (lostAt != null || target.Velocity.Level.Length() < MaxTargetVelocityToDrop * ToMetres);
        if (isStill)
        {
            // Turns the car parallel to the way the target faces instead of pointing at him: 0
            // when aligned, full lock at a right angle.
            steer = Vector3.Dot(target.Transform.Forward, rootBody.Transform.Right);
            throttle = ProceedSensors(ref steer, wanted: 0);
            if (speed < MaxSpeedToDrop && exitBlockTime <= 0 && MayDrop())
            {
                // The pilot stops before the crew gets out, and the return skips Drive, so nothing
                // moves the car on from here.
                isWorking = false;
                DropPassangers();
                return;
            }
        }
        else
        {
            // Beyond 30 metres the route counts, renewed once a second at most. Nearer, the car
            // heads straight for the point and wants no more speed within 2 metres of it.
            if (distance > NavigatorToUseDistance)
            {
                SetDestination(ahead, timeOut: 1);
                throttle = FollowRoute(out steer);
            }
            else throttle = Follow(ahead - place, (ahead - place).Level.Length() < CheckChaseDistance ? 0 : cruiseVel, out steer);
        }
        Drive(throttle, steer);
    }

    void Tour()
    {
        // After the last waypoint comes the first again: of four, index 3 is followed by 0.
        if (Vector3.Distance(rootBody.Transform.Position, waypoints[waypointIndex].Position) < CheckDistance)
            waypointIndex = (waypointIndex + 1) % waypoints.Length;
        SetDestination(waypoints[waypointIndex].Position, timeOut: 1);
        float throttle = FollowRoute(out float steer);
        Drive(throttle, steer);
    }

    float FollowRoute(out float steer)
    {
        // The agent gives metres per second and Follow wants kilometres per hour: 10 becomes 36.
        // However sharp the bend, it asks for at least Crawl, unless cruiseVel is lower still.
        float throttle = Follow(NavMeshAgent.DesiredVelocity, MathF.Min(cruiseVel, MathF.Max(Crawl, NavMeshAgent.SpeedForBends(Grip) / ToMetres)), out steer);
        // Where the route falls short of its goal, the speed must allow a gentle stop 8 metres
        // before its end. With 18 metres left that is the root of 2 * 4 * 10, about 8.9 metres per
        // second; whoever does 12 brakes fully, and at exactly 8.9 the throttle is 0.
        return speed < SpeedForItsEnd ? throttle : Math.Clamp(SpeedForItsEnd - speed, -1, 1);
    }

    /// <summary>Where he can't be reached by car it may end at a quay or above a bank.</summary>
    float SpeedForItsEnd => NavMeshAgent.ReachesDestination ? float.PositiveInfinity
        : MathF.Sqrt(2 * Calm * MathF.Max(0, NavMeshAgent.RemainingDistance - BeforeQuay));

    /// <summary>Full lock and slowly round where it goes back, once it has braked: at full speed it would end in a shop's window.</summary>
    float Follow(Vector3 way, float wanted, out float steer)
    {
        way = way.Normalized;
        // The sine of the angle to the way: 30 degrees to the right give 0.5.
        steer = Vector3.Dot(way, rootBody.Transform.Right);
        // Behind the car that sine shrinks again, so the sign alone decides. Above 8 metres per
        // second it goes straight on and slows down first; at a cruiseVel of 100 it wants 10.
        if (Vector3.Dot(way, rootBody.Transform.Forward) < 0)
            (steer, wanted) = (speed > FastestTurn ? 0 : SignOf(steer), MathF.Min(wanted, cruiseVel * 0.1f));
        // The sensors may bend the steering and yield the throttle; ProceedStack comes after them
        // and can override both.
        float throttle = ProceedSensors(ref steer, wanted);
        ProceedStack(ref throttle, ref steer);
        return throttle;
    }

    void SetDestination(Vector3 point, float timeOut)
    {
        if (Clock.SceneTime - lastTimeSetDestination < timeOut) return;
        NavMeshAgent.GoTo(point);
        lastTimeSetDestination = Clock.SceneTime;
    }

    /// <summary>
    /// Worked out anew at each reading, so the chase changes over by itself when the hero gets into
    /// a vehicle or out of it.
    /// </summary>
    static Body Target => PlayerInteractionsManager.Instance is { } riding && riding.IsDrivingAVehicle()
        ? riding.LastDrivableVehicle!.MainRigidbody : PlayerInteractionsManager.Instance.Player.rigidbody;

    /// <summary>There the crew gets out and looks round.</summary>
    Vector3? LostAt => TrafficManager.InstanceExists && drivableVehicle!.GetVehicleStatus().Faction == Faction.Police ? TrafficManager.Instance.LostAt : null;

    static bool Swims => PlayerInteractionsManager.Instance is var riding && !riding.IsDrivingAVehicle() && riding.Player.IsInWater;

    /// <summary>
    /// Zero counts as right. For a point exactly behind, Math.Sign would give no lock at all, and
    /// the car would not turn.
    /// </summary>
    static float SignOf(float value) => value < 0 ? -1 : 1;
}
