namespace RooftopRedline.Content;

/// <summary>
/// Whoever comes with a better car than an event was laid out for has less time there, and Sol has tuned hers, too: on his first evening he won by half a
/// minute. What he has bought still pays.
/// </summary>
sealed class FitsCar(CourseEvent it) : Component
{
    const float Follows = 0.7f;             // share of what the car gains that the clock takes back

    /// <summary>Seconds to 100 km/h and grip of the car for which each level was laid out.</summary>
    static readonly (float ToHundred, float Grip)[] cars = [(10.8f, 1.09f), (6.6f, 1.22f), (6.1f, 1.13f), (4.9f, 1.37f), (3.5f, 1.56f)];

    protected override void Started()
    {
        if (it.time <= 0 || it.Seconds <= 0) return;
        var (toHundred, grip) = cars[Math.Min(it.Hardness, cars.Length - 1)];
        float takes = MathF.Min(1, TheManager.kerv_controller.Ability.TakesBeside(toHundred, grip));
        var told = Object.Get<EventProperties>();
        (told.time, told.goodTime) = (MathF.Ceiling(it.time * Blend.Linear(1, takes, Follows)), it.Seconds * takes);
    }
}
