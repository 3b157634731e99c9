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
    Quaternion head, before;                // after this step and after the last one

    protected override void Started()
    {
        _cam = Object.Get<Camera>();
        _cam.Followed = _car.Object.Get<Body>();
        _defaultFOV = _cam.FieldOfView;
        if (_target != null) Transform.Position = _target.Position;
    }

    /// <summary>Or it would look where the car was when somebody last looked out of it.</summary>
    protected override void Enabled() => head = before = _target?.Rotation ?? Quaternion.Identity;

    protected override void Step()
    {
        if (_target == null) return;
        (before, head) = (head, Blend.Round(head, _target.Rotation, _rotationalDamping * _virtualSensitivy * Clock.StepLength));
        _cam.FieldOfView = MathF.Min(_defaultFOV + _car.CurrentSpeed, Widest);
    }

    /// <summary>Not in steps: it would be one behind, and at speed that is half a metre.</summary>
    protected override void Late()
    {
        if (_target != null) Transform.Place(_target.Position, Quaternion.Slerp(before, head, Clock.ShareOfStep));
    }
}
