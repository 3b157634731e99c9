using RooftopRedline.Content;

namespace Game.Tests;

/// <summary>In the real city, by clicks.</summary>
public sealed class ShopScreenTests
{
    const string Sheet = "UI/Canvas/Shop/Drawer", Buttons = Sheet + "/Chosen/Buttons", Slots = "UI/Canvas/Shop/SlotDialogs/Weapons/Slots";
    const int Gull9 = 111, Doorbell = 115, Ferryman = 118, Surveyor = 119, LooseTalk = 202, HisOwnJacket = 301, Cap = 402;

    static PlaySession Enter()
    {
        var play = PlaySession.Open("Game", seed: 3);
        play.Advance(1);
        (PlayerInfoManager.Money, PlayerInfoManager.Level) = (2500, 7);
        Enter(play);
        return play;
    }

    internal static void Enter(PlaySession play)
    {
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Click("UI/Canvas/Pause/MenuSheet/Menu/Shop");
        play.Advance(0.5f);
    }

    static int InSlot(int slot) => PlayerStoreProfile.CurrentLoadout.Weapons.GetValueOrDefault(Loadout.KeyFromWeaponSlot(slot));

    /// <summary>A card fell over the shelf, and took the presses that were meant for his new gun.</summary>
    [Fact]
    public void NoNewsOfHimComesBetweenWhoeverBuysAndHisGoods()
    {
        using var play = Enter();
        var view = UIGame.Instance.achievmentUI!;
        view.Announce("", "Valued Customer", new() { MoneyReward = 100 });
        Assert.False(view.m_ViewPanel.IsShown);
        play.Tap(Key.Escape);
        play.Tap(Key.Escape);
        play.Advance(1);
        Assert.Equal("Valued Customer", view.Tell());
    }

    [Fact]
    public void ANewGunGoesIntoAFreeSlotByItself()
    {
        using var play = Enter();
        foreach (var key in (Key[])[Key.Down, Key.Down, Key.Right, Key.Right, Key.Right]) play.Tap(key);
        Assert.Equal(Doorbell, ShopManager.Instance!.CurrentSelectedItem!.GameItem.ID);
        play.Tap(Key.Enter);                            // from the card to what can be done with it
        play.Tap(Key.Enter);
        int left = 2500 - ShopManager.PriceOf(ItemsManager.Instance.GetItem(Doorbell)!);        // it may be on sale today
        Assert.Equal(left, PlayerInfoManager.Money);
        play.Advance(0.3f);
        play.Tap(Key.Enter);                            // once too often: it stays on

        Assert.Equal(Doorbell, InSlot(3));
        Assert.Equal("UNEQUIP", play.World.Find(Buttons + "/Equip/Row/Text")!.Get<RooftopRedline.Engine.Ui.Text>().Value);
        int rounds = ShopManager.Instance.GetBIValue(LooseTalk, inGems: false);
        play.Click(Buttons + "/More");
        left -= ShopManager.PriceOf(ItemsManager.Instance.GetItem(LooseTalk)!);
        Assert.Equal((rounds + 16, left), (AmmoManager.Instance!.GetContainer(AmmoTypes.cal12)!.AmmoCount, PlayerInfoManager.Money));

        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Restart();
        play.Advance(0.5f);
        Assert.Equal(Guns.Doorbell, PlayerManager.Instance.WeaponController.WeaponSet.Slots[3].WeaponPrefab);
        Assert.Equal(rounds + 16, AmmoManager.Instance!.GetContainer(AmmoTypes.cal12)!.AmmoCount);
    }

    /// <summary>Beside "No gun for it" their price could be pressed, and was paid for nothing.</summary>
    [Fact]
    public void RoundsWithoutAGunArentSold()
    {
        using var play = Enter();
        var shop = ShopManager.Instance!;
        shop.OpenShelf(ItemsTypes.PatronContainer);
        play.Advance(0.3f);
        shop.SelectItem(play.FindAll<ShopItem>().First(static item => item.GameItem.ID == LooseTalk));
        var buy = shop.Links!.BuySelectedItemButton.m_Button;
        Assert.Equal((true, false), (buy.IsShown, buy.CanBeUsed));
        shop.Give(ItemsManager.Instance.GetItem(Doorbell)!, onBuy: false);
        Assert.True(buy.CanBeUsed);
    }

