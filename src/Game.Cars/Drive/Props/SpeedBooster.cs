namespace Game.Cars;

/// <summary>Pushes a car ahead for as long as it is on the pad.</summary>
public sealed class SpeedBooster : Component
{
    public Body? carRigidbody;

    const float Force = 50_000;             // newtons

    protected override void Step() => carRigidbody?.Add(Push.Force, carRigidbody.Transform.Forward * Force);
}
