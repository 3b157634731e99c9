namespace Game.Character;

/// <summary>The numbers of the camera that circles the dead hero.</summary>
public sealed class DeadConfig : Config
{
    protected override void BuildSets() => AddFirstSet(
        ("FOV", new RangeParam(60, 20, 100)),
        ("Distance", new RangeParam(2, 0, 10)),
        ("RotationSpeed", new RangeParam(0.5f, -10, 10)),       // radians per second
        ("Angle", new RangeParam(50, 0, 80)),
        ("TargetOffset", new Vector3Param()),
        ("Collision", new BoolParam(true)),
        ("Orthographic", new BoolParam()));
}
