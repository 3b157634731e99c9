namespace RooftopRedline.Content;

/// <summary>Every two minutes another light lies over the bay: afternoon, low sun, evening, morning.</summary>
public sealed class SkyChanges : Component
{
    public float[] Hours = [15, 18.3f, 20.8f, 7.2f];
    public float Lasts = 120, Passing = 14;             // seconds from one to the next, and of them those in which it changes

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
