/*
 * Stores two values for each level through BaseProfile, under keys built from the level number,
 * with locked and 0 stars as defaults.
 */
using System.Globalization;

/// <summary>Keeps which levels are open, and how many stars each has brought.</summary>
public static class LevelsProfile
{
    const string LevelInfo_isAvaiable = "LevelInfo.isAvaiable", LevelInfo_StarsCount = "LevelInfo.StarsCount";

    /// <summary>
    /// Builds a new object on each call, so a change to it is kept only once SetLevelInfo stores
    /// it.
    /// </summary>
    public static LevelInfo GetLevelInfo(int level) => new()
    {
        IsAvailable = BaseProfile.ResolveValue(GetLevelId(level, LevelInfo_isAvaiable), false),
        StarsCount = BaseProfile.ResolveValue(GetLevelId(level, LevelInfo_StarsCount), 0),
    };

    public static void SetLevelInfo(int level, LevelInfo info)
    {
        BaseProfile.StoreValue(info.IsAvailable, GetLevelId(level, LevelInfo_isAvaiable));
        BaseProfile.StoreValue(info.StarsCount, GetLevelId(level, LevelInfo_StarsCount));
    }

    /// <summary>
    /// Level 3 gives LevelInfo_3_LevelInfo.StarsCount; another format would no longer find values
    /// already saved.
    /// </summary>
    public static string GetLevelId(int level, string param) => string.Create(CultureInfo.InvariantCulture, $"LevelInfo_{level}_{param}");
}
