namespace Game.Mission;

/// <summary>A mission and what stands for it in the city.</summary>
public readonly record struct MissionContainer(MissionConfigBase mission, MarkForMiniMap markStartPoint, TriggerPoint startPointTrigger);
