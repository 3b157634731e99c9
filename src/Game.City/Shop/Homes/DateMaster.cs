using System.Globalization;

/// <summary>Knows what time it is on the service's clock, and how long ago something was paid.</summary>
public sealed class DateMaster : Component
{
    static readonly PerWorld<DateMaster?> instance = new();

    bool isAsking;

    public static DateMaster Instance => instance.Found!;

    /// <summary>Nothing until the service has answered.</summary>
    public DateTime? DateTimeNow { get; private set; }

    public void GetTimeNow()
    {
        if (!isAsking) StartRoutine(Save());
    }

    IEnumerator<Wait> Save()
    {
        isAsking = true;
        var request = RequestPrototype.Ask(DataMaster.Instance.Settings);
        yield return Wait.Until(() => request.IsCompleted);
        DateTimeNow = request.Result ?? DateTimeNow;
        isAsking = false;
    }

    /// <summary>From then on it runs here, also while the game stands still.</summary>
    protected override void Frame() => DateTimeNow += TimeSpan.FromSeconds(Clock.RealFrameTime);

    /// <summary>Since the last payment. Nothing where none is known; one in the future was noted by a wrong clock, and counts as now.</summary>
    public TimeSpan? GetDifferenceTime(string propertyname)
    {
        if (DateTimeNow is not { } now || now - DataMaster.PaidAt(propertyname) is not { } passed) return null;
        if (passed >= TimeSpan.Zero) return passed;
        DataMaster.Store(propertyname, now);
        return TimeSpan.Zero;
    }

    /// <summary>Until the next payment; zero when it is due.</summary>
    public TimeSpan? GetBalance(string propertyname, string period)
    {
        if (GetDifferenceTime(propertyname) is not { } passed) return null;
        var rest = TimeSpan.Parse(period, CultureInfo.InvariantCulture) - passed;
        return rest > TimeSpan.Zero ? rest : TimeSpan.Zero;
    }
}
