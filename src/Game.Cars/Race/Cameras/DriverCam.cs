namespace Game.Cars;

/// <summary>Looks out of the car. The head follows the car's turns a moment later.</summary>
public sealed class DriverCam : Component
{
    public CarEngine _car = null!;
    public Transform? _target;              // the place in the car
    public float _rotationalDamping = 15, _virtualSensitivy = 1;        // per second

    const float Widest = 50;                // degrees

    Camera _cam = null!;
    float _defaultFOV;

    protected override void Started()
    {
        _cam = Object.Get<Camera>();
        _defaultFOV = _cam.FieldOfView;
        if (_target != null) Transform.Position = _target.Position;
    }

    /// <summary>In steps, as the car that it sits in.</summary>
    protected override void Step()
    {
        if (_target == null) return;
        Transform.Place(_target.Position,
            Blend.Round(Transform.Rotation, _target.Rotation, _rotationalDamping * _virtualSensitivy * Clock.StepLength));
        _cam.FieldOfView = MathF.Min(_defaultFOV + _car.CurrentSpeed, Widest);
    }
}
