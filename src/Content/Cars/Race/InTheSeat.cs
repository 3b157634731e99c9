namespace RooftopRedline.Content;

/// <summary>While its camera looks out of the car, one sees the instruments instead of oneself.</summary>
sealed class InTheSeat : Component
{
    protected override void Enabled() => Sit(true);
    protected override void Disabled() => Sit(false);

    static void Sit(bool isInside)
    {
        var car = TheManager.carKeeper;
        if (!car.IsAlive) return;
        car.insideCameraTransform.IsOn = isInside;
        car.driver?.IsOn = !isInside;
    }
}
