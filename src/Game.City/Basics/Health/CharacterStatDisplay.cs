namespace Game.Character.Stats;

/// <summary>Shows one stat: a bar, a number, a bar above somebody's head.</summary>
public abstract class CharacterStatDisplay : Component
{
    public float max = 100;
    public bool DoSlowUpdate;
    public float SlowUpdateRate = 0.5f;     // seconds

    protected float current;

    protected override void Created()
    {
        if (DoSlowUpdate) Every(SlowUpdateRate, UpdateDisplayValue, first: SlowUpdateRate);
    }

    public void Setup(float max, float current)
    {
        SetMax(max);
        SetCurrent(current);
    }

    public void SetMax(float value)
    {
        if (value > 0) max = value;
    }

    public void SetCurrent(float value)
    {
        current = max > 0 ? Math.Clamp(value, 0, max) : value;
        UpdateDisplayValue();
    }

    public abstract void UpdateDisplayValue();

    /// <summary>Somebody has changed the stat by this much: time for a blink.</summary>
    public abstract void OnChanged(float amount);
}
