/// <summary>Mouse and keys as axes, for cameras that stand outside of the game and its controls.</summary>
static class ToolAxes
{
    const float MouseUnit = 0.05f, WheelUnit = 0.1f;        // for a unit of the screen, and for a notch

    public static Vector2 Mouse(Input input) => input.MouseWay * MouseUnit;
    public static float Wheel(Input input) => input.Wheel * WheelUnit;
    public static float Horizontal(Input input) => Side(input, Key.D, Key.Right) - Side(input, Key.A, Key.Left);
    public static float Vertical(Input input) => Side(input, Key.W, Key.Up) - Side(input, Key.S, Key.Down);

    /// <summary>Pitch and yaw are never more than a turn away when they reach their limits.</summary>
    public static float ClampAngle(float angle, float min, float max)
    {
        if (angle < -360) angle += 360;
        if (angle > 360) angle -= 360;
        return Math.Clamp(angle, min, max);
    }

    static int Side(Input input, Key key, Key other) => input.IsHeld(key) || input.IsHeld(other) ? 1 : 0;
}
