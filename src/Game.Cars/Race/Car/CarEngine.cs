namespace Game.Cars;

/// <summary>
/// Drives a race car: four wheels that all pull, six gears, and tyres that hold the better the higher the gear. Whoever drives hands over his
/// input in each step. The car that it sits on only looks and sounds as its wheels turn.
/// </summary>
public sealed partial class CarEngine : Component
{
    public enum SpeedType { MPH, KPH }

    public float _suspensionRange = 0.025f;             // metres of travel
    public float _suspensionSpringFront = 9250, _suspensionSpringRear = 2250, _suspensionDamper = 350;
    public float _suspensionTarget = 0.5f;              // share of the travel at which the springs are loose
    public float _slipfactor = 1;                       // how well the tyres hold
    public int _maximumTurn = 30;                       // degrees of the front wheels
    public Transform? _centerOfMass;
    public SceneObject? brakeEffects, reverseEffect;    // shown while it brakes, and while it rolls back
    public SpeedType speedType = SpeedType.KPH;
    public float _topSpeed = 180;                       // as `CurrentSpeed` counts; computers drive by it
    public float Eagerness = 16;                        // how hard it turns towards where its wheels point, per second
    public bool _isPlayer;                              // his wheels turn less the faster he is

    /// <summary>Off, the car is held back on the grid.</summary>
    public bool _start = true;

    public const float WheelDamping = 1.25f;            // newton metres for each radian per second
    public const float MilesPerHour = 3.2369363f, KilometresPerHour = 4.6f;     // for a metre per second: races count generously

    const float Brakes = 0.8f;              // share of the hold that braking takes, so that it still steers
    const float Straightest = 0.001f;       // one by a radius
    const float GridRpm = 4500;                         // with the pedal down
    const float LeansFreely = 0.14f;                    // sine of the lean, as on a steep road
    const float Rights = 120, Steadies = 8;             // per second squared, per second
    const float WidestSlide = 38, SlideChange = 4, SlideHelp = 12;       // degrees; per second
    const float Bends = 10;                 // metres per second squared by which such a slide leads into the bend, or it would go straight on
    const float WheelMass = 150;
    const float Rests = 0.4f;               // metres per second
    const float FastLock = 10, WidestFastLock = 30;     // `CurrentSpeed` from which the player's lock shrinks; degrees

    // front right, front left, rear right, rear left
    readonly List<CarWheel> _wheelColliers = [];

    Body _rigidBody = null!;
    RoadCar car = null!;
    float _controllerThrottle, _throttle, _steer, steering;
    bool _handbrake;

    /// <summary>From 0 to 1.</summary>
    public float BrakeInput { get; set; }

    public float slipFactor => _slipfactor;
    public float topSpeed => _topSpeed;
    public bool speedTypeMPH { get; private set; }

    public bool BurnsNitro => car.BurnsNitro;
    public Vector3 Velocity => _rigidBody.Velocity;
    public float CurrentSpeed => _rigidBody.Velocity.Length() * MilesPerHour;
    public float GetCurrentMPS() => Vector3.Dot(_rigidBody.Velocity, Transform.Forward);
    public float GetCurrentMPH() => GetCurrentMPS() * MilesPerHour;
    public float GetCurrentKPH() => GetCurrentMPS() * KilometresPerHour;
    public int GetCurrentGear() => _currentGear;
    public float GetTopSpeed() => _topSpeed;

    /// <summary>On the grid the needle follows the pedal.</summary>
    public float GetCurrentRPM() => _start ? _rpm : MathF.Max(_controllerThrottle, 0) * GridRpm;

    /// <summary>Metres per second squared that its tyres bear, in bends as under the brake.</summary>
    public float Hold => _slipfactor * TyreGrip * 9.81f;

    /// <summary>Metres per second at which it can still make a bend.</summary>
    /// <param name="bend">One by its radius.</param>
    /// <param name="room">Metres that are left to brake.</param>
    /// <param name="corners">Share of the hold that the bend may take.</param>
    public float FastestBefore(float bend, float room, float corners)
        => MathF.Sqrt(Hold * (corners / MathF.Max(bend, Straightest) + 2 * Brakes * MathF.Max(0, room)));

    /// <summary>Metres that it needs to brake from so many metres per second.</summary>
    public float StopsWithin(float speed) => speed * speed / (2 * Brakes * Hold);

    public void CapSpeed() => speedTypeMPH = speedType == SpeedType.MPH;

    protected override void Created()
    {
        (_rigidBody, car) = (Object.Get<Body>(), Object.Get<RoadCar>());
        Object.FindAllBelow(_wheelColliers, alsoInactive: true);
        for (int i = 0; i < _wheelColliers.Count; i += 2) _wheelColliers.Reverse(i, 2);
        reverseEffect?.IsOn = false;
        brakeEffects?.IsOn = false;
        car.WheelsAreTaken = true;
    }

    protected override void Started()
    {
        if (_centerOfMass != null) _rigidBody.CentreOfMass = _centerOfMass.LocalPosition;
        car.LeanWheels();
        for (int i = 0; i < _wheelColliers.Count; i++) Hang(_wheelColliers[i], i < 2 ? _suspensionSpringFront : _suspensionSpringRear);
        RestCockpit();
        CapSpeed();
    }

