namespace Game.Cars;

/// <summary>
/// A computer at the wheel of a race car. It drives at the marker that runs ahead of it, a little to one side and then to the other, slows
/// down for what it sees coming, gives way after a touch, and now and then gets a bend wrong.
/// </summary>
public sealed partial class AiControl : Component
{
    public enum BrakeCondition { NeverBrake, TargetDirectionDiference, TargetDistance }

    public BrakeCondition _brakeCondition = BrakeCondition.TargetDistance;
    public float _cautiousSpeedFactor = 0.05f;          // of the top speed, with all caution
    public float _cautiousMaxAngle = 50;                // degrees of a bend that ask for it
    public float _cautiousMaxDistance = 100;            // metres
    public float _cautiousAngularVelocityFactor = 30;   // degrees for each radian per second by which it turns
    public float _steerSensitivity = 0.05f, _accelSensitivity = 0.04f, _brakeSensitivity = 1;
    public float _lateralWanderDistance = 3, _lateralWanderSpeed = 0.1f;        // metres, per second
    public float _accelWanderAmount = 0.1f, _accelWanderSpeed = 0.1f;
    public bool _start;
    public Transform? _target;
    public bool _StopWhenTargetReached;
    public float _reachTargetThreshold = 2;             // metres

    /// <summary>Metres that it looks ahead for bends, and brakes for them in time.</summary>
    public float Foresight;

    /// <summary>How often it brakes too late: seconds between two such moments, on average. 0: never.</summary>
    public float MistakeEvery;

    /// <summary>Whom it drives round instead of into.</summary>
    public IReadOnlyList<CarEngine> Field = [];

    const float AvoidTime = 1, AvoidSlowdown = 0.5f;    // seconds, share of the speed
    const float LooksAhead = 7, LooksLater = 1.1f;      // metres, and seconds of coming nearer
    const float Beside = 3, Narrow = 2.4f, RoadSide = 6;        // metres between two middles, below which they would touch, and of the road
    const float Lifts = 0.85f;              // share of the speed while there is no way past
    const float HeadingFrom = 0.1f;                     // of the top speed, from which its way counts more than its nose
    const float MistakeTime = 2, Overconfidence = 0.45f;     // seconds, and the share of caution that is left in them
    const float Corners = 0.9f, TooFast = 1.35f;        // share of the tyres' hold; of the right speed, with a mistake
    const float Early = 10, Stride = 10;                // metres
    const float StuckSpeed = 6, StuckTime = 1.5f, BackTime = 1.3f;      // as `CurrentSpeed` counts; seconds

    CarEngine _carEngine = null!;
    TrackManager track = null!;
    RoadCar pedals = null!;
    Body _rigidbody = null!;
    float _randomPerlin, _avoidOtherCarSlowdown, _avoidPathOffset, stuck;
    double _avoidOtherCarTime, mistakeEnds, nextMistake, backEnds;

    protected override void Created()
    {
        (_carEngine, pedals) = (Object.Get<CarEngine>(), Object.Get<RoadCar>());
        (_rigidbody, track) = (Object.Get<Body>(), Object.Get<TrackManager>());
        _randomPerlin = World.Random.Between(0, 100);
        PlanMistake();
    }

    public void SetTarget(Transform target) => (_target, _start) = (target, true);

    protected override void Step()
    {
        if (_target == null || !_start)
        {
            _carEngine.GetInput(0, 0, 0, 0);
            return;
        }
        if (Clock.GameTime < backEnds)
        {
            _carEngine.GetInput(0, -1, -1, 0);
            return;
        }
        float top = _carEngine._topSpeed, speed = _carEngine.CurrentSpeed;
        float wanted = Blend.Linear(top, top * _cautiousSpeedFactor, Caution(top));
        if (Foresight > 0) wanted = MathF.Min(wanted, Bends());
        var (aim, slowdown) = Aim();
        wanted *= slowdown * Effort();
        float pedal = Math.Clamp((wanted - speed) * (wanted < speed ? _brakeSensitivity : _accelSensitivity), -1, 1)
            * (1 - _accelWanderAmount + Wander(_accelWanderSpeed) * _accelWanderAmount);
        var seen = Transform.ToLocal(aim);
        float steer = Math.Clamp(Angles.Heading(seen) * _steerSensitivity, -1, 1);
        // Locked wheels don't steer.
        if (Foresight > 0) pedal = MathF.Max(pedal, MathF.Abs(steer) - 1);
        _carEngine.GetInput(steer, pedal, pedal, 0);
        BurnNitro(pedal, steer);
        if (_StopWhenTargetReached && seen.Length() < _reachTargetThreshold) _start = false;
        BackOut(speed);
    }

