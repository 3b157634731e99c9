/*
 * Gives derived configs one common list of chase camera parameters. They call AddChaseSets, which
 * fills the first set, drops the default pitch where it isn't wanted, and then adds the further
 * sets by name.
 */
namespace Game.Character;

/// <summary>The numbers of a camera that swings behind the direction of travel.</summary>
public abstract class ChaseConfig : Config
{
    protected void AddChaseSets(bool hasOwnPitch, params ReadOnlySpan<string> others)
    {
        AddFirstSet(
            ("FOV", new RangeParam(60, 20, 100)),
            ("Distance", new RangeParam(2, 0, 10)),
            ("RotationSpeedX", new RangeParam(8, 0, 10)),
            ("RotationSpeedY", new RangeParam(5, 0, 10)),
            ("RotationYMax", new RangeParam(80, 0, 80)),
            ("RotationYMin", new RangeParam(-80, -80, 0)),
            ("TargetOffset", new Vector3Param()),
            ("FollowCoef", new RangeParam(1, 0, 10)),
            ("Spring", new RangeParam(0, 0, 1)),
            ("DefaultYRotation", new RangeParam(0, -80, 80)),
            ("AutoYRotation", new RangeParam(0, 0, 1)),
            ("DeadZone", new Vector2Param()),
            ("WhenRotateSpeed", new RangeParam(20, 0, 300)),            // km/h
            ("SpeedRollback", new RangeParam(0.03f, 0.001f, 1)),
            ("AutoResetTimeout", new RangeParam(1, 0, 360)),            // seconds
            ("AutoTurnMinSpeed", new RangeParam(5, 0.1f, 720)),         // degrees per second
            ("AutoTurnMaxSpeed", new RangeParam(180, 1, 720)),
            ("AutoTurnAcceleration", new RangeParam(1.1f, 1, 10)),      // in each frame, of 60 a second
            ("AutoReset", new BoolParam(true)),
            ("Orthographic", new BoolParam()));
        // The list above always contains the pitch, so it can only be taken out afterwards. A mode
        // that reads DefaultYRotation by name, as VehicleCameraMode does, relies on an entry that
        // is missing after this.
        if (!hasOwnPitch) Params[DefaultSet].Remove("DefaultYRotation");
        // These sets are added by name alone, with no values that differ.
        foreach (string name in others) AddSet(name);
    }
}
