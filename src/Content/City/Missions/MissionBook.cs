/*
 * Holds what MissionReader has read; words and echoes are keyed by the mission object itself,
 * bosses by their plan's name.
 */
namespace RooftopRedline.Content;

/// <summary>All missions, as the scene needs them.</summary>
sealed class MissionBook
{
    public readonly MissionList Missions = new();
    public readonly Dictionary<MissionConfigBase, MissionWords> Words = [];
    public readonly Dictionary<MissionConfigBase, VictoryEcho> Echoes = [];
    public readonly Dictionary<string, BossPlan> Bosses = [];
}