    /// <summary>Where no slot is free the player chooses, and only what takes it can be pressed. What he had in his hand makes room there, too.</summary>
    [Fact]
    public void AGunWithoutAFreeSlotAsksWhatItShallReplace()
    {
        using var play = Enter();
        var weapons = PlayerManager.Instance.WeaponController;
        weapons.EquipWeapon(HeroStage.ItemOf(Guns.TownCrier), 3, temporary: false);
        weapons.ChooseSlot(3);
        foreach (var key in (Key[])[Key.Down, Key.Down, Key.Right, Key.Right, Key.Right]) play.Tap(key);
        play.Click(Buttons + "/Buy");
        play.Advance(0.3f);
        play.Click(Slots + "/Slot 1");                  // for blades
        Assert.NotEqual(Doorbell, InSlot(1));
        play.Click(Slots + "/Slot 3");
        Assert.Equal(Doorbell, InSlot(3));
        Assert.Same(weapons.WeaponSet.Slots[3].WeaponInstance, weapons.CurrentWeapon);
    }

    /// <summary>He gets back what is left of the last gem.</summary>
    [Fact]
    public void GemsPayForWhatIsMissing()
    {
        using var play = Enter();
        int price = ShopManager.PriceOf(ShopManager.Instance!.CurrentSelectedItem!.GameItem), gems = (price - 50 + 99) / 100;
        (PlayerInfoManager.Money, PlayerInfoManager.Gems) = (50, gems);
        play.Click(Buttons + "/Buy");
        play.Advance(0.4f);
        Assert.Equal(50, PlayerInfoManager.Money);
        play.Click("UI/Canvas/Shop/Exchange/Column/Buttons/Change and buy");
        Assert.Equal((50 + gems * 100 - price, 0), (PlayerInfoManager.Money, PlayerInfoManager.Gems));
        Assert.True(ShopManager.Instance.BoughtAlredy(ShopManager.Instance.CurrentSelectedItem.GameItem));
    }

    /// <summary>Whoever has neither hears how much is missing, and where it might be.</summary>
    [Fact]
    public void WhoHasNothingIsToldWhereItLies()
    {
        using var play = Enter();
        int price = ShopManager.PriceOf(ShopManager.Instance!.CurrentSelectedItem!.GameItem);
        (PlayerInfoManager.Money, PlayerInfoManager.Gems) = (price - 1, 0);
        play.Tap(Key.B);
        play.Advance(0.4f);
        Assert.Contains(play.FindAll<RooftopRedline.Engine.Ui.Text>(), static text => text.Value == "1 money short");
        play.Tap(Key.Escape);
        play.Advance(0.4f);
        Assert.Null(play.World.Find("UI/Canvas/Shop/Gems"));
        Assert.True(ShopManager.IsOpen);
    }

    /// <summary>A new hero climbs walls and can do nothing else.</summary>
    [Fact]
    public void AnAbilityWorksWhileItIsInASlot()
    {
        using var play = Enter();
        var moves = PlayerManager.Instance.AnimationController;
        Assert.Equal((true, false), (moves.EnableClimbWalls, moves.useRope));
        Assert.All(PlayerManager.Instance.WeaponController.WeaponSet.Slots.Skip(1), static slot => Assert.Null(slot.WeaponPrefab));

        play.Click(Sheet + "/Tabs/Abilities");
        play.Advance(0.3f);
        play.Click(Buttons + "/Buy");                   // it works at once
        Assert.True(moves.useRope);
        play.Click(Buttons + "/Equip");                 // a double click: another button stands there now
        Assert.True(moves.useRope);
        play.Advance(1);
        play.Click(Buttons + "/Equip");
        Assert.False(moves.useRope);
        play.Click(Buttons + "/Equip");
        play.Advance(0.3f);
        play.Click("UI/Canvas/Shop/SlotDialogs/Abilities/Used/Slot 2");
        Assert.True(moves.useRope);
        Assert.Equal(501, PlayerStoreProfile.CurrentLoadout.ActiveSuperpowers[2]);
        play.Click(Buttons + "/Equip");
        Assert.False(moves.useRope);
    }

    /// <summary>It begins with a slot that takes the thing, and small print goes with what it was about.</summary>
    [Fact]
    public void KeysBeginWhereTheThingFits()
    {
        using var play = Enter();
        play.Tap(Key.I);
        play.Advance(0.5f);
        Assert.Contains(play.FindAll<ShopInfoPanelDefault>(), static panel => panel.m_FullInfoPanel.Alpha == 1);
        foreach (var key in (Key[])[Key.Down, Key.Right, Key.Right, Key.Right]) play.Tap(key);
        Assert.Equal(Gull9, ShopManager.Instance!.CurrentSelectedItem!.GameItem.ID);
        Assert.All(play.FindAll<ShopInfoPanelDefault>(), static panel => Assert.Equal(0, panel.m_FullInfoPanel.Alpha));
        play.Tap(Key.B);
        play.Tap(Key.Enter);
        Assert.Equal(Gull9, InSlot(2));
    }

