namespace Game.Mission;

/// <summary>All missions. A mission's place in this list is its number everywhere.</summary>
public sealed class MissionList : BaseListScriptable<MissionConfigBase>
{
    public MissionConfigBase? GetDefinition(string id) => m_Details.Find(mission => mission.missionId == id);
}
