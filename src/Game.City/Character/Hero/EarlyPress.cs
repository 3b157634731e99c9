namespace Game.Character.CharacterController;

/// <summary>A press that comes a moment too early waits until it can be answered. It is answered once.</summary>
struct EarlyPress
{
    public const float Patience = 0.1f;     // seconds

    double until;
    bool wasHeld;

    /// <param name="answered">When that was done for the last time.</param>
    public bool Wants(bool isHeld, double now, double answered)
    {
        if (isHeld && !wasHeld) until = now + Patience;
        wasHeld = isHeld;
        return isHeld || now < until && answered < until - Patience;
    }
}
