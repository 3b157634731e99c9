namespace Game.Cars;

/// <summary>
/// A car as a race knows it. It drives as on any road, so what the player has bought and learnt counts here, too; the race only holds it on
/// the grid, reads its instruments, and lets computers drive by one pedal that also brakes.
/// </summary>
public sealed class CarEngine : Component
{
    public enum SpeedType { MPH, KPH }

    public SpeedType speedType = SpeedType.KPH;
    public float _topSpeed = 180;                       // as `CurrentSpeed` counts
    public bool _isPlayer;
    public int interiorActive;                          // 1 while one looks out of it
    public SceneObject? brakeEffects, reverseEffect;    // lamps that show what a computer does

    const float MilesPerHour = 3.2369363f, KilometresPerHour = 4.6f;    // for a metre per second: races count generously
    const float GridRpm = 4500;                         // with the pedal down

    Body body = null!;
    float pedal;

    /// <summary>Held on the grid until the lights are green.</summary>
    public bool _start
    {
        get;
        set
        {
            field = value;
            Road.canControl = value;
        }
    } = true;

    public RoadCar Road => field ??= Object.Get<RoadCar>();

    // ---- instruments -----------------------------------------------------------------------------------------------------

    public float CurrentSpeed => body.Velocity.Length() * MilesPerHour;
    public float GetCurrentMPS() => Vector3.Dot(body.Velocity, Transform.Forward);
    public float GetCurrentMPH() => GetCurrentMPS() * MilesPerHour;
    public float GetCurrentKPH() => GetCurrentMPS() * KilometresPerHour;
    public int GetCurrentGear() => Math.Max(0, Road.currentGear);
    public float GetTopSpeed() => _topSpeed;

    /// <summary>On the grid the needle follows the pedal.</summary>
    public float GetCurrentRPM() => _start ? Road.engineRPM : MathF.Max(_isPlayer ? Road.gasInput : pedal, 0) * GridRpm;

    protected override void Created()
    {
        body = Object.Get<Body>();
        brakeEffects?.IsOn = false;
        reverseEffect?.IsOn = false;
    }

    // ---- the computer's pedals -------------------------------------------------------------------------------------------

    /// <summary>Once in each step. All from -1 to 1; whoever brakes pulls the same pedal back.</summary>
    public void GetInput(float steering, float accel, float footbrake, float handbrake)
    {
        pedal = accel;
        Road.steerInput = Math.Clamp(steering, -1, 1);
        Road.gasInput = Math.Clamp(accel, 0, 1);
        Road.brakeInput = -Math.Clamp(footbrake, -1, 0);
        Road.handbrakeInput = Math.Clamp(handbrake, 0, 1);
        brakeEffects?.IsOn = Road.brakeInput > 0 && Road.direction > 0;
        reverseEffect?.IsOn = Road.direction < 0;
    }
}
