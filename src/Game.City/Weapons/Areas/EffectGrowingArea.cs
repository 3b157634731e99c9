/// <summary>Its ball grows or shrinks while it lasts, from one bound to the other.</summary>
public class EffectGrowingArea : EffectArea
{
    public float MinRadius = 1, MaxRadius = 1;      // metres
    public float GrowPerSecond;                     // metres per second; below 0 it shrinks
    public bool StartFromMin = true;

    float defaultRadius, currRadius;
    SphereCollider? sphereTriggerCollider;

    protected override void Created()
    {
        base.Created();
        defaultRadius = StartFromMin ? MinRadius : MaxRadius;
        sphereTriggerCollider = TriggerCollider as SphereCollider;
        Restart();
    }

    /// <summary>Its size comes first, or a used one would reach whoever stands where it ended last time.</summary>
    public override void Activate()
    {
        if (!effectIsActive) Restart();
        base.Activate();
    }

    void Restart() => SetAreaRadius(currRadius = defaultRadius);

    public void SetAreaRadius(float radius) => sphereTriggerCollider?.Radius = radius;

    protected override void Step()
    {
        base.Step();
        if (effectIsActive) AutoChangeSize();
    }

    void AutoChangeSize()
    {
        if (GrowPerSecond == 0 || currRadius < MinRadius || currRadius > MaxRadius) return;
        currRadius += GrowPerSecond * Clock.StepLength;
        SetAreaRadius(currRadius);
    }
}
