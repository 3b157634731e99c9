/// <summary>Switches its object off some seconds after each time that it is switched on.</summary>
public sealed class TurnOffIn10sec : Component
{
    public float timeDelay = 5;

    float left;

    protected override void Enabled() => left = timeDelay;

    protected override void Frame()
    {
        left -= Clock.FrameTime;
        if (left <= 0) Object.IsOn = false;
    }
}
