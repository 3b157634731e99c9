/*
 * Builds the parameter sets for a hero on foot: a first one with the full list, then one for each
 * way of moving or aiming. The later sets name only the values in which they differ.
 */
namespace Game.Character;

/// <summary>The numbers of the camera behind a hero on foot.</summary>
public sealed class ThirdPersonConfigBIG : Config
{
    /// <summary>
    /// A property and not a field, so each set that uses it gets a RangeParam of its own.
    /// </summary>
    static (string, Param) Still => ("FollowCoef", new RangeParam(0, 0, 10));
    /// <summary>
    /// A field of view of 40 instead of 60 magnifies what is aimed at.
    /// </summary>
    static (string, Param) Near => ("FOV", new RangeParam(40, 20, 100));

    protected override void BuildSets()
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
            ("Orthographic", new BoolParam()));
        AddSet("Crouch");
        AddSet("Aim", Near, Still);
        AddSet("Sprint");
        AddSet("Ragdoll");
        AddSet("MeleeAim", Near, Still);
        AddSet("WallClimb", Still);
        AddSet("BigFoot", Still);
        AddSet("MechSpider", Still);
        AddSet("SuperFly", Still);
        AddSet("SuperFlySprint", Still);
        // Looking up and down stops at 50 instead of 80, though the permitted range of both
        // settings stays as it was.
        AddSet("SuperFlyNearWalls", ("RotationYMax", new RangeParam(50, 0, 80)), ("RotationYMin", new RangeParam(-50, -80, 0)), Still);
    }
}
