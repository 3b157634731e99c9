using RooftopRedline.Engine.Ui;

/// <summary>Sends news to the display and turns elements, to see what that does to them.</summary>
public sealed class TestUI : Component
{
    public required Element UIObject, UIObjectOnCanvas;
    public bool work, rotate, rotateCanvas;

    const float Period = 1;                 // seconds

    float timer;

    public void Work() => work ^= true;
    public void Rotate() => rotate ^= true;
    public void RotateCanvas() => rotateCanvas ^= true;

    protected override void Frame()
    {
        if (timer <= 0 && work)
        {
            InGameLogManager.Instance.RegisterNewMessage(MessageType.Gems, "geeeeems");
            timer = Period;
        }
        else timer -= Clock.FrameTime;
        if (rotate) UIObject.Angle += 15;
        if (rotateCanvas) UIObjectOnCanvas.Angle += 10;
    }
}
