/// <summary>What the open city tells the rooms below it when a world opens.</summary>
public static class CityGame
{
    /// <summary>
    /// Both += lines add a handler, so a second call would make each event run its handler twice.
    /// </summary>
    public static void Connect()
    {
        VantorSerializier.Know(typeof(SuicideAchievment.DethType),
            typeof(Achievement.SaveLoadAchievmentStruct), typeof(VehicleList), typeof(Loadout));
        BaseProfile.NewGame += ForgetProgress;
        QualityManager.TrafficChanged += ChangeTraffic;
        // A null manager, vehicle or prefab fails the whole pattern, so on foot the answer is
        // false and nothing throws.
        RadioManager.IsInReach = static () => PlayerInteractionsManager.Instance
            is { inVehicle: true, LastDrivableVehicle.VehicleSpecificPrefab.HasRadio: true };
    }

    static void ForgetProgress()
    {
        // Member names of these enums are the profile keys, so a member added to one is cleared
        // here without further work.
        string[] names = [.. Enum.GetNames<StatsList>(), .. Enum.GetNames<WeaponNameList>(), .. Enum.GetNames<QwestProfileList>()];
        foreach (string name in names) BaseProfile.ClearValue(name);
        ShopManager.ClearBI(coinsOnly: false);
        PlayerStoreProfile.ClearLoadout();
        FactionsManager.ClearPlayerRelations();
        GarageManager.ClearGarageInfo();
        DataMaster.DeleteAllPropertys();
        GameEventManager.ClearAchievements();
        CollectionPickUpsManager.ClearCollections();
    }

    static void ChangeTraffic()
    {
        // The slider is refreshed even in a world without a traffic manager; only the limits below
        // need one.
        TrafficSlider.UpdteValue();
        if (!TrafficManager.InstanceExists) return;
        TrafficManager.Instance.MaxCountPedestrians = QualityManager.CountPedestrians;
        TrafficManager.Instance.MaxCountVehicles = QualityManager.CountVehicles;
    }
}
