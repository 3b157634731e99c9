namespace Game.Shop;

/// <summary>What the player has bought or been given, and how many of each: one table for things with a price in money, one for gems.</summary>
public sealed partial class ShopManager
{
    const string BIKeysArrayName = "BoughtItemsKeys", BIValuesArrayName = "BoughtItemsValues", GemsPrefix = "Gems";

    static readonly PerWorld<Dictionary<int, int>?> coins = new(), gems = new();

    /// <summary>Also the hero's spare rounds, under the number of their pack.</summary>
    public static Dictionary<int, int> BoughtItemsCoins { get => coins.Value ??= Load(""); set => coins.Value = value; }
    public static Dictionary<int, int> BoughtItemsGems { get => gems.Value ??= Load(GemsPrefix); set => gems.Value = value; }

    static Dictionary<int, int> TableOf(GameItem item) => item.ShopVariables.gemPrice ? BoughtItemsGems : BoughtItemsCoins;

    public bool BoughtAlredy(GameItem item) => TableOf(item).ContainsKey(item.ID);
    public bool BoughtAlredy(int gameItemID) => ItemsManager.Instance.GetItem(gameItemID) is { } item && BoughtAlredy(item);

    /// <summary>These are rounds that fit into nothing that he has.</summary>
    public bool LacksGun(GameItem item)
    {
        if (item is not GameItemAmmo { AmmoType: var rounds }) return false;
        foreach (var other in ItemsManager.Instance.Items.Values)
            if (other is GameItemWeapon { Model.AmmoType: var fitting } && fitting == rounds && BoughtAlredy(other)) return false;
        return true;
    }

    /// <summary>How many of it he has.</summary>
    public int CountOf(GameItem item) => GetBIValue(item.ID, item.ShopVariables.gemPrice);
    public int GetBIValue(int ID, bool inGems) => (inGems ? BoughtItemsGems : BoughtItemsCoins).GetValueOrDefault(ID);

    public void SetBIValue(int ID, int value)
    {
        BoughtItemsCoins[ID] = value;
        SaveBI();
    }

    public void DeleteFromBI(int ID, bool fromGems)
    {
        (fromGems ? BoughtItemsGems : BoughtItemsCoins).Remove(ID);
        SaveBI();
    }

    // ---- saving --------------------------------------------------------------------------------------------------------

    public void LoadBI() => (BoughtItemsCoins, BoughtItemsGems) = (Load(""), Load(GemsPrefix));

    public void SaveBI()
    {
        Save(BoughtItemsCoins, "");
        Save(BoughtItemsGems, GemsPrefix);
    }

    public void SavePlayerInfo()
    {
        if (ShowDebug) World.Log.Message("Saving player info");
        SaveBI();
    }

    /// <summary>The tables in memory stay as they are until they are loaded again.</summary>
    public static void ClearBI(bool coinsOnly)
    {
        Clear("");
        if (!coinsOnly) Clear(GemsPrefix);

        static void Clear(string prefix)
        {
            BaseProfile.ClearArray(prefix + BIKeysArrayName);
            BaseProfile.ClearArray(prefix + BIValuesArrayName);
        }
    }

    static Dictionary<int, int> Load(string prefix)
    {
        Dictionary<int, int> table = [];
        var (keys, counts) = BaseProfile.ResolvePairs<int, int>(prefix + BIKeysArrayName, prefix + BIValuesArrayName);
        for (int i = 0; i < keys.Length; i++)
        {
            if (keys[i] is not { } item) continue;
            // a damaged save costs no thing, only its amount
            int count = counts[i] ?? 1;
            if (count < 0) World.Current.Log.Warning($"The saved game holds {count} of item {item}; now there are none.");
            table[item] = Math.Max(table.GetValueOrDefault(item), count);       // two lines may name one thing if a digit is wrong
        }
        return table;
    }

    static void Save(Dictionary<int, int> table, string prefix)
    {
        BaseProfile.StoreArray([.. table.Keys], prefix + BIKeysArrayName);
        BaseProfile.StoreArray([.. table.Values], prefix + BIValuesArrayName);
    }
}
