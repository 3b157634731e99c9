namespace Game.GlobalComponent;

/// <summary>How many pictures a second there are. A faster display would make a computer look better than it is, so there are 60 at most.</summary>
public sealed class FpsTest : PerformanceTest
{
    public float MaxFps = 58;               // scores 100

    float timer;
    int fpsCounter;
    bool isInit;

    protected override void Created() => World.Graphics.MostPictures = (int)Clock.UsualRate;
    protected override void Destroyed() => World.Graphics.MostPictures = int.MaxValue;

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
