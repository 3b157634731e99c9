namespace Common.Analytics;

/// <summary>To the system's own record of events.</summary>
public sealed class CorvaneAnalyticsAdapter : BaseAnalyticsAdapter
{
    const string Separator = "_";

    public override void SendEvent(string eventName, string valueName, string value)
        => SendEvent(eventName + Separator + valueName + Separator + value);

    public override void SendEvent(string eventName) => World.Outside.Report?.Invoke(eventName);
}
