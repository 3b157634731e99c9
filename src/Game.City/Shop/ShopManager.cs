namespace Game.Shop;

/// <summary>
/// Sells, gives and puts to use whatever the player can own, and remembers it. When the city begins, it starts all that has to do with items.
/// </summary>
public sealed partial class ShopManager : Component
{
    public bool ShowDebug;
    public Scene? PreviewRoom;                      // the scene in which things are shown

    public event Action? ShopOpeningEvent, ShopCloseningEvent;

    const string AdvertsKey = "ADS";

    static readonly PlayerInfoType[] currencies = [PlayerInfoType.Money, PlayerInfoType.Gems];
    static readonly PerWorld<ShopManager?> instance = new();

    bool inited;
    int count;                                      // ways out in this scene

    public static ShopManager? Instance => instance.Found;

    protected override void Created()
    {
        Init();
        Adverts.Service?.InterstitialClosed += NoteAdvert;
    }

    protected override void Destroyed() => Adverts.Service?.InterstitialClosed -= NoteAdvert;

    /// <summary>What was bought is known before anything is put to use: weapon slots and rounds ask for it.</summary>
    public void Init()
    {
        if (inited) return;
        instance.Value = this;
        if (PreviewRoom != null) World.Scenes.Load(PreviewRoom, onTop: true);
        LoadBI();
        ItemsManager.Instance.Init();
        StuffManager.Instance?.Init();
        PlayerAbilityManager.LoadAbilities();
        PlayerAbilityManager.EnableEbilities();
        SalesManager.Instance?.Init();
        inited = true;
    }

    // ---- may he? can he? ---------------------------------------------------------------------------------------------

    /// <summary>Level and VIP level are asked for once; later only the amount counts.</summary>
    public bool ItemAvailableForBuy(GameItem item)
    {
        var terms = item.ShopVariables;
        if (!BoughtAlredy(item)) return PlayerInfoManager.Level >= terms.playerLvl && PlayerInfoManager.VipLevel >= terms.VipLvl && item.CanBeBought;
        bool hasRoom = terms.MaxAmount switch
        {
            0 => true,
            < 2 => false,
            var most => CountOf(item) + terms.PerStackAmount < most,
        };
        return hasRoom && item.CanBeBought;
    }

    public bool EnoughMoneyToBuyItem(GameItem item)
        => (item.ShopVariables.gemPrice ? PlayerInfoManager.Gems : PlayerInfoManager.Money) >= PriceOf(item);

    public bool ItemAvailableForEquip(GameItem item) => BoughtAlredy(item) && !item.ShopVariables.InstantEquip && item.CanBeEquiped;

    /// <summary>What he pays today. Part of a coin is his.</summary>
    public static int PriceOf(GameItem item)
    {
        float price = item.ShopVariables.price;
        return (int)(price - SalesManager.GetSale(item.ID) / 100f * price);
    }

    // ---- buying, giving, putting to use --------------------------------------------------------------------------------

    /// <summary>Whoever calls has asked whether it is available. What he has and can't have twice costs nothing.</summary>
    public void Buy(GameItem? item)
    {
        if (ShowDebug) World.Log.Message($"try buy item {item?.Object.Name}");
        if (item == null)
        {
            World.Log.Error("ShopManager: Buy fail!");
            return;
        }
        if (IsOwnedForGood(item)) return;
        if (!EnoughMoneyToBuyItem(item))
        {
            TooDear = item;
            if (item.ShopVariables.gemPrice || PlayerInfoManager.Gems == 0) ActivateGemsPanel(true);
            else ActivateMoneyPanel(true, item);
            return;
        }
        int cost = PriceOf(item);
        if (item.ShopVariables.gemPrice) PlayerInfoManager.Gems -= cost;
        else
        {
            PlayerInfoManager.Money -= cost;
            PlayerInfoManager.Instance.AddSpendMoney(-cost);
        }
        var news = GameEventManager.Instance.Event;
        news.GetShopEvent();
        news.BuyItemEvent(item);
        Give(item, onBuy: true);
        PlayerInfoManager.Instance.SaveAllInfoValues();     // or a crash would leave him both the item and its price
    }

    /// <summary>Also without payment: a reward, a find, a part of a pack.</summary>
    public void Give(GameItem item, bool onBuy)
    {
        if (IsOwnedForGood(item)) return;
        var table = TableOf(item);
        table[item.ID] = table.GetValueOrDefault(item.ID) + item.ShopVariables.PerStackAmount;
        if (item.ShopVariables.InstantEquip || StuffManager.Instance?.CanEquipInstantly(item, onBuy) == true) Equip(item, equipOnly: true);
        item.OnBuy();
        SavePlayerInfo();
        UpdateInfo();
    }

    /// <summary>A weapon that he has already brings rounds.</summary>
    public void GiveOrReload(GameItem item)
    {
        if (item is GameItemWeapon weapon && BoughtAlredy(item)) AmmoManager.Instance?.AddAmmo(weapon.Model.AmmoType);
        else Give(item, onBuy: false);
    }

    bool IsOwnedForGood(GameItem item) => item.ShopVariables.MaxAmount == 1 && BoughtAlredy(item);

    /// <summary>What is in use already is taken off, unless it shall only be put on. Without an item it is the chosen one.</summary>
    public void Equip(GameItem? item, bool equipOnly)
    {
        StuffManager.Instance?.EquipItem(item ?? CurrentSelectedItem?.GameItem, equipOnly);
        UpdateInfo();
    }

    // ---- its doors -----------------------------------------------------------------------------------------------------

    /// <summary>The first time, the screen is filled. Everybody begins at the first shelf.</summary>
    public void Enable()
    {
        ShopOpeningEvent?.Invoke();
        if (Links == null) return;
        if (categories.Count == 0) GenerateUI();
        Links.Categories.Choose(0);
        UpdateInfo();
        foreach (var currency in currencies) PlayerInfoManager.Instance.AddOnValueChangedEvent(currency, ShowWhatHeCanPay);
    }

    public void Disable()
    {
        foreach (var currency in currencies) PlayerInfoManager.Instance.RemoveOnValueChangedEvent(currency, ShowWhatHeCanPay);
        ShopCloseningEvent?.Invoke();
    }

    void ShowWhatHeCanPay(int amount) => UpdateInfo();

    /// <summary>What leads out of the shop may show an advert on its way. Twice it doesn't.</summary>
    public void ADS()
    {
        if (World.Store.GetInt(AdvertsKey) <= 1)
        {
            World.Store.Set(AdvertsKey, ++count);
            return;
        }
        World.Log.Message("ADShow");
        Adverts.ShowInterstitialIfReady();
    }

    void NoteAdvert() => InterstitialClosed(Adverts.Service!.Name);

    public void InterstitialClosed(string advertiser) => World.Log.Message($"Interstitial closed from: {advertiser} -> Resume Game ");
}
