/// <summary>He runs, flies and climbs faster.</summary>
public sealed class SpeedBurstCombo : BaseComboEffect
{
    public float SpeedPercentPerStack = 10;

    AnimationController legs = null!;
    (float Move, float Animation) ground;
    float air, wall;

    protected override void Remember()
    {
        legs = Hero.Object.Get<AnimationController>();
        (ground, air, wall) = (legs.SpeedMults, legs.AirSpeed, legs.ClimbingSpeed);
    }

    protected override void AddStackEffect() => Set(Raised(1, SpeedPercentPerStack));
    protected override void ClearStacksEffects() => Set(1);

    /// <summary>
    /// Multiplies the remembered values, not the current ones, so calls don't pile up: 1.2 and then
    /// 1.3 leaves 1.3 times the first speed, and 1 brings back exactly what Remember found.
    /// </summary>
    void Set(float factor)
    {
        legs.SpeedMults = (ground.Move * factor, ground.Animation * factor);
        (legs.AirSpeed, legs.ClimbingSpeed) = (air * factor, wall * factor);
    }
}
