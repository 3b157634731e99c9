namespace Game.GlobalComponent.Qwest;

public sealed partial class GameEventManager
{
    const string ResetDue = nameof(AchievmentsReset);

    /// <summary>A new game is begun in the menu, where nobody knows what there is to achieve: they are reset here.</summary>
    void BeginAchievements()
    {
        Object.FindAllBelow(allAchievements);
        bool begins = AchievmentsReset || BaseProfile.ResolveValue<object>(ResetDue, false) is true;      // a damaged value is none
        foreach (var achievement in allAchievements)
        {
            achievement.Init();
            if (begins) achievement.SaveAchiev();
        }
        if (begins) BaseProfile.StoreValue(false, ResetDue);
        LoadAchievements();
        activeAchievements.AddRange(allAchievements.Where(static achievement => !achievement.achiveParams.isDone));
    }

    public void LoadAchievements()
    {
        foreach (var achievement in allAchievements) achievement.LoadAchiev();
    }

    /// <summary>And whatever else is kept in mind between such moments.</summary>
    public void SaveAchievements()
    {
        foreach (var achievement in allAchievements) achievement.SaveAchiev();
        CollectionPickUpsManager.Instance?.SaveCollections();
    }

    public static void ClearAchievements() => BaseProfile.StoreValue(true, ResetDue);
}
