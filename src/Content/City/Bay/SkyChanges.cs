namespace RooftopRedline.Content;

/// <summary>
/// Every few minutes another light lies over the bay: morning, noon, afternoon, low sun, evening, night. Whoever begins in the morning sees
/// the sun set after ten minutes.
/// </summary>
public sealed class SkyChanges : Component
{
    public float[] Hours = [9, 12.5f, 15.5f, 18.3f, 20.8f, 4.5f];
    public float Lasts = 150, Passing = 40;             // seconds from one to the next, and of them those in which it changes

    protected override void Started() => StartRoutine(Change());

    IEnumerator<Wait> Change()
    {
        var daylight = Object.Get<Daylight>();
        for (int next = 1; ; next = (next + 1) % Hours.Length)
        {
            yield return Wait.Seconds(Lasts - Passing);
            daylight.HoursPerMinute = (Hours[next] - daylight.Hour + 24) % 24 * 60 / Passing;
            yield return Wait.Seconds(Passing);
            daylight.HoursPerMinute = 0;
        }
    }
}
