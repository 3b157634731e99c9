using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A steering wheel on the screen that one turns by its rim. Let go, it runs back.</summary>
public sealed class SteeringWheel : Component
{
    public float maxAngle = 500;            // degrees either way
    public float wheelFreeSpeed = 10;       // degrees by which it runs back in each picture
    public float centerDeadZoneRadius = 5;  // pixels around the hub where no direction can be told
    public bool Interactable = true;
    public float wheelAngle;

    Element wheelRect = null!;
    Pointer? finger;
    Vector2 touchPos;
    float wheelTempAngle;
    bool isHold;

    public bool isPressed() => isHold;
    public int GetAngle() => (int)MathF.Floor(wheelAngle);
    public float GetInput() => MathF.Round(wheelAngle / maxAngle * 100) / 100;

    protected override void Created()
    {
        wheelRect = Object.Get<Element>();
        wheelRect.Catches = true;
        wheelRect.Pressed += Grasp;
        wheelRect.Dragged += pointer => touchPos = pointer.Position;
        wheelRect.Dropped += _ => isHold = false;
    }

    protected override void Disabled() => (isHold, wheelAngle) = (false, 0);

    void Grasp(Pointer pointer)
    {
        (isHold, finger, touchPos) = (true, pointer, pointer.Position);
        wheelTempAngle = AngleOf(FromHub);
    }

    Vector2 FromHub => touchPos - wheelRect.ScreenRect.Centre;

    /// <summary>From straight up, whichever way.</summary>
    static float AngleOf(Vector2 way) => MathF.Atan2(MathF.Abs(way.X), way.Y) * Angles.ToDegrees;

    protected override void Frame()
    {
        if (TheManager.kerv_controller.IsAlive) TheManager.kerv_controller.steerInput = GetInput();
        // A finger that has only tapped it drops nothing.
        if (isHold && finger is { IsDown: false }) isHold = false;
        if (isHold && Interactable) Turn();
        else if (!isHold) wheelAngle = Blend.Towards(wheelAngle, 0, wheelFreeSpeed * Clock.RealPictures);
        wheelRect.Angle = wheelAngle;
    }

    void Turn()
    {
        float now = AngleOf(FromHub);
        if (FromHub.Length() > centerDeadZoneRadius / World.Screen.PixelsPerUnit)
            wheelAngle = Math.Clamp(wheelAngle + (now - wheelTempAngle) * (FromHub.X > 0 ? 1 : -1), -maxAngle, maxAngle);
        wheelTempAngle = now;
    }
}
