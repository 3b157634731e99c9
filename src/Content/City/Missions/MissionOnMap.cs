using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The arenas hang over the sea, but for the player they lie below the hatch that led him there: so the map stays where that is. A machine that
/// sleeps isn't red any more.
/// </summary>
sealed class MissionOnMap(MissionManager missions) : Component
{
    protected override void Frame()
    {
        MiniMap.Instance?.Entrance = missions.MissionInactive() ? null : missions.m_Variables.m_CurrentMission?.StartPosition.position;
        foreach (var known in missions.m_Variables.m_Missions)
            if (known.mission.IsAsleep && known.markStartPoint.Color != Palette.Teal) LetSleep(known.markStartPoint);
    }

    static void LetSleep(MarkForMiniMap mark)
    {
        (mark.Color, mark.Title) = (Palette.Teal, $"{mark.Title}, asleep");
        foreach (var sign in (MapSprite?[])[mark.drawedIcon, mark.drawedArrow])
            if (sign != null) (sign.Colour, sign.Title) = (mark.Color, mark.Title);
    }
}
