/// <summary>What a new game forgets.</summary>
public static partial class BaseProfile
{
    /// <summary>Everything, the car game's progress included. Only developers want that.</summary>
    public static void ClearProfile() => Store.DeleteAll();

    /// <summary>Progress goes. Settings stay, and so do the records of a lifetime, the car game's money, and answers given once for all.</summary>
    public static void ClearBaseProfileWithoutSystemSettings()
    {
        foreach (string name in (ReadOnlySpan<string>)[.. Enum.GetNames<StatsList>(), .. Enum.GetNames<WeaponNameList>(), "QwestStatus", "QwestArrow",
            nameof(SkipTraining)])
            ClearValue(name);
        ShopManager.ClearBI(coinsOnly: false);
        PlayerStoreProfile.ClearLoadout();
        FactionsManager.ClearPlayerRelations();
        PlayerInfoManager.ClearPlayerInfo();
        GarageManager.ClearGarageInfo();
        GameEventManager.ClearAchievements();
        CollectionPickUpsManager.ClearCollections();
        Store.Save();
    }
}
