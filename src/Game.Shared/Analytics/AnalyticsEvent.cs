namespace Common.Analytics;

/// <summary>What is sent for a label.</summary>
public sealed record AnalyticsEvent(EventsLabels EventLabel, string ValueName, string Value);
