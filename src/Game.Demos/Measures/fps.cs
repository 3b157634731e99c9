using RooftopRedline.Engine.Ui;

/// <summary>How long a frame takes, smoothed. Now and then the log hears of it, too.</summary>
public sealed class fps : Component
{
    public float deltaTime;                 // seconds
    public required Text label;

    const float Newest = 0.1f;              // weight of the last frame
    const float Report = 5;                 // seconds

    protected override void Started() => Every(Report, () => World.Log.Message(label.Value, Object));

    protected override void Frame()
    {
        deltaTime += (Clock.FrameTime - deltaTime) * Newest;
        label.Write($"{deltaTime * 1000:0.0} ms ({1 / deltaTime:0} fps)");
    }
}
