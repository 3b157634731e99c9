using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>A steering wheel that one turns by its rim. Let go, it turns back by itself.</summary>
public sealed class Wheel : ScreenControl
{
    public Element WheelImage = null!;
    public float MaxMinRotationAngle = 540;         // degrees to the full value
    public float WheelMoveSmoothness = 1;           // share of the angle that it turns back in a second

    Vector2 centre;
    float angle, grip;                              // degrees, to the right

    public Wheel() => AxesToUse = AxesToUse.OnlyHorizontal;

    /// <summary>It jumps to the finger, so that this holds the rim.</summary>
    public override void Press(Pointer pointer)
    {
        base.Press(pointer);
        var (size, away) = (WheelImage.ScreenRect.Size, pointer.Position - WheelImage.Position);
        centre = pointer.Position - (away == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(away)) * MathF.Min(size.X, size.Y) / 2;
        Move(WheelImage, centre);
        grip = Grip(pointer);
    }

    public override void Release()
    {
        pointer = null;
        WheelImage.Shift = Vector2.Zero;
    }

    float Grip(Pointer pointer) => MathF.Atan2(pointer.Position.X - centre.X, pointer.Position.Y - centre.Y) * Angles.ToDegrees;

    protected override void Sense()
    {
        if (pointer == null) return;
        float now = Grip(pointer);
        Turn(angle + Angles.Between(grip, now));
        grip = now;
    }

    protected override void Step()
    {
        if (pointer == null && angle != 0) Turn(angle * (1 - MathF.Min(1, Clock.StepLength * WheelMoveSmoothness)));
    }

    void Turn(float to)
    {
        WheelImage.Angle = angle = float.Clamp(to, -MaxMinRotationAngle, MaxMinRotationAngle);
        Write(new(angle / MaxMinRotationAngle, 0));
    }
}
