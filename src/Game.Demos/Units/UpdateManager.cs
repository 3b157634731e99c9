/// <summary>Moves all units in one loop, and says in the log every few seconds what that costs.</summary>
public sealed class UpdateManager : Component
{
    public required UpdateContainer m_container;

    const int Report = 300;                 // frames

    long spent;
    int frames;

    protected override void Frame()
    {
        long start = System.Diagnostics.Stopwatch.GetTimestamp();
        var (units, time) = (m_container.m_Details, Clock.FrameTime);
        for (int i = 0; i < units.Count; i++)
            if (units[i].UpdateMe) units[i].DoUpdate(time, 1);
        spent += System.Diagnostics.Stopwatch.GetTimestamp() - start;
        if (++frames < Report) return;
        double each = System.Diagnostics.Stopwatch.GetElapsedTime(0, spent).TotalMilliseconds / frames;
        World.Log.Message($"{units.Count} units: {each:0.00} ms a frame", Object);
        (spent, frames) = (0, 0);
    }
}
