/// <summary>What is seen of something that lasts: an area, a buff.</summary>
public class BaseFX : Component
{
    public float EffectDuration = 5;                    // seconds; 0 has no end
    public bool StackableDuration;                      // each start adds to the time that is left

    const double Never = double.PositiveInfinity;

    double timeToStop = Never;

    public bool effectIsActive { get; protected set; }

    /// <summary>Whether it lasts. Its component may be on without it.</summary>
    public new bool IsActive => effectIsActive;

    public virtual void StartEffect()
    {
        effectIsActive = true;
        if (!StackableDuration || timeToStop == Never) timeToStop = Clock.GameTime;
        timeToStop += EffectDuration;
        ActivateFX();
    }

    public virtual void StopEffect()
    {
        (effectIsActive, timeToStop) = (false, Never);
        DeactivateFX();
    }

    protected virtual void ActivateFX() { }
    protected virtual void DeactivateFX() { }

    protected override void Step()
    {
        if (effectIsActive && EffectDuration > 0 && Clock.GameTime >= timeToStop) StopEffect();
    }
}
