using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One of two arrows that steer. The wheel goes over softly and comes back by itself, faster.</summary>
public sealed class ArrowsControlButton : DrivingButton
{
    public bool right, left;                // which of them it is
    public bool rpressing, lpressing;
    public float gravity = 3;               // by which the wheel comes back, per second

    static readonly PerWorld<float> turning = new(static () => 2), toTheRight = new(), toTheLeft = new();
    static readonly PerWorld<float> wishRight = new(), wishLeft = new();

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
        if (right) rightInput = Move(rightInput, wishRight.Value = Wish(rpressing, side: 1));
        if (left) leftInput = Move(leftInput, wishLeft.Value = Wish(lpressing, side: -1));
        if (Car.IsAlive) (Car.steerInput, Car.steerWish) = (rightInput - leftInput, wishRight.Value - wishLeft.Value);
    }

    /// <summary>A gamepad's stick turns the wheel as far as it leans.</summary>
    float Wish(bool pressing, int side)
    {
        var stick = World.Screen.StickOver(Object.Get<Element>());
        return stick != Vector2.Zero ? Math.Clamp(stick.X * side, 0, 1) : pressing ? 1 : 0;
    }

    float Move(float input, float wish) => Blend.Towards(input, wish, Clock.FrameTime * (wish > input ? sensitivity : gravity));

    public void Release() => rpressing = lpressing = false;
}
