/*
 * Tests the shop's rules for buying, limits, daily sales and bonuses. Most tests build a small
 * shop with Open and goods from Thing, set the purse, and then call Buy, Give or
 * ItemAvailableForBuy; the sales of a week run on a HeroStage instead. Purse, purchases and sales
 * are reached through static members, so a test sets them after its shop or stage is open.
 */
namespace Game.Tests;

public sealed class ShopTests
{
    /// <summary>A purse, a runner of quests, and a shop that sells these things.</summary>
    static ShopManager Open(PlaySession play, params GameItem[] goods)
    {
        // A purse that is already there is kept, so Open can be called again in the same session.
        if (PlayerInfoManager.Instance == null) play.World.Add(new SceneObject("Purse") { new PlayerInfoManager() });
        var items = new SceneObject("Items") { new ItemsManager() };
        foreach (var item in goods) items.Add(new SceneObject($"Item {item.ID}") { item });
        play.World.Add(items);
        play.World.Add(new SceneObject("Quests") { new GameEventManager() });
        play.World.Add(new SceneObject("Shop") { new PlayerStoreProfile(), new StuffManager(), new ShopManager() });
        return ShopManager.Instance!;
    }

    /// <summary>
    /// By default a thing is free, costs money rather than gems, and can be owned once; a most of 0
    /// lifts that limit.
    /// </summary>
    static GameItem Thing(int id, int price = 0, bool gems = false, int most = 1, int stack = 1, int level = 1)
        => new() { ID = id, Type = ItemsTypes.Property,
            ShopVariables = new() { price = price, gemPrice = gems, MaxAmount = most, PerStackAmount = stack, playerLvl = level } };

    [Fact]
    public void PurchasesOutliveTheRunUntilANewGame()
    {
        using var play = PlaySession.Open();
        GameItem lamp = Thing(1, price: 400), corks = Thing(2, price: 50, most: 0, stack: 5), star = Thing(3, price: 7, gems: true);
        var shop = Open(play, lamp, corks, star);
        (PlayerInfoManager.Money, PlayerInfoManager.Gems) = (520, 7);

        // a second lamp costs nothing, a third pack is too dear
        foreach (var item in (GameItem[])[lamp, lamp, corks, corks, corks, star]) shop.Buy(item);
        // 520 - 400 - 2 * 50 = 20, which is less than a third pack costs. The total is kept as a
        // negative number, and the 7 gems don't count towards it.
        Assert.Equal((20, 0, -500), (PlayerInfoManager.Money, PlayerInfoManager.Gems, PlayerInfoManager.TotalSpentMoney));

        play.Restart();
        shop = Open(play, Thing(1), Thing(2), Thing(3, gems: true));
        // Two packs of 5 make 10. Purchases for gems are counted apart from those for money, so
        // the star is found only under gems.
        Assert.Equal((1, 10, 1, 0), (shop.GetBIValue(1, false), shop.GetBIValue(2, false), shop.GetBIValue(3, true), shop.GetBIValue(3, false)));
        Assert.Equal((true, true), (shop.BoughtAlredy(1), shop.BoughtAlredy(3)));
        Assert.Equal(20, PlayerInfoManager.Money);

        BaseProfile.ClearBaseProfileWithoutSystemSettings();
        // The old managers must go before Open adds new ones; the purse stays.
        foreach (string old in (string[])["Items", "Quests", "Shop"]) play.World.Find(old)!.DestroyNow();
        shop = Open(play, Thing(1), Thing(3, gems: true));
        Assert.Equal((false, false), (shop.BoughtAlredy(1), shop.BoughtAlredy(3)));
    }

    /// <summary>
    /// Each pack holds 10, and a pack must leave him below the limit: 89 + 10 = 99 is under 100,
    /// but 90 + 10 reaches it. For gems, 1 + 10 is under 20 and 10 + 10 isn't. With a limit of 1
    /// the size of the pack doesn't matter, only whether he owns one.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, false, true)]
    [InlineData(0, 1, 5, false, false)]             // his level is 4
    [InlineData(1, 1, 1, false, false)]             // one is enough
    [InlineData(1, 0, 5, false, true)]              // owned once, the level doesn't matter
    [InlineData(89, 100, 1, false, true)]
    [InlineData(90, 100, 1, false, false)]          // a pack would just fill him up
    [InlineData(1, 20, 1, true, true)]
    [InlineData(10, 20, 1, true, false)]
    public void WhoHasEnoughCantBuyMore(int owned, int most, int level, bool gems, bool expected)
    {
        using var play = PlaySession.Open();
        var item = Thing(1, gems: gems, most: most, stack: 10, level: level);
        var shop = Open(play, item);
        PlayerInfoManager.Level = 4;
        // The count goes straight into the table of the currency the item is sold for, without a
        // purchase.
        if (owned > 0) (gems ? ShopManager.BoughtItemsGems : ShopManager.BoughtItemsCoins)[1] = owned;
        Assert.Equal(expected, shop.ItemAvailableForBuy(item));
    }

