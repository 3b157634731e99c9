namespace Game.GlobalComponent;

/// <summary>Work that is done every so many seconds. Its owner ticks it in each step; the first tick runs it at once.</summary>
public sealed class SlowUpdateProc(Action slowUpdate, float updateTime)
{
    float updateCurrentTime;                // seconds until the next run

    /// <summary>The period in seconds. The work itself may change it.</summary>
    public float UpdateTime { get; set; } = updateTime;

    /// <summary>Seconds since the last run; within the work, since the one before.</summary>
    public float DeltaTime => UpdateTime - updateCurrentTime;

    public void ProceedOnFixedUpdate()
    {
        if (updateCurrentTime <= 0)
        {
            slowUpdate();
            updateCurrentTime += UpdateTime;
        }
        updateCurrentTime -= Clock.StepLength;
    }
}
