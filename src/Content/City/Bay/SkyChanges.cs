namespace RooftopRedline.Content;

/// <summary>
/// Every few minutes another light lies over the bay: morning, noon, afternoon, low sun, evening, night. Whoever begins in the morning sees
/// the sun set after ten minutes.
/// </summary>
public sealed class SkyChanges : Component
{
    public float[] Hours = [9, 12.5f, 15.5f, 18.3f, 20.8f, 4.5f];
    public float Lasts = 150, Passing = 40;             // seconds from one to the next, and of them those in which it changes

    protected override void Started() => StartRoutine(Change(1));

    /// <summary>At once, where a story begins at an hour of its own.</summary>
    public void Become(float hour)
    {
        var daylight = Object.Get<Daylight>();
        (daylight.Hour, daylight.HoursPerMinute) = (hour, 0);
        StopRoutines();
        int later = Array.FindIndex(Hours, next => next > hour);
        StartRoutine(Change(later < 0 ? Hours.Length - 1 : later));
    }

    IEnumerator<Wait> Change(int next)
    {
        var daylight = Object.Get<Daylight>();
        for (; ; next = (next + 1) % Hours.Length)
        {
            yield return Wait.Seconds(Lasts - Passing);
            daylight.HoursPerMinute = (Hours[next] - daylight.Hour + 24) % 24 * 60 / Passing;
            yield return Wait.Seconds(Passing);
            daylight.HoursPerMinute = 0;
        }
    }
}
