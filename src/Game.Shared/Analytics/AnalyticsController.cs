/*
 * Begin waits 20 seconds, sends a first round of events and sets firstEventIsSent, which lets Step
 * start its timer for the later rounds. Step adds played minutes to PlayerInfoManager from the
 * beginning, before that flag is set too. The frame rate comes either from three stored figures or
 * from FPSCountersController, which calls StoreFrameRate when it is done. Events leave through the
 * static Send, which drops them if there is no manager.
 */
namespace Common.Analytics;

/// <summary>Reports from time to time how the game goes: time played, money earned and spent, returns, and once how fluent the picture is.</summary>
public sealed class AnalyticsController : Component
{
    // All of them ascend.
    public int[] ReceivedMoneyEventsValues = [], SpentMoneyEventsValues = [];
    public int[] TimeInGameEventsValues = [];                   // minutes
    public int[] NormalFPSRanges = [], SpikeFPSRanges = [], SpikePercentageRanges = [];

    const float TimeThresholdToStartSendingEvents = 20, TimePeriodToRepeatSendingEvents = 300;      // seconds
    const float MinuteOfPlay = 60;
    /// <summary>
    /// Marks a figure that isn't stored yet. Zero can't serve, since FPSCounter.FPS gives 0 without
    /// pictures, and the percentage can be negative.
    /// </summary>
    const int Unmeasured = int.MinValue;
    const string NormalFPSHash = "normalFPS", SpikeFPSHash = "spikeFPS", SpikePercentHash = "spikePercent";

    readonly FPSCountersController fpsCountersController = new();
    readonly RetentionChecker retentionChecker = new();
    double alreadyConsideredTime;
    float timer;
    bool firstEventIsSent;

    protected override void Started() => StartRoutine(Begin());

    IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(TimeThresholdToStartSendingEvents);
        firstEventIsSent = true;
        SendTimePlayed();
        SendRetention();
        SendPeriodicEvents();
        // Later runs send the stored figures again. If even one of the three is missing, all are
        // measured anew, and StoreFrameRate runs at the end of that count.
        if (Measured(NormalFPSHash) is var normal and not Unmeasured && Measured(SpikeFPSHash) is var spike and not Unmeasured
            && Measured(SpikePercentHash) is var percent and not Unmeasured) SendFrameRate(normal, spike, percent);
        else StartRoutine(fpsCountersController.StartCount(Clock, StoreFrameRate));
    }

    static int Measured(string name) => BaseProfile.HasKey(name) ? BaseProfile.ResolveValue(name, Unmeasured) : Unmeasured;

    protected override void Step()
    {
        // One minute at most is added in a step, and the mark moves to the present time, so what
        // exceeds the 60 seconds isn't carried over.
        if (Clock.SceneTime > alreadyConsideredTime + MinuteOfPlay)
        {
            alreadyConsideredTime = Clock.SceneTime;
            PlayerInfoManager.TotalTimeInGame++;
        }
        if (!firstEventIsSent) return;
        if (timer >= TimePeriodToRepeatSendingEvents)
        {
            // Subtracting instead of clearing keeps the excess: 300.01 leaves 0.01 for the next
            // round.
            timer -= TimePeriodToRepeatSendingEvents;
            SendPeriodicEvents();
        }
        else timer += Clock.StepLength;
    }

    // ---- events ----------------------------------------------------------------------------------------------------------

    void SendPeriodicEvents()
    {
        // Each threshold reached is sent in every round, not just the highest: with 1000, 5000 and
        // 10000, a total of 6000 sends 1k and 5k.
        foreach (int threshold in ReceivedMoneyEventsValues)
            if (PlayerInfoManager.TotalReceivedMoney >= threshold) Send(AnalyticEventActionType.M, "MReceived", GetShortenedNumber(threshold));
        foreach (int threshold in SpentMoneyEventsValues)
            if (Math.Abs(PlayerInfoManager.TotalSpentMoney) >= threshold) Send(AnalyticEventActionType.M, "MSpent", GetShortenedNumber(threshold));
        // Minutes turn into whole hours only above 60: 60 is sent as 60M, 120 as 2H.
        foreach (int minutes in TimeInGameEventsValues)
            if (PlayerInfoManager.TotalTimeInGame >= minutes)
                Send(AnalyticEventActionType.T, nameof(AnalyticValueName.TInGame), minutes > 60 ? $"{minutes / 60}H" : $"{minutes}M");
        Send(AnalyticEventActionType.T, nameof(AnalyticValueName.Session), "alive");
        SendRetention();
        SendTimePlayed();
    }

    void SendTimePlayed() => Send(AnalyticEventActionType.T, nameof(AnalyticValueName.TInGame), "20sec");

    void SendRetention()
    {
        // Whole hours above 23 mean that at least 24 have passed. At 30 hours both userReturn and
        // day1 go out, at 60 only userReturn, as no window of RetentionChecker holds that.
        if (retentionChecker.GetHoursFromFirstGame() > 23) Send(AnalyticEventActionType.T, nameof(AnalyticValueName.Retention), "userReturn");
        if (retentionChecker.NeedSendUniquEvent(out var type)) Send(AnalyticEventActionType.T, nameof(AnalyticValueName.Retention), type.ToString());
    }

    /// <summary>Measured once for each installation.</summary>
    void StoreFrameRate()
    {
        var counters = fpsCountersController;
        var (normal, spike, percent) = (counters.NormalFPS.FPS, counters.SpikeFPS.FPS, counters.GetPercentageFPSAtUpperBound());
        BaseProfile.StoreValue(normal, NormalFPSHash);
        BaseProfile.StoreValue(spike, SpikeFPSHash);
        BaseProfile.StoreValue(percent, SpikePercentHash);
        SendFrameRate(normal, spike, percent);
    }

    void SendFrameRate(int normal, int spike, int percent)
    {
        Send(AnalyticEventActionType.P, nameof(AnalyticValueName.FNormal), GetRangeFromArray(normal, NormalFPSRanges));
        Send(AnalyticEventActionType.P, nameof(AnalyticValueName.FSpike), GetRangeFromArray(spike, SpikeFPSRanges));
        Send(AnalyticEventActionType.P, nameof(AnalyticValueName.FPercent), GetRangeFromArray(percent, SpikePercentageRanges));
    }

    static void Send(AnalyticEventActionType actionType, string valueName, string value)
        => BaseAnalyticsManager.Instance?.SendEvent(actionType, valueName, value);

    // ---- words -----------------------------------------------------------------------------------------------------------

    public static string GetShortenedNumber(int value) => value < 1000 ? $"{value}" : $"{value / 1000}k";

    /// <summary>"30-40", or "10-" below the first bound and "60+" above the last.</summary>
    public static string GetRangeFromArray(int value, int[] array)
    {
        if (array.Length == 0) return "";
        if (value < array[0]) return $"{array[0]}-";
        // A value on an inner bound falls into the lower range, since that is tried first: with
        // 30, 40 and 60, 40 gives 30-40, 60 gives 40-60 and 61 gives 60+.
        for (int i = 0; i + 1 < array.Length; i++)
            if (array[i] <= value && value <= array[i + 1]) return $"{array[i]}-{array[i + 1]}";
        return $"{array[^1]}+";
    }
}
