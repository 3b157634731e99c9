namespace Common.Analytics;

/// <summary>The first part of an event's name.</summary>
public enum AnalyticEventActionType { UN, T, M, P, AM, AS, U }
