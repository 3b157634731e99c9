namespace Common.Analytics;

/// <summary>Hands events on to one service.</summary>
public abstract class BaseAnalyticsAdapter : Component
{
    /// <summary>Only a few players are counted there.</summary>
    public virtual bool IsForFew => false;

    public abstract void SendEvent(string eventName, string valueName, string value);

    public abstract void SendEvent(string eventName);
}