    /// <summary>What the bends ahead allow, as `CurrentSpeed` counts.</summary>
    float Bends()
    {
        float allowed = float.MaxValue;
        for (float ahead = 0; ahead < Foresight; ahead += Stride)
        {
            float bend = track._waypointManager.BendAt(track._progressDistance + ahead);
            allowed = MathF.Min(allowed, _carEngine.FastestBefore(bend, ahead - Early, Corners));
        }
        float right = allowed * CarEngine.MilesPerHour;
        return right < _carEngine.CurrentSpeed && IsMistaken() ? right * TooFast : right;       // on a straight there is nothing to get wrong
    }

    /// <summary>From 0 to 1.</summary>
    float Caution(float top)
    {
        if (_brakeCondition == BrakeCondition.NeverBrake) return 0;
        float turning = _rigidbody.Spin.Length() * _cautiousAngularVelocityFactor, caution;
        if (_brakeCondition == BrakeCondition.TargetDistance)
        {
            float near = (_cautiousMaxDistance - Vector3.Distance(_target!.Position, Transform.Position)) / _cautiousMaxDistance;
            caution = MathF.Max(turning / _cautiousMaxAngle, near);
        }
        else
        {
            var heading = _rigidbody.Velocity.Length() > top * HeadingFrom ? _rigidbody.Velocity : Transform.Forward;
            caution = MathF.Max(turning, Angles.Between(_target!.Forward, heading)) / _cautiousMaxAngle;
        }
        return Math.Clamp(caution, 0, 1) * (IsMistaken() ? Overconfidence : 1);
    }

    (Vector3 Aim, float Slowdown) Aim()
    {
        bool avoids = Clock.GameTime < _avoidOtherCarTime;
        float aside = avoids ? _avoidPathOffset : Line() + (Wander(_lateralWanderSpeed) * 2 - 1) * _lateralWanderDistance;
        float slowdown = avoids ? _avoidOtherCarSlowdown : 1;
        if (!avoids && Ahead() is { } other) (aside, slowdown) = Past(other);
        return (_target!.Position + _target.Right * aside, slowdown);
    }

    /// <summary>Who will soon be in its way.</summary>
    CarEngine? Ahead()
    {
        foreach (var other in Field)
        {
            if (other == _carEngine) continue;
            var seen = Transform.ToLocal(other.Transform.Position);
            float nearer = _carEngine.GetCurrentMPS() - Vector3.Dot(other.Velocity, Transform.Forward);
            if (seen.Z > 0 && nearer > 0 && seen.Z < LooksAhead + nearer * LooksLater && MathF.Abs(seen.X) < Narrow) return other;
        }
        return null;
    }

    /// <summary>On the side where it is already, if the road is wide enough there.</summary>
    (float Aside, float Slowdown) Past(CarEngine other)
    {
        var (place, way) = (track._progressPoint.position, track._progressPoint.direction);
        var right = new Vector3(way.Z, 0, -way.X);
        float his = Vector3.Dot(other.Transform.Position - place, right), mine = Vector3.Dot(Transform.Position - place, right);
        float side = mine >= his ? 1 : -1;
        if (MathF.Abs(his + side * Beside) > RoadSide) side = -side;
        bool isClose = Vector3.Distance(other.Transform.Position, Transform.Position) < LooksAhead;
        return (his + side * Beside, isClose ? Lifts : 1);
    }

    float Wander(float pace) => Noise.At((float)(Clock.GameTime * pace), _randomPerlin);

    // ---- what goes wrong -------------------------------------------------------------------------------------------------

    bool IsMistaken()
    {
        if (MistakeEvery <= 0) return false;
        if (Clock.GameTime > nextMistake)
        {
            mistakeEnds = Clock.GameTime + MistakeTime;
            PlanMistake();
        }
        return Clock.GameTime < mistakeEnds;
    }

    void PlanMistake() => nextMistake = Clock.GameTime + World.Random.Between(0.5f, 1.5f) * MistakeEvery;

    /// <summary>Nose to the wall, it goes back a little and tries again.</summary>
    void BackOut(float speed)
    {
        stuck = _carEngine._start && speed < StuckSpeed ? stuck + Clock.StepLength : 0;
        if (stuck < StuckTime) return;
        (stuck, backEnds) = (0, Clock.GameTime + BackTime);
    }

    protected override void ContactStayed(Contact contact)
    {
        if (contact.Body?.Object.Find<CarEngine>() is not { } other) return;
        var seen = Transform.ToLocal(other.Transform.Position);
        _avoidOtherCarTime = Clock.GameTime + AvoidTime;
        _avoidOtherCarSlowdown = seen.Z > 0 ? AvoidSlowdown : 1;
        _avoidPathOffset = -_lateralWanderDistance * (seen.X >= 0 ? 1 : -1);
    }
}