    /// <summary>What he has is never among them, and tomorrow they are others.</summary>
    [Fact]
    public void TwoThingsCostLessUntilTheNextDay()
    {
        using var play = PlaySession.Open();
        GameItem[] goods = [Thing(1), Thing(2, price: 17), Thing(3, price: 17), Thing(4, price: 17)];
        var shop = Open(play, goods);
        ShopManager.BoughtItemsCoins[4] = 1;
        var sales = new SalesManager { SalesValues = [30] };
        play.World.Add(new SceneObject("Sales") { sales });
        sales.Init();
        // 30 percent off 17 is 11.9, cut down to 11. The fourth is owned and keeps its price, and
        // the first is free anyway.
        Assert.Equal([0, 11, 11, 17], goods.Select(ShopManager.PriceOf));
        PlayerInfoManager.Money = 11;
        shop.Buy(goods[1]);
        // He has 11, so the purchase succeeds only if Buy charges the reduced price.
        Assert.Equal(0, PlayerInfoManager.Money);

        Assert.False(TimeManager.AnotherDay(TimeManager.Now));
        Assert.False(TimeManager.AnotherDay(TimeManager.Now + TimeSpan.TicksPerDay));
        // Times are in ticks: one tick before Today is another day, while a time that lies ahead
        // isn't.
        Assert.True(TimeManager.AnotherDay(TimeManager.Today - 1));
    }

    /// <summary>A clock that is turned back brings no new ones.</summary>
    [Fact]
    public void EachDayOfAWeekHasItsOwnSales()
    {
        var calendar = new Calendar();
        using var stage = new HeroStage(calendar: calendar);
        HashSet<string> seen = [];
        string today = Sales();
        for (int day = 0; day < 7; day++)
        {
            seen.Add(today);
            // The steps lead to 3 hours later, 27 hours earlier and back to the start, as 3 - 30 +
            // 27 = 0. The day added afterwards therefore counts from the same hour each time.
            foreach (int hours in (int[])[3, -30, 27])
            {
                calendar.Now = calendar.Now.AddHours(hours);
                stage.Play.Restart();
                Assert.Equal(today, Sales());
            }
            calendar.Now = calendar.Now.AddDays(1);
            stage.Play.Restart();
            today = Sales();
        }
        // Numbers and percentages both go into the text, so two days differ if either does.
        Assert.Equal(7, seen.Count);

        static string Sales()
        {
            var cheap = ItemsManager.Instance.Items.Values.Where(static item => SalesManager.GetSale(item.ID) > 0).ToList();
            Assert.Equal(2, cheap.Count);
            Assert.All(cheap, static item => Assert.False(ShopManager.Instance!.BoughtAlredy(item) || item.ShopVariables.HideInShop));
            return string.Join(' ', cheap.Select(static item => $"{item.ID}:{SalesManager.GetSale(item.ID)}"));
        }
    }

    /// <summary>
    /// He has VIP level 3 and room for 1000 more money. An equal level brings him nothing, and 1000
    /// just fits.
    /// </summary>
    [Theory]
    [InlineData(BonusTypes.VIP, 3, false)]
    [InlineData(BonusTypes.VIP, 4, true)]
    [InlineData(BonusTypes.Money, 1000, true)]
    [InlineData(BonusTypes.Money, 1001, false)]     // more than the purse holds
    public void ABonusIsSoldOnlyToWhomItHelps(BonusTypes type, int value, bool expected)
    {
        using var play = PlaySession.Open();
        var bonus = new GameItemBonus { ID = 1, Type = ItemsTypes.Bonus, BonusType = type, BonusValue = value,
            ShopVariables = new() { InstantEquip = true, MaxAmount = 0 } };
        var shop = Open(play, bonus);
        (PlayerInfoManager.VipLevel, PlayerInfoManager.Money) = (3, PlayerInfoManager.MoneyMaxValue - 1000);
        Assert.Equal(expected, shop.ItemAvailableForBuy(bonus));
        // Give doesn't ask whether the item could be bought, so a bonus of level 3 is handed over
        // too and must leave his level as it is.
        shop.Give(bonus, onBuy: false);
        Assert.Equal(type == BonusTypes.VIP ? Math.Max(3, value) : 3, PlayerInfoManager.VipLevel);
    }
}
