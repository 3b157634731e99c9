/*
 * Lists the starting numbers, tags and choice of algorithm for camera collision, each under a text
 * key, and then adds one more set by name.
 */
namespace Game.Character;

/// <summary>How the camera keeps out of walls.</summary>
public sealed class CollisionConfig : Config
{
    protected override void BuildSets()
    {
        // In a RangeParam the value comes first, then its lowest and highest: ConeSegments starts
        // at 3 in a range from 3 to 10. Keys are plain strings, so the compiler won't notice a
        // renamed one.
        AddFirstSet(
            ("MinDistance", new RangeParam(0.5f, 0, 10)),
            ("ReturnSpeed", new RangeParam(0.4f, 0, 1)),
            ("ClipSpeed", new RangeParam(0.05f, 0, 1)),
            ("IgnoreCollisionTag", new StringParam("Player")),
            ("TransparentCollisionTag", new StringParam("CameraTransparent")),
            ("TargetSphereRadius", new RangeParam(0.5f, 0, 1)),
            ("RaycastTolerance", new RangeParam(0.5f, 0, 1)),
            ("TargetClipSpeed", new RangeParam(0.1f, 0, 1)),
            ("ReturnTargetSpeed", new RangeParam(0.1f, 0, 1)),
            ("SphereCastRadius", new RangeParam(0.1f, 0, 1)),
            ("SphereCastTolerance", new RangeParam(0.5f, 0, 1)),
            ("CollisionAlgorithm", new SelectionParam(0, "Simple", "Spherical", "Volumetric")),
            ("ConeRadius", new Vector2Param(new(0.5f, 1))),
            ("ConeSegments", new RangeParam(3, 3, 10)),
            ("HeadOffset", new RangeParam(1.6f, 0, 10)),
            ("NearClipPlane", new RangeParam(0.01f, 0, 1)));
        // Brings only a name and no numbers, so the first set is filled before it.
        AddSet("Transformer");
    }
}
