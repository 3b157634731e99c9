namespace RooftopRedline.Content;

/// <summary>The fastest win over each machine.</summary>
static class BestTimes
{
    /// <summary>Seconds; 0 before the first win.</summary>
    public static float Of(MissionConfigBase mission) => BaseProfile.ResolveValue(Key(mission), 0f);

    /// <summary>True for a new record. A first win sets one without a word.</summary>
    public static bool Note(MissionConfigBase mission, float seconds)
    {
        float before = Of(mission);
        if (before > 0 && seconds >= before) return false;
        BaseProfile.StoreValue(seconds, Key(mission));
        return before > 0;
    }

    static string Key(MissionConfigBase mission) => mission.missionId + "BestTime";
}
