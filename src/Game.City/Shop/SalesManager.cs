namespace Game.Shop;

/// <summary>Every day some things cost less.</summary>
public sealed class SalesManager : Component
{
    public int SalesCount = 2;                              // things a day
    public int[] SalesValues = [10, 20, 30];                // percent

    const string lastSalesUpdateKey = "SalesUpdateTime", currentSalesKey = "CurrentSales";

    static readonly PerWorld<Dictionary<int, int>> currentSales = new(static () => []);
    static readonly PerWorld<SalesManager?> instance = new();

    bool inited;

    public static SalesManager? Instance => instance.Found;

    /// <summary>Percent, 0 for most things.</summary>
    public static int GetSale(int itemID) => currentSales.Value.GetValueOrDefault(itemID);

    /// <summary>They hold until the first start on another day.</summary>
    public void Init()
    {
        if (inited) return;
        inited = true;
        if (TimeManager.AnotherDay(TimeManager.Last(lastSalesUpdateKey, TimeManager.MostAhead)))
        {
            currentSales.Value = Draw();
            BaseProfile.StoreValue(currentSales.Value, currentSalesKey);
            BaseProfile.StoreValue(TimeManager.Today, lastSalesUpdateKey);
        }
        else
        {
            var saved = BaseProfile.ResolveRecord<Dictionary<int, int>>(currentSalesKey);
            currentSales.Value = saved.Where(sale => SalesValues.Contains(sale.Value)).ToDictionary();      // nobody is paid for shopping
        }
    }

    /// <summary>Fewer, once the player has nearly everything.</summary>
    Dictionary<int, int> Draw()
    {
        var shop = ShopManager.Instance!;
        var chance = new RandomSource((int)(TimeManager.Today / TimeSpan.TicksPerDay));         // the city's own chance has nothing to do with it
        List<int> candidates = [.. from item in ItemsManager.Instance.Items.Values
                                   where item.ShopVariables is { isDivision: false, HideInShop: false, price: > 0 } && !shop.BoughtAlredy(item)
                                   select item.ID];
        Dictionary<int, int> sales = [];
        while (sales.Count < SalesCount && candidates.Count > 0)
        {
            int place = chance.Below(0, candidates.Count);
            sales.Add(candidates[place], chance.Pick(SalesValues));
            candidates.RemoveAt(place);
        }
        return sales;
    }
}
