/*
 * Builds the sets for a hero on foot: the common following set first, then copies of it with a few
 * values replaced. The file is read after that, so a changed Default there doesn't reach the other
 * sets.
 */
namespace Game.Character;

/// <summary>The numbers of the camera behind a hero on foot.</summary>
public class ThirdPersonConfigBIG : FollowingConfig
{
    /// <summary>
    /// Makes a new parameter at each use. AddSet stores the object it gets, so a shared one would
    /// let SetFloat on Aim change WallClimb, too.
    /// </summary>
    static (string, Param) Still => ("FollowCoef", new RangeParam(0, 0, 10));
    static (string, Param) Near => ("FOV", new RangeParam(40, 20, 100));

    protected override void BuildSets()
    {
        AddFollowingSet();
        AddSet("Crouch");
        AddSet("Aim", Near, Still);
        AddSet("Sprint");
        AddSet("Ragdoll");
        AddSet("MeleeAim", Near, Still);
        AddSet("WallClimb", Still);
        AddSet("BigFoot", Still);
        AddSet("MechSpider", Still);
        AddSet("Copter", Still);
        AddSet("SuperFly", Still);
        AddSet("SuperFlySprint", Still);
        AddSet("SuperFlyNearWalls", ("RotationYMax", new RangeParam(50, 0, 80)), ("RotationYMin", new RangeParam(-50, -80, 0)), Still);
    }
}
