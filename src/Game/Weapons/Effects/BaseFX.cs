/// <summary>What is seen of something that lasts: an area, a buff.</summary>
public class BaseFX : Component
{
    public float EffectDuration = 5;                    // seconds; 0 has no end
    public bool StackableDuration;                      // each start adds to the time that is left

    double timeToStop;

    public bool effectIsActive { get; private set; }

    public virtual void StartEffect()
    {
        timeToStop = (StackableDuration && effectIsActive ? timeToStop : Clock.GameTime) + EffectDuration;
        effectIsActive = true;
        ActivateFX();
    }

    public virtual void StopEffect()
    {
        effectIsActive = false;
        DeactivateFX();
    }

    protected virtual void ActivateFX() { }
    protected virtual void DeactivateFX() { }

    protected override void Step()
    {
        if (effectIsActive && EffectDuration > 0 && Clock.GameTime >= timeToStop) StopEffect();
    }
}
