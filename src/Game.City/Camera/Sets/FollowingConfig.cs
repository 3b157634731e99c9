/*
 * Builds the Default set that following cameras share, with room for further keys of a derived
 * config. Sets added later start as copies of this one, so it has to be built before them.
 */
namespace Game.Character;

/// <summary>The numbers of a camera that follows somebody and can be turned about him.</summary>
public abstract class FollowingConfig : Config
{
    /// <summary>
    /// The keys in own must differ from those listed here, since AddFirstSet adds them one by one
    /// and a repeated key throws.
    /// </summary>
    protected void AddFollowingSet(params ReadOnlySpan<(string Key, Param Value)> own) => AddFirstSet(
    [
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
        .. own,
        ("Orthographic", new BoolParam()),
    ]);
}
