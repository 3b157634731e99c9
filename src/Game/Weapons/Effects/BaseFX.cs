/// <summary>What is seen of something that lasts.</summary>
public abstract class BaseFX : Component
{
    public float EffectDuration = 5;                    // seconds; 0 has no end
    public bool StackableDuration;                      // each start adds to the time that is left

    double timeToStop;

    public bool effectIsActive { get; private set; }

    public void StartEffect()
    {
        timeToStop = (StackableDuration && effectIsActive ? timeToStop : Clock.GameTime) + EffectDuration;
        effectIsActive = true;
        ActivateFX();
    }

    public void StopEffect()
    {
        effectIsActive = false;
        DeactivateFX();
    }

    protected abstract void ActivateFX();
    protected abstract void DeactivateFX();

    protected override void Step()
    {
        if (effectIsActive && EffectDuration > 0 && Clock.GameTime >= timeToStop) StopEffect();
    }
}
