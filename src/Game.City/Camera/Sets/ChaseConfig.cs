namespace Game.Character;

/// <summary>The numbers of a camera that swings behind the direction of travel.</summary>
public abstract class ChaseConfig : FollowingConfig
{
    protected void AddChaseSets(bool hasOwnPitch, params ReadOnlySpan<string> others)
    {
        AddFollowingSet(
            ("WhenRotateSpeed", new RangeParam(20, 0, 300)),            // km/h
            ("SpeedRollback", new RangeParam(0.03f, 0.001f, 1)),
            ("AutoResetTimeout", new RangeParam(1, 0, 360)),            // seconds
            ("AutoTurnMinSpeed", new RangeParam(5, 0.1f, 720)),         // degrees per second
            ("AutoTurnMaxSpeed", new RangeParam(180, 1, 720)),
            ("AutoTurnAcceleration", new RangeParam(1.1f, 1, 10)),      // in each frame, of 60 a second
            ("AutoReset", new BoolParam(true)));
        if (!hasOwnPitch) Params[DefaultSet].Remove("DefaultYRotation");
        foreach (string name in others) AddSet(name);
    }
}
