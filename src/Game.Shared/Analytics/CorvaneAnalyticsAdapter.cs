namespace Common.Analytics;

/// <summary>To the system's own record of events.</summary>
public sealed class CorvaneAnalyticsAdapter : BaseAnalyticsAdapter
{
    /// <summary>Stored under this name: the player wants no such record.</summary>
    public const string Declined = "PPDeclined";

    const string Separator = "_";

    public override void SendEvent(string eventName, string valueName, string value)
        => SendEvent(eventName + Separator + valueName + Separator + value);

    public override void SendEvent(string eventName)
    {
        if (!BaseProfile.ResolveValue(Declined, false)) World.Outside.Report?.Invoke(eventName);
    }
}
