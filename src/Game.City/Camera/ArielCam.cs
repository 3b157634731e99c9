/// <summary>Circles a thing and looks at it.</summary>
public sealed class ArielCam : Component
{
    public Transform? Target, _transform;
    public Vector3 Offset;
    public float InitialAngle, OrbitSpeed;  // degrees, degrees a second

    float angle;

    protected override void Started()
    {
        if (Target == null) World.Log.Error("A camera that circles needs a target.", Object);
        angle = InitialAngle;
    }

    protected override void Late()
    {
        // Without a target the eye stays where it is and the angle doesn't advance.
        if (Target == null) return;
        angle = Angles.Wrap(angle + OrbitSpeed * Clock.FrameTime);
        // Turned about the vertical only, so height and distance stay those of Offset: (0, 5, 10)
        // at 180 degrees becomes (0, 5, -10).
        var place = Target.Position + Vector3.Transform(Offset, Rotations.About(Vector3.UnitY, angle));
        (_transform ?? Transform).Place(place, Rotations.Looking(Target.Position - place) ?? Quaternion.Identity);
    }
}
