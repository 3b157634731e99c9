/*
 * Names the steps of MissionManager; Inactive comes first and is therefore the default.
 */
namespace Game.Mission;

public enum MissionState { Inactive, TimedTransition, StartUp, Preplay, Playing, End }
