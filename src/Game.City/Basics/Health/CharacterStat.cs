namespace Game.Character.Stats;

/// <summary>A value between 0 and a maximum that may grow back: health, stamina, energy.</summary>
public sealed class CharacterStat
{
    public string Name = "";
    public float Max = 100;
    public float Current;
    public float RegenPerSecond;
    public CharacterStatDisplay? StatDisplay;

    const float SlowUpdatePeriod = 1;       // seconds

    SlowUpdateProc? slowUpdateProc;

    float RegenModifier => RegenPerSecond * Clock.StepLength;

    /// <summary>Full.</summary>
    public void Setup() => Setup(Max, Max);

    public void Setup(float current, float max)
    {
        if (max > 0) Max = max;
        Current = Math.Min(current, Max);
        StatDisplay?.Setup(Max, Current);
    }

    public void Change(float amount)
    {
        SetAmount(amount);
        StatDisplay?.OnChanged(amount);
    }

    /// <summary>The same without a reaction of the display.</summary>
    public void SetAmount(float amount) => Set(Current + amount);

    public void Set(float value)
    {
        Current = Math.Max(0, Math.Min(value, Max));
        StatDisplay?.SetCurrent(Current);
    }

    /// <summary>As much of a loss as leaves him this share of all.</summary>
    public float Bearable(float loss, float share) => Math.Clamp(Current - Max * share, 0, loss);

    /// <summary>One physics step of regeneration; who owns the stat calls it.</summary>
    public void DoFixedUpdate()
    {
        if (RegenModifier == 0) return;
        slowUpdateProc ??= new SlowUpdateProc(SlowUpdate, SlowUpdatePeriod);
        if (Current >= Max)
        {
            Current = Max;
            return;
        }
        Current += RegenModifier;
        slowUpdateProc.ProceedOnFixedUpdate();
    }

    /// <summary>A display that grew with every step would cost more than the stat.</summary>
    public void SlowUpdate() => StatDisplay?.SetCurrent(Current);
}
