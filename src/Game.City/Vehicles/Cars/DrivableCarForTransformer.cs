namespace Game.Vehicle;

/// <summary>The car that the hero becomes as a robot. It is as healthy as he is.</summary>
public sealed class DrivableCarForTransformer : DrivableCar
{
    const float DamagePerDrow = 10;                     // a second
    const float LowestDry = -14;                        // metres in the world

    public override bool HasExitAnimation() => false;
    public override bool HasEnterAnimation() => false;
    public override bool IsControlsPlayerAnimations() => true;
    public override bool IsAbleToEnter() => true;

    public override void Init()
    {
        Prepare(setUpHealth: false);
        WaterSensor?.Init();
    }

    protected override void Step()
    {
        float roof = Transform.Position.Y + VehicleSpecificPrefab.MaxHeight * 0.5f;
        if (CurrentDriver is { IsPlayer: true } && roof < LowestDry)
            CurrentDriver.OnHit(DamageType.Water, null, DamagePerDrow * Clock.StepLength, Vector3.Zero, Vector3.Zero, 0);
        base.Step();
    }
}
