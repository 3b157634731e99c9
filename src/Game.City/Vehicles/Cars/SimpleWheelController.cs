/*
 * Places a visible wheel each frame from the centre, extension, steering and spin of its
 * RoadWheel, and changes that wheel's radius in slower physics updates. Both rest while the body
 * sleeps. Created takes the radius it finds as the normal one, to which landing and
 * ResetWheelCollider return.
 */
namespace Game.Vehicle;

/// <summary>
/// Lets a wheel that one sees follow the one that carries the vehicle. In the air that one grows, so that a jump ends softly.
/// </summary>
public sealed class SimpleWheelController : Component
{
    const float GrowthPeriod = 0.1f;                    // seconds

    public RoadWheel? Wheel;
    public Transform? WheelModel;
    public Transform? WheelPoint;                       // where the fork of a two-wheeler holds it
    public bool IsBikeWheel;

    Body body = null!;
    SlowUpdateProc slowUpdate = null!;
    float startWheelRadius, maxWheelRadius, angle;

    protected override void Created()
    {
        WheelModel ??= Object.Children.Count > 0 ? Object.Children[0].Transform : Transform;
        body = Object.FindAbove<Body>()!;
        startWheelRadius = Wheel!.Radius;
        maxWheelRadius = 1.5f * startWheelRadius;
        slowUpdate = new SlowUpdateProc(SlowUpdate, GrowthPeriod);
    }

    public void ResetWheelCollider() => Wheel!.Radius = startWheelRadius;

    protected override void Step()
    {
        if (!body.IsAsleep) slowUpdate.ProceedOnFixedUpdate();
    }

    void SlowUpdate()
    {
        var wheel = Wheel!;
        // With a radius of 0.4 and steps of 0.02 s it grows to 0.6 in ten updates and shrinks back
        // in five; the limits stop it from overshooting.
        if (!wheel.OnGround) wheel.Radius = Math.Min(maxWheelRadius, wheel.Radius + Clock.StepLength);
        else if (wheel.Radius > startWheelRadius) wheel.Radius = Math.Max(startWheelRadius, wheel.Radius - 2 * Clock.StepLength);
    }

    protected override void Late()
    {
        // A body that starts asleep still gets its wheels placed at the beginning.
        if (body.IsAsleep && Clock.Frame > 1) return;
        var (wheel, root) = (Wheel!, body.Transform);
        angle = Angles.Wrap(angle + wheel.Spin * Clock.FrameTime * Angles.ToDegrees);
        var place = root.ToWorld(wheel.Centre - Vector3.UnitY * wheel.Extension);
        // The fork decides where a bike's wheel is seen, the suspension only how high.
        if (IsBikeWheel && WheelPoint != null) place = WheelPoint.Position with { Y = place.Y };
        // Spin comes innermost, so the wheel turns about its own axle after steering.
        WheelModel!.Place(place, root.Rotation * Rotations.About(Vector3.UnitY, wheel.SteerAngle) * Rotations.About(Vector3.UnitX, angle));
    }
}
