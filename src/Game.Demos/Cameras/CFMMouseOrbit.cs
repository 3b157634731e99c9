/// <summary>Follows every movement of the mouse around its target, softly.</summary>
public class CFMMouseOrbit : Component
{
    public Transform? target;
    public float distance = 10;                             // metres
    public Vector3 targetOffset;
    public float xSpeed = 250, ySpeed = 120;
    public int yMinLimit = -20, yMaxLimit = 80;             // degrees

    const float Portion = 0.02f, Softness = 2;

    float x, y;

    /// <summary>
    /// The present angles become the starting yaw and pitch, so the first movement of the mouse
    /// goes on from the view as it was placed.
    /// </summary>
    protected override void Started()
    {
        (x, y) = (Transform.Angles.Y, Transform.Angles.X);
        if (Object.Find<Body>() is { } body) body.StaysUpright = true;
    }

    protected override void Late()
    {
        if (target == null) return;
        var mouse = ToolAxes.Mouse(World.Input);
        x += mouse.X * xSpeed * Portion;
        y = ToolAxes.ClampAngle(y - mouse.Y * ySpeed * Portion, yMinLimit, yMaxLimit);
        var goal = Rotations.FromAngles(new(y, x, 0));
        // Steps back from the target against the goal's own z axis. With both angles at 0 and a
        // distance of 10, the place is 10 metres from the target towards negative z.
        var place = target.Position + targetOffset - Vector3.Transform(Vector3.UnitZ, goal) * distance;
        float share = Softness * Clock.FrameTime;
        Transform.Place(Round(Transform.Position, place, share), Blend.Round(Transform.Rotation, goal, share));
    }

    /// <summary>Around the world's middle, not straight through it.</summary>
    static Vector3 Round(Vector3 from, Vector3 to, float share)
    {
        // Softness times a frame longer than half a second passes 1, which would carry the camera
        // beyond its goal.
        share = Math.Clamp(share, 0, 1);
        var turned = Vector3.Transform(from.Normalized, Quaternion.Slerp(Quaternion.Identity, Rotations.FromTo(from, to), share));
        // A point in the world's middle has no direction to turn from, so there the straight way
        // is taken. Otherwise direction and length are blended apart.
        return from == Vector3.Zero || to == Vector3.Zero ? Vector3.Lerp(from, to, share) : turned * Blend.Free(from.Length(), to.Length(), share);
    }
}
