/*
 * Senders reach this through BaseAnalyticsManager.Instance, where numbers and action types become
 * text before an event is handed on.
 */
namespace Common.Analytics;

/// <summary>Takes down what happens in play.</summary>
public interface IAnalyticsManager
{
    void SendEvent(AnalyticEventActionType actionType, string valueName, string value);
    void SendEvent(AnalyticEventActionType actionType, string valueName, int value);
    void SendEvent(string eventName, string valueName, string value);
    void SendEvent(string eventName, string valueName, int value);
    void SendEvent(string eventName);
}
