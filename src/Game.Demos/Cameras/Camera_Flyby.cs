/// <summary>Flies freely: W, A, S and D, E and Q for up and down, Shift for fast and Ctrl for slow; the mouse looks.</summary>
public sealed class Camera_Flyby : Component
{
    public float cameraSensitivity = 400;                   // degrees per second for each unit of the mouse's axes
    public float climbSpeed = 100, normalMoveSpeed = 100;   // metres per second
    public float slowMoveFactor = 0.25f, fastMoveFactor = 4;
    public float rotationX, rotationY;                      // yaw, and pitch upwards

    protected override void Started() => World.Input.LocksCursor = true;

    protected override void Frame()
    {
        var (input, time) = (World.Input, Clock.FrameTime);
        var mouse = ToolAxes.Mouse(input) * cameraSensitivity * time;
        rotationX += mouse.X;
        rotationY = Math.Clamp(rotationY + mouse.Y, -90, 90);
        Transform.LocalRotation = Rotations.FromAngles(new(-rotationY, rotationX, 0));

        float speed = normalMoveSpeed;
        if (input.IsHeld(Key.LeftShift) || input.IsHeld(Key.RightShift)) speed *= fastMoveFactor;
        else if (input.IsHeld(Key.LeftControl) || input.IsHeld(Key.RightControl)) speed *= slowMoveFactor;
        var way = Transform.Forward * ToolAxes.Vertical(input) * speed + Transform.Right * ToolAxes.Horizontal(input) * speed;
        if (input.IsHeld(Key.E)) way += Transform.Up * climbSpeed;
        if (input.IsHeld(Key.Q)) way -= Transform.Up * climbSpeed;
        Transform.Position += way * time;
    }
}
