namespace Game.Character.CharacterController;

/// <summary>A press that comes a moment too early waits until it can be answered. It is answered once.</summary>
struct EarlyPress
{
    public const float Patience = 0.1f;     // seconds

    double pressed;
    float waits;                            // seconds
    bool wasHeld;

    /// <param name="answered">When that was done for the last time.</param>
    /// <param name="patience">Seconds for which a press counts that comes now.</param>
    public bool Wants(bool isHeld, double now, double answered, float patience = Patience)
    {
        if (isHeld && !wasHeld) (pressed, waits) = (now, patience);
        wasHeld = isHeld;
        return isHeld || now < pressed + waits && answered < pressed;
    }
}
