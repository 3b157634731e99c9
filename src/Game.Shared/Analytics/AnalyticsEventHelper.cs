/*
 * The first helper created in a world turns its list into a dictionary by label, and lists of
 * later helpers are ignored. The static SendAnalyticsEvent looks a label up there and passes the
 * entry's names to the manager, so a helper must have been created before.
 */
namespace Common.Analytics;

/// <summary>The list of events that elements of a scene can ask for. The first one of a run counts.</summary>
public sealed class AnalyticsEventHelper : Component
{
    public AnalyticsEvent[] Events = [];

    static readonly PerWorld<Dictionary<EventsLabels, AnalyticsEvent>?> eventDictionary = new();

    protected override void Created()
    {
        if (eventDictionary.Value != null) return;
        var known = eventDictionary.Value = [];
        foreach (var entry in Events)
            if (!known.TryAdd(entry.EventLabel, entry))
                World.Log.Error($"There are two events for {entry.EventLabel}; the first one counts.", Object);
    }

    public static void SendAnalyticsEvent(AnalyticEventActionType actionType, EventsLabels type)
    {
        // Disabled is a valid choice for an element and ends quietly, while an unknown label is
        // logged as an error.
        if (type == EventsLabels.Disabled) return;
        if (eventDictionary.Value?.GetValueOrDefault(type) is { } entry)
            BaseAnalyticsManager.Instance?.SendEvent(actionType, entry.ValueName, entry.Value);
        else World.Current.Log.Error($"There is no event for {type}.");
    }
}
