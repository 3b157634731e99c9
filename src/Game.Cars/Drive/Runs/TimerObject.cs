namespace Game.Cars;

/// <summary>Counts down the time of a run. Hidden, it stands still.</summary>
public sealed class TimerObject : Component
{
    public float time;                  // seconds left
    public MenuController? mc;          // hears when nothing is left

    protected override void Frame()
    {
        if (mc == null) return;
        if (time > 0) RunTime.Write(mc.Run.currentTimerLabel, time -= Clock.FrameTime);
        if (time > 0) return;
        time = 0;
        RunTime.Write(mc.Run.currentTimerLabel, 0);
        Object.IsOn = false;
        mc.Result.FailedEvent();
    }
}
