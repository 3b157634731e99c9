namespace Game.Cars;

/// <summary>One of two arrows that steer. The wheel goes over softly and comes back by itself, faster.</summary>
public sealed class ArrowsControlButton : DrivingButton
{
    public bool right, left;                // which of them it is
    public bool rpressing, lpressing;
    public float gravity = 3;               // by which the wheel comes back, per second

    static readonly PerWorld<float> turning = new(static () => 2), toTheRight = new(), toTheLeft = new();

    /// <summary>By which the wheel goes over, per second.</summary>
    public static float sensitivity { get => turning.Value; set => turning.Value = value; }
    public static float rightInput { get => toTheRight.Value; set => toTheRight.Value = value; }
    public static float leftInput { get => toTheLeft.Value; set => toTheLeft.Value = value; }

    protected override void OnPress(bool pressed)
    {
        if (right) rpressing = pressed;
        if (left) lpressing = pressed;
    }

    protected override void Frame()
    {
        base.Frame();
        if (right) rightInput = Move(rightInput, rpressing);
        if (left) leftInput = Move(leftInput, lpressing);
        if (Car.IsAlive) Car.steerInput = rightInput - leftInput;
    }

    float Move(float input, bool pressing) => Math.Clamp(input + Clock.FrameTime * (pressing ? sensitivity : -gravity), 0, 1);

    public void Release() => rpressing = lpressing = false;
}
