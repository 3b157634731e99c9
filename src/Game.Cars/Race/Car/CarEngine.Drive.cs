namespace Game.Cars;

// Engine, gears, tyres and air.
public sealed partial class CarEngine
{
    public Curve _engineTorqueCurve = new((LowestRpm, 60), (3500, 90), (HighestRpm, 75));       // newton metres by turns a minute
    public float _transmissionEfficiency = 0.7f;
    public float[] _gearRatios = [2.3f, 1.78f, 1.3f, 1, 0.74f, 0.5f];
    public float _autoRPMChangeUp = 4500, _autoRPMChangeDown = 2000;
    public float _diffRatio = 3.42f;
    public float _frontalArea = 2, _sideAreaMultiplier = 3, _coefDrag = 0.25f;      // square metres; upwards and aside it is times as large
    public float _coefEngineBraking = 0.54f, _brakeTorque = 1000;
    public bool _tractionControl;
    public float _tractionControlStep = 0.05f, _tractionControlSlip = 0.3f;

    public const float TyreGrip = 2.5f;                 // times `_slipfactor`

    const float LowestRpm = 1000, HighestRpm = 5500;
    const float AirDensity = 1.2041f;                   // kilograms per cubic metre
    const float GripInNoGear = 0.25f;                   // of that along the way
    const float HandbrakeTorque = 10_000, Loosened = 0.5f;      // newton metres; share of their hold that locked rear wheels keep
    const float ShiftTime = 0.5f;                       // seconds in which the pull comes back
    const float SlowestForGears = 5;                    // as `GetCurrentMPH` counts
    const float Stands = 0.01f;                         // metres per second
    const float MostSpin = 0.22f, FirstSpin = 1.5f;         // of the speed by which a wheel turns faster than it rolls, with traction control; metres per second, as it gets going
    const float NitroPull = 0.05f;          // metres per second squared for each one of the top speed
    const float Digs = 2;                   // times the softness of the ground: as much of it is lost
    const float FrontSlips = 0.3f, RearSlips = 0.15f;

    static readonly FrictionCurve _sidewaysWFC = new(0.11f, 1, 2.5f, 0.55f, 0.75f), _forwardsWFC = new(0.4f, 1, 0.8f, 0.55f),
        _brakeWFC = new(1.1f, 1.5f, 2, 0.65f), _hand_brakeWFC = new(0.4f, 1, 0.8f, 0.55f, 0.2f);

    float _rpm = 1000, _gearChange, _tractionScale = 1, _forwardSlip, _sidewaysSlip, _sidewaysStiffnessOverride = -1;
    int _currentGear;

    public float sideAreaMultiplier => _sideAreaMultiplier;
    public float frontalArea => _frontalArea;
    public float brakeTorque => _brakeTorque;
    public bool isSlipping { get; private set; }

    /// <summary>Turns of the engine as a share of 5000, while traction control is on.</summary>
    public float Revs { get; set; }

    /// <summary>Another hold sideways, for the next step only.</summary>
    public void SetSidewaysStiffnessOverride(float stiffnessOverride) => _sidewaysStiffnessOverride = stiffnessOverride;

    protected override void Frame() => _gearChange -= Clock.FrameTime;

    static bool IsForward(float value) => value >= 0;

    /// <summary>Whoever presses against the way that he rolls stands on the brake, and its tyres bite harder.</summary>
    bool IsAgainst(Vector3 velocity) => IsForward(_throttle) != IsForward(velocity.Z);

    void SettleTyres(Vector3 velocity)
    {
        float hold = _slipfactor * TyreGrip, gear = Math.Clamp((_currentGear + 1f) / _gearRatios.Length, 0, 1);
        var aside = _sidewaysWFC with { Stiffness = _sidewaysStiffnessOverride != -1 ? _sidewaysStiffnessOverride : hold };
        var along = IsAgainst(velocity) ? _brakeWFC with { Stiffness = hold }
            : _forwardsWFC with { Stiffness = _forwardsWFC.Stiffness * (GripInNoGear + (1 - GripInNoGear) * gear) };
        foreach (var wheel in _wheelColliers) (wheel.Road.Sideways, wheel.Road.Forward) = (aside, along);
        _sidewaysStiffnessOverride = -1;
    }

    /// <summary>Newtons by which the air holds it back at a speed in metres per second.</summary>
    public float DragAt(float speed) => speed * speed * _coefDrag * 0.5f * _frontalArea * AirDensity;

    void Drag(Vector3 velocity)
    {
        var force = -velocity * Vector3.Abs(velocity) * new Vector3(_sideAreaMultiplier, _sideAreaMultiplier, 1) * DragAt(1);
        _rigidBody.Add(Push.Force, Vector3.Transform(force, Transform.Rotation));
    }

