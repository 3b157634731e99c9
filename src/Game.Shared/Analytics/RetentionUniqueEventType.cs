/*
 * RetentionChecker picks a value by hours, and its name is sent as text.
 */
namespace Common.Analytics;

public enum RetentionUniqueEventType { none = -1, day0, day1, week1 }
