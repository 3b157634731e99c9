/*
 * Created offers each manager to the world's single slot, and Instance gives out the one that was
 * kept. The overloads with a number or an action type turn it into text and end in the virtual
 * SendEvent with three strings. That is the one to override, and here it only logs.
 */
namespace Common.Analytics;

/// <summary>The one place that hears of every event. It lives for the whole run.</summary>
[Order(-30)]
public abstract class BaseAnalyticsManager : Component, IAnalyticsManager
{
    public bool EnableDebug;                // writes every event into the log

    static readonly PerWorld<BaseAnalyticsManager?> instance = new();

    /// <summary>
    /// Null until a manager has been created, so callers use it with a null check.
    /// </summary>
    public static IAnalyticsManager? Instance => instance.Value;

    protected bool IsFirst => instance.Value == this;

    protected override void Created()
    {
        if (!instance.KeepFirst(this)) return;
    }

    /// <summary>
    /// The action type is sent by its member name, so renaming a member of the enum renames the
    /// event.
    /// </summary>
    public void SendEvent(AnalyticEventActionType actionType, string valueName, string value) => SendEvent(actionType.ToString(), valueName, value);

    public void SendEvent(AnalyticEventActionType actionType, string valueName, int value) => SendEvent(actionType.ToString(), valueName, value);

    public void SendEvent(string eventName, string valueName, int value) => SendEvent(eventName, valueName, $"{value}");

    public virtual void SendEvent(string eventName, string valueName, string value)
    {
        if (EnableDebug) World.Log.Message($"Analytics: Dummy event hit. '{eventName}.{valueName} = {value}'", Object);
    }

    public virtual void SendEvent(string eventName)
    {
        if (EnableDebug) World.Log.Message($"Analytics: Dummy event hit. '{eventName}'", Object);
    }
}