    /// <summary>Its hub stays where it is as long as the car stands.</summary>
    void Hang(CarWheel collider, float spring)
    {
        var (wheel, hub) = (collider.Road, collider.Transform.LocalPosition);
        float sag = MathF.Min(_rigidBody.Mass * 9.81f / 4 / spring, _suspensionRange * (1 - _suspensionTarget));
        (wheel.SuspensionDistance, wheel.Spring, wheel.Damper) = (_suspensionRange, spring, _suspensionDamper);
        (wheel.RestPosition, wheel.Mass, wheel.DampingRate, wheel.ForcePointDistance) = (_suspensionTarget, WheelMass, WheelDamping, 0);
        wheel.Centre = hub + Vector3.UnitY * (_suspensionRange * (1 - _suspensionTarget) - sag - car.Lift);
        (wheel.Sideways, wheel.Forward) = (_sidewaysWFC, _forwardsWFC);
    }

    /// <summary>Once in each step. All from -1 to 1; whoever brakes pulls the same pedal back.</summary>
    public void GetInput(float steering, float accel, float footbrake, float handbrake)
    {
        this.steering = Math.Clamp(steering, -1, 1);
        (_controllerThrottle, BrakeInput, _handbrake) = (accel, -Math.Clamp(footbrake, -1, 0), handbrake > 0.5f);
        _steer = this.steering * Lock;
        _wheelColliers[0].Road.SteerAngle = _wheelColliers[1].Road.SteerAngle = _steer;
        float rolls = _wheelColliers[0].Road.Rpm;
        if (BrakeInput == 0) brakeEffects?.IsOn = false;
        else if (rolls > -0.01f) brakeEffects?.IsOn = true;
        reverseEffect?.IsOn = rolls < 0;
    }

    /// <summary>Degrees that the front wheels can turn now.</summary>
    public float Lock
    {
        get
        {
            if (!_isPlayer || CurrentSpeed == 0) return _maximumTurn;
            float fast = FastLock * _maximumTurn / CurrentSpeed;
            return fast > WidestFastLock ? _maximumTurn : fast;
        }
    }

    /// <summary>Radians per second by which it can turn now.</summary>
    public float FastestTurn
    {
        get
        {
            float pace = MathF.Max(MathF.Abs(GetCurrentMPS()), 1);
            return MathF.Min(pace * MathF.Tan(Lock * Angles.ToRadians) / car.Wheelbase, Hold / pace);
        }
    }

    /// <summary>Helps the body round, as far as tyres can follow, so that it turns as soon as its wheels do.</summary>
    public void Turn(float wheel)
    {
        if (!car.OnGround) return;
        float speed = GetCurrentMPS(), pace = MathF.Max(MathF.Abs(speed), 1);
        float wanted = wheel * FastestTurn * MathF.Sign(speed), turns = Vector3.Dot(_rigidBody.Spin, Transform.Up);
        _rigidBody.AddTurn(Push.Acceleration, Transform.Up * ((wanted - turns) * Eagerness * MathF.Min(1, pace / 5)));
    }

    /// <summary>With its rear wheels locked it hangs its tail out as far as one steers, and doesn't turn round.</summary>
    public void Slide(float wheel)
    {
        if (!car.OnGround || GetCurrentMPS() < 0) return;
        float wanted = (wheel * WidestSlide + car.SlipAngle) * Angles.ToRadians * SlideChange, turns = Vector3.Dot(_rigidBody.Spin, Transform.Up);
        _rigidBody.AddTurn(Push.Acceleration, Transform.Up * ((wanted - turns) * SlideHelp * MathF.Min(1, GetCurrentMPS() / 5)));
        _rigidBody.Add(Push.Acceleration, Vector3.Cross(Transform.Up, _rigidBody.Velocity.Normalized) * (wheel * Bends * MathF.Min(1, GetCurrentMPS() / 10)));
    }

    /// <summary>Tyres that bite like these push a car over that leans on a rail with its side.</summary>
    void StayUpright()
    {
        var axis = Vector3.Cross(Transform.Up, Vector3.UnitY);
        float lean = Transform.Up.Y > 0 ? axis.Length() : 1;
        if (lean < LeansFreely) return;
        axis = axis.Normalized;
        _rigidBody.AddTurn(Push.Acceleration, axis * ((lean - LeansFreely) * Rights - Vector3.Dot(_rigidBody.Spin, axis) * Steadies));
    }

    /// <summary>The road leans in its bends, and tyres that hardly turn hold nothing.</summary>
    void StandStill()
    {
        if (_controllerThrottle == 0 && car.OnGround && _rigidBody.Velocity.Length() < Rests) _rigidBody.Velocity = _rigidBody.Spin = Vector3.Zero;
    }

    protected override void Step()
    {
        var velocity = Vector3.Transform(_rigidBody.Velocity, Quaternion.Conjugate(Transform.Rotation));
        _throttle = Blend.Linear(_controllerThrottle, _throttle, _gearChange);
        car.WaitsForGreen = !_start;
        if (_start)
        {
            SettleTyres(velocity);
            Drag(velocity);
            Pull();
            Nitro();
            Brake(velocity);
            if (_handbrake) HoldRear();
            CountRevs();
            ChooseGear();
        }
        StayUpright();
        StandStill();
        if (interiorActive == 1) MoveCockpit();
        car.Show(_currentGear, MathF.Abs(GetCurrentRPM()) / HighestRpm, MathF.Max(0, _throttle), _gearChange > 0);
    }
}
