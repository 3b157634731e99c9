using Game.Mission.Boss;

namespace Game.Mission;

/// <summary>What the missions and their windows both need to know.</summary>
public sealed class MissionManagerVariables
{
    public MissionManager? Instance;
    public int m_SelectedMission;
    public BossManager? m_CurrentBoss;
    public MissionConfigBase? m_CurrentMission;         // shown, played and paid
    public readonly List<MissionContainer> m_Missions = [];

    public void Clear() => m_Missions.Clear();

    public void Add(MissionContainer container) => m_Missions.Add(container);

    /// <summary>All of them may begin again.</summary>
    public void ResetStartTriggers()
    {
        foreach (var container in m_Missions) container.startPointTrigger.Reset();
    }

    /// <summary>Shows or hides the places where missions begin.</summary>
    public void SetActiveStartTriggers(bool active)
    {
        foreach (var container in m_Missions) container.markStartPoint.Object.IsOn = container.startPointTrigger.Object.IsOn = active;
    }
}
