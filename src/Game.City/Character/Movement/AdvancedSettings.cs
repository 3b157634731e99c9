namespace Game.Character.CharacterController;

/// <summary>How a body turns, crouches, climbs and looks.</summary>
public sealed class AdvancedSettings
{
    public float stationaryTurnSpeed = 180, movingTurnSpeed = 360;      // degrees a second for each radian
    public float crouchHeightFactor = 0.6f, FlyHeightFactor = 1.2f;
    public float crouchChangeSpeed = 4;                                 // metres a second
    public float autoTurnThresholdAngle = 100;                          // degrees off his look before he turns by himself
    public float autoTurnSpeed = 2;
    public float movingFriction, standingFriction = 0.8f;
    public float jumpRepeatDelayTime = 0.25f;                           // seconds on the ground before another jump
    public float runCycleLegOffset = 0.2f;
    public int GroundLayerMask = Layers.Ground;
    public float climbVelocityLow = 1, climbVelocityMedium = 1;
    public LookAtWeights IdlelookAtWeights = new() { bodyWeight = 0.1f };
    public LookAtWeights AimlookAtWeights = new() { bodyWeight = 1 };
    public LookAtWeights FlyAimlookAtWeights = new() { bodyWeight = 1 };
    public string? GunArm;                                              // a robot's bone that points where it aims; at rest it hangs down
    public float DefaultSpeedMult = 1, UnderWaterSpeedMult = 0.5f;      // for robots
}