    /// <summary>The same for everybody in a race: it helps to get past, and doesn't decide it. On grass it only digs, or it would pay for a short cut.</summary>
    void Nitro()
    {
        if (car.BurnsNitro && car.OnGround) _rigidBody.Add(Push.Acceleration, Transform.Forward * (_topSpeed / MilesPerHour * NitroPull * MathF.Max(0, 1 - car.Softness * Digs)));
    }

    void Pull()
    {
        float torque = _engineTorqueCurve[Math.Clamp(MathF.Abs(_rpm), LowestRpm, HighestRpm)] * _throttle * (_tractionControl ? _tractionScale : 1)
            * _gearRatios[_currentGear] * _diffRatio * _transmissionEfficiency;
        foreach (var wheel in _wheelColliers)
        {
            wheel.Road.MotorTorque = torque;
            if (_tractionControl && _throttle > 0) Catch(wheel.Road);
        }
    }

    /// <summary>A heavy wheel that has begun to spin would do so for seconds, and the gearbox would take that for speed.</summary>
    void Catch(RoadWheel wheel)
    {
        float speed = MathF.Max(0, GetCurrentMPS());
        wheel.Spin = MathF.Min(wheel.Spin, (speed + MathF.Max(speed * MostSpin, FirstSpin)) / wheel.Radius);
    }

    void Brake(Vector3 velocity)
    {
        bool brakes = MathF.Abs(velocity.Z) >= Stands && IsAgainst(velocity);
        // Rolling back the engine turns backwards, too, and still brakes.
        float torque = brakes ? _brakeTorque * MathF.Abs(_throttle) + _coefEngineBraking * MathF.Abs(_rpm) / 60 : 0;
        foreach (var wheel in _wheelColliers)
        {
            // To get its heavy wheels going again, once the brake lets go, the car would lose speed for a second with its pedal down.
            if (!brakes && !_handbrake && wheel.Road.BrakeTorque > 0) wheel.Road.Spin = velocity.Z / wheel.Road.Radius;
            wheel.Road.BrakeTorque = torque;
        }
    }

    /// <summary>Locks all wheels, for a car that is parked: the last pull would go on turning them.</summary>
    public void Halt()
    {
        foreach (var wheel in _wheelColliers) (wheel.Road.MotorTorque, wheel.Road.BrakeTorque) = (0, HandbrakeTorque);
    }

    /// <summary>So that the tail comes round.</summary>
    void HoldRear()
    {
        for (int i = 2; i < _wheelColliers.Count; i++)
        {
            var wheel = _wheelColliers[i].Road;
            (wheel.MotorTorque, wheel.BrakeTorque) = (0, HandbrakeTorque);
            wheel.Sideways = _hand_brakeWFC with { Stiffness = wheel.Sideways.Stiffness * Loosened };
        }
    }

    void CountRevs()
    {
        _rpm = _wheelColliers[3].Road.Rpm * _gearRatios[_currentGear] * _diffRatio;
        isSlipping = false;
        for (int i = 0; i < _wheelColliers.Count && !isSlipping; i++)
        {
            var wheel = _wheelColliers[i].Road;
            if (i < 2) _forwardSlip = wheel.ForwardSlip;
            else _sidewaysSlip = wheel.SidewaysSlip;
            isSlipping = i < 2 ? MathF.Abs(_forwardSlip) > FrontSlips : MathF.Abs(_sidewaysSlip) > RearSlips;
        }
    }

    /// <summary>What the road would make of the engine in a gear: wheels that a brake has locked say nothing about the speed.</summary>
    float RoadRpm(int gear)
        => GetCurrentMPS() / _wheelColliers[3].Road.Radius * 60 / MathF.Tau * _gearRatios[gear] * _diffRatio;

    void ChooseGear()
    {
        if (GetCurrentMPH() < SlowestForGears) _currentGear = 0;
        else
        {
            if (_currentGear > 0 && _rpm < _autoRPMChangeDown && RoadRpm(_currentGear - 1) <= _autoRPMChangeUp)
            {
                _currentGear--;
                _gearChange = 0;
            }
            if (_currentGear < _gearRatios.Length - 1 && _rpm > _autoRPMChangeUp)
            {
                _currentGear++;
                (_gearChange, _throttle) = (ShiftTime, 0);
            }
        }
        if (!_tractionControl) return;
        bool slips = MathF.Abs(_forwardSlip) > _tractionControlSlip;
        _tractionScale = Math.Clamp(_tractionScale + (slips ? -_tractionControlStep : _tractionControlStep), 0, 1);
        Revs = _rpm / 5000;
    }
}
