namespace Game.GlobalComponent;

/// <summary>One test of the computer. It tells its score when it ends; 100 is good.</summary>
public abstract class PerformanceTest : Component
{
    public bool IsNotReturnResults;         // it runs beside others, and its score doesn't count
    public float DetectingTime = 1;         // seconds
    public float Result;

    public Action<float, PerformanceTest>? EndTestingEvent;

    public bool IsEnd { get; protected set; }

    public abstract void Init();

    public abstract void EndTesting();

    protected void CallEndTestingEvent(float result, PerformanceTest test)
    {
        IsEnd = true;
        EndTestingEvent.Raise(result, test);
    }
}
