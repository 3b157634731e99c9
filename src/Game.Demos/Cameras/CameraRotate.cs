/// <summary>
/// Circles something: the left button turns, the wheel brings nearer, and when nobody touches it, it turns slowly by itself. It moves by fixed
/// amounts in each frame.
/// </summary>
public sealed class CameraRotate : Component
{
    public Transform? targetObject;
    public Vector3 targetOffset;
    public float averageDistance = 5, maxDistance = 20, minDistance = 0.6f;         // metres
    public float xSpeed = 200, ySpeed = 200;
    public int yMinLimit = -80, yMaxLimit = 80;             // degrees
    public int zoomSpeed = 40;
    public float zoomDampening = 5;
    public float rotateOnOff = 1;                           // how long it waits before it turns by itself; 0: it never does

    const float Portion = 0.02f;

    /// <summary>
    /// The two angles are where the view should go, and rotation is where the smoothing has brought
    /// it. In the same way currentDistance trails desiredDistance. idleTimer grows by Portion per
    /// frame, not by seconds, and idleSmooth is the share of the idle turning speed, from 0 to 1.
    /// </summary>
    float xDeg, yDeg, currentDistance, desiredDistance, idleTimer, idleSmooth;
    Quaternion rotation;

    protected override void Enabled() => Init();

    public void Init()
    {
        // With no target set, one is made straight ahead, so the camera has something to circle.
        // Enabling again keeps it.
        targetObject ??= World.Add(new SceneObject("Cam Target", Transform.Position + Transform.Forward * averageDistance)).Transform;
        (currentDistance, desiredDistance, rotation) = (averageDistance, averageDistance, Transform.Rotation);
        (xDeg, yDeg) = (Angles.Between(Vector3.UnitX, Transform.Right), Angles.Between(Vector3.UnitY, Transform.Up));
    }

    protected override void Late()
    {
        var input = World.Input;
        var mouse = ToolAxes.Mouse(input);
        if (input.IsHeld(Key.MouseMiddle) && input.IsHeld(Key.LeftAlt) && input.IsHeld(Key.LeftControl))
            desiredDistance += mouse.Y * -Portion * zoomSpeed * 0.125f * MathF.Abs(desiredDistance);
        else if (input.IsHeld(Key.MouseLeft))
        {
            xDeg += mouse.X * xSpeed * Portion;
            yDeg -= mouse.Y * ySpeed * Portion;
            Turn(Portion * zoomDampening);
            (idleTimer, idleSmooth) = (0, 0);
        }
        else
        {
            // At 0.02 a frame, a rotateOnOff of 1 is passed after about 50 frames, whatever the
            // frame rate.
            idleTimer += Portion;
            if (rotateOnOff > 0 && idleTimer > rotateOnOff)
            {
                // Grows on itself, so the turning starts very gently: 0.0001 after the first
                // frame, and the full 1 after roughly 790. At full share and an xSpeed of 200 it
                // turns 0.2 degrees a frame.
                idleSmooth = Math.Clamp(idleSmooth + (idleSmooth + Portion) * 0.005f, 0, 1);
                xDeg += idleSmooth * xSpeed * 0.001f;
            }
            // Twice the share used while dragging: 0.2 instead of 0.1 with the default dampening.
            Turn(Portion * 2 * zoomDampening);
        }
        // Scaled by the distance itself, so a notch feels alike near and far: about 8 percent,
        // which is 0.4 metres at 5.
        desiredDistance -= ToolAxes.Wheel(input) * Portion * zoomSpeed * MathF.Abs(desiredDistance);
        desiredDistance = Math.Clamp(desiredDistance, minDistance, maxDistance);
        currentDistance += (desiredDistance - currentDistance) * Portion * zoomDampening;
        Transform.Position = targetObject!.Position - (Vector3.Transform(Vector3.UnitZ, rotation) * currentDistance + targetOffset);
    }

    /// <summary>
    /// Limits the pitch and goes a share of the way to the wanted angles. The result is also kept
    /// in rotation, from which Late places the camera afterwards, so position and view stay
    /// together.
    /// </summary>
    void Turn(float share)
    {
        yDeg = ToolAxes.ClampAngle(yDeg, yMinLimit, yMaxLimit);
        Transform.Rotation = rotation = Blend.Linear(Transform.Rotation, Rotations.FromAngles(new(yDeg, xDeg, 0)), share);
    }
}
