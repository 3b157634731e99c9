/// <summary>Counts how many steps of the physics one picture gets.</summary>
/// <param name="clock">Of the world that draws.</param>
public sealed class OneFrameFixedUpdate(Clock clock)
{
    long _prevFrame;

    public int FixedCounts { get; private set; } = 1;

    /// <summary>Called again in the same frame? Then it counts.</summary>
    public bool IsSameFrameCountFrame()
    {
        if (!IsSameFrame()) return false;
        FixedCounts++;
        return true;
    }

    public bool IsSameFrame()
    {
        if (_prevFrame == clock.Frame) return true;
        (FixedCounts, _prevFrame) = (1, clock.Frame);
        return false;
    }
}