    /// <summary>Nobody hits the neighbour of what he has pointed at.</summary>
    [Fact]
    public void TabsKeepTheirPlaces()
    {
        using var play = Enter();
        var tabs = play.World.Find(Sheet + "/Tabs")!.Get<RooftopRedline.Engine.Ui.Tabs>();
        var before = tabs[7].ScreenRect;
        play.Click(Sheet + "/Tabs/Accessories");
        play.Advance(0.2f);
        Assert.Equal(before, tabs[7].ScreenRect);
    }

    /// <summary>Both his hands hold a rifle, one a pistol; a hat goes on and off; and he never turns his back.</summary>
    [Fact]
    public void TheDummyShowsWhatIsChosen()
    {
        using var play = Enter();
        var dummy = PreviewManager.Instance!.PreviewDummy;
        var hands = dummy.Get<PreviewIKHandler>();
        var hat = dummy.Get<PreviewStuffHelper>().Placeholders[SkinSlot.Hat];
        void Choose(int number)
        {
            Assert.True(ShopManager.Instance!.GetShopItem(number, out var item, out _));
            item.OnClick();
            play.Advance(1);
        }

        Choose(Ferryman);
        Choose(Surveyor);
        Assert.InRange(Vector3.Distance(hands.leftIKHandTarget!.Position, hands.LeftFist.Position), 0, 0.02f);
        Choose(Gull9);
        Assert.False(hands.DoIKAnimation);

        List<int> hats = [];
        for (int i = 0; i < 3; i++)
        {
            Choose(Cap);
            hats.Add(hat.Children.Count);
        }
        Assert.Equal([1, 0, 1], hats);
        ShopManager.Instance!.Give(ItemsManager.Instance.GetItem(Cap)!, onBuy: true);
        play.Advance(1.2f);
        play.Click(Buttons + "/Equip");                 // he takes it off, and was seen in it all the same
        Assert.Equal(0, hat.Children.Count);
        play.Click(Buttons + "/Equip");
        Assert.Equal(1, hat.Children.Count);
        Choose(HisOwnJacket);
        Assert.Null(play.World.Find(Buttons + "/Equip"));       // there is nothing under it
        for (int second = 0; second < 30; second++)
        {
            play.Advance(1);
            Assert.True(dummy.Transform.Forward.Z < -0.7f);
        }
    }

    /// <summary>The figure took off what he had just bought, and the purchase seemed to have failed.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void WhoeverBuysAHatSeesHimselfInIt(bool byKeys)
    {
        using var play = Enter();
        var hat = PreviewManager.Instance!.PreviewDummy.Get<PreviewStuffHelper>().Placeholders[SkinSlot.Hat];
        Assert.True(ShopManager.Instance!.GetShopItem(Cap, out var item, out var shelf));
        play.Click(Sheet + "/Tabs/" + shelf!.GameItem.ShopVariables.Name);
        play.Advance(0.5f);
        if (byKeys)
        {
            play.World.Screen.FocusOn(item!.Back, byKeys: true);
            play.Tap(Key.Enter);
            play.Advance(0.5f);
            play.Tap(Key.Enter);
        }
        else
        {
            item!.OnClick();
            item.OnClick();
            play.Click(Buttons + "/Buy");
        }
        play.Advance(0.5f);
        Assert.Equal((true, 1), (ShopManager.Instance.BoughtAlredy(Cap), hat.Children.Count));
    }

    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10_045, "10.05k")]
    [InlineData(99_999, "100k")]
    [InlineData(123_456, "123.5k")]
    [InlineData(1_234_567, "1.23M")]
    [InlineData(123_456_789, "123.5M")]
    [InlineData(-5, "-5")]
    public void NumbersAreShort(int number, string shown) => Assert.Equal(shown, StringsUtility.FormatNumber(number));

    /// <summary>Whoever presses twice at the garage still stands before its vehicles.</summary>
    [Fact]
    public void ASecondPressAtTheGarageTurnsNoPage()
    {
        using var stage = new HeroStage(things: static () => [HeroGarage.Build(new(0, 0, 6.5f), heading: 0)]);
        var play = stage.Play;
        play.AdvanceUntil(() => play.FindAll<HintLine>().Exists(static line => line.Object.Name == "Vehicles"), atMost: 3);
        for (int press = 0; press < 2; press++)
        {
            play.Tap(Key.E);
            play.Advance(0.3f);
        }
        Assert.Equal(ItemsTypes.Vehicle, ShopManager.Instance!.ActiveCategory!.GameItem.Type);
        play.Advance(0.5f);
        play.Tap(Key.E);
        Assert.NotEqual(ItemsTypes.Vehicle, ShopManager.Instance.ActiveCategory.GameItem.Type);
    }
}
