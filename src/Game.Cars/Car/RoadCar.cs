namespace Game.Cars;

/// <summary>A car that one drives: whoever is at the wheel writes its inputs, in every frame or once.</summary>
public sealed partial class RoadCar : Component
{
    // ---- what the driver does ------------------------------------------------------------------------------------------

    public float gasInput, brakeInput, handbrakeInput;      // from 0 to 1
    public float steerInput;                                // from -1, left, to 1
    public float boostInput = 1;                            // above 1 nitro burns
    public bool canControl = true;                          // off, the car is held where it stands
    public bool ABS = true, ESP = true, TCS = true;
    public bool repairNow;                                  // it mends its body and forgets this

    // ---- what it can do ------------------------------------------------------------------------------------------------

    public float engineTorque = 2000, maxSpeed = 160;       // kilometres per hour
    public float gearShiftingDelay = 0.8f;                  // seconds
    public float brakeTorque = 5000;
    public bool useTurbo = true;
    public float maxEngineSoundPitch = 1, maxEngineSoundVolume = 1;
    public float mileMultiplier = 1;
    public int totalGears = 6;

    public SceneObject chassis = null!;                     // what leans, with all that one sees of the car
    public CarWheel FrontWheelCollider = null!, RearWheelCollider = null!;

    static readonly PerWorld<bool> steersByTilt = new(), shiftsByItself = new(static () => true);

    /// <summary>For all cars.</summary>
    public static bool useAccelerometerForSteering { get => steersByTilt.Value; set => steersByTilt.Value = value; }
    public static bool useAutomaticGear { get => shiftsByItself.Value; set => shiftsByItself.Value = value; }

    // ---- how it goes ---------------------------------------------------------------------------------------------------

    public float speed { get; private set; }                // kilometres per hour, never below 0
    public int direction { get; private set; } = 1;         // -1 while it is in reverse
    public int currentGear { get; private set; }            // from 0; -1 is reverse
    public bool changingGear { get; private set; }
    public float engineRPM { get; private set; }
    public bool driftingNow { get; private set; }
    public bool engineRunning { get; private set; } = true;
    public float NoS = 100;                                 // of the nitro tank, percent

    public void StartEngine() => engineRunning = true;
    public void KillEngine() => engineRunning = false;

    /// <summary>It takes the car's own time.</summary>
    public void ChangeGear(int gear) { }
}
