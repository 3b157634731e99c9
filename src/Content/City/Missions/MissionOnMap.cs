namespace RooftopRedline.Content;

/// <summary>The arenas hang over the sea, but for the player they lie below the hatch that led him there: so the map stays where that is.</summary>
sealed class MissionOnMap(MissionManager missions) : Component
{
    protected override void Frame()
        => MiniMap.Instance?.Entrance = missions.MissionInactive() ? null : missions.m_Variables.m_CurrentMission?.StartPosition.position;
}
