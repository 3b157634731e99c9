/// <summary>Something that makes somebody stronger for a while, several times over if it is earned again.</summary>
public class BaseBuff : Component
{
    public bool DebugLog;
    public int MaxStacks = 1;
    public float EffectDuration = 5;                    // seconds; 0 has no end
    public bool StackableDuration;                      // each start adds to the time that is left
    public BaseFX? VFX;

    protected int currStacks;
    double timeToStop;

    public bool effectIsActive { get; private set; }

    /// <summary>Whether it lasts. Its component may be on without it.</summary>
    public new bool IsActive => effectIsActive;

    public virtual void StartEffect()
    {
        if (!effectIsActive)
        {
            (effectIsActive, timeToStop) = (true, Clock.GameTime);
            Remember();
        }
        timeToStop = (StackableDuration ? timeToStop : Clock.GameTime) + EffectDuration;
        Show();
        if (currStacks >= MaxStacks) return;
        currStacks++;
        AddStackEffect();
    }

    /// <summary>Several buffs may share what is seen of them, so each start says how long it lasts.</summary>
    void Show()
    {
        if (VFX == null) return;
        (VFX.EffectDuration, VFX.StackableDuration) = (EffectDuration, StackableDuration);
        VFX.StartEffect();
    }

    public virtual void StopEffect()
    {
        if (!effectIsActive) return;
        (effectIsActive, currStacks) = (false, 0);
        ClearStacksEffects();
        VFX?.StopEffect();
    }

    /// <summary>It begins: what will it have to give back?</summary>
    protected virtual void Remember() { }
    protected virtual void AddStackEffect() { }
    protected virtual void ClearStacksEffects() { }

    protected override void Step()
    {
        if (effectIsActive && EffectDuration > 0 && Clock.GameTime >= timeToStop) StopEffect();
    }

    /// <summary>Nobody would end it while its weapon is put away.</summary>
    protected override void Disabled() => StopEffect();
}
