namespace Game.GlobalComponent;

/// <summary>How many pictures a second there are.</summary>
public sealed class FpsTest : PerformanceTest
{
    public float MaxFps = 58;               // scores 100

    float timer;
    int fpsCounter;
    bool isInit;

    public override void Init() => (timer, fpsCounter, isInit) = (DetectingTime, 0, true);

    protected override void Frame()
    {
        if (!isInit) return;
        timer -= Clock.RealFrameTime;
        if (timer <= 0)
        {
            isInit = false;
            EndTesting();
        }
        else fpsCounter++;
    }

    public override void EndTesting()
    {
        Result = fpsCounter / DetectingTime * (100 / MaxFps);
        CallEndTestingEvent(Result, this);
    }
}
