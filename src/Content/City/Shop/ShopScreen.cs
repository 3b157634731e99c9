using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The shop: shelves on a sheet at the right, and the chosen thing on the stage beside it.</summary>
public sealed class ShopScreen : Panel
{
    public const float Sheet = 1181;
    public const float SecondPress = 0.7f;                  // seconds in which the key that has opened it, pressed again, turns no page

    const float Again = 1, Double = 0.4f;                   // seconds in which a second press still means to buy, and in which it means nothing else
    const float DegreesPerUnit = 0.35f;                     // as the player drags what is on the stage

    readonly ShopLinks links;
    readonly ShopFacts facts = new();
    readonly Button equip;
    readonly Text use = new("Use", TextStyle.Hint);                 // what is in use already is taken off
    readonly Hints buys = new() { { Key.B, "Buy" } };
    readonly Element uses, outfit,
        till = new Row(8) { new Text("Change", TextStyle.Hint), new KeyCap(Key.X) }.Named("Till").Clickable(static () => Shop.ActivateMoneyPanel(true), Key.X);
    (ShopItem? Chosen, bool IsForSale) offered;
    double boughtAt = double.NegativeInfinity;
    readonly Text wayToGarage = new("", TextStyle.Button);
    readonly Element pointer = new Element("Pointer") { IsTouchable = false }.On(new Skin(22, default) { Ring = (Palette.Red, 6) }).Centre().Hidden(),
        buyPointer = new Icon("right", 40, Palette.Red).Named("BuyPointer").Hidden(),
        exitPointer = new Icon("left", 34, Palette.Red).TopLeft(124, 62).Hidden();

    public ShopScreen(Action close) : base("Shop")
    {
        this.Hidden();
        Add(new PanelAnimator(Motion.Up, away: 0));         // it is there at once, since nothing is drawn behind it
        Add(new FreeCursor());
        Add(new Element("Stage")
        {
            Catches = true,
            Dragged = static pointer => PreviewManager.Instance?.Rotator.Drag(-pointer.Change.X * DegreesPerUnit),
        }.Fill(right: Sheet));
        Add(Leafing());

        var background = new Element("Background") { Alpha = 0, IsTouchable = false }.On(new Skin(0, Palette.Mint)).Fill(right: Sheet);
        Add(background);

        var categories = new Tabs(gap: 6, hasSigns: true);
        var shelves = new Element("Shelves").Growing();
        var (dialogs, exchange, gems) = (new SlotDialogs(), new ExchangePopup(), new GemsPopup());
        var (vip, level) = (new VipPopup(), new LevelPopup(static () => Shop.ActivateLevelPanel(false)));
        var (buy, rounds) = (ShopButtons.Buy("Buy"), ShopButtons.Buy());
        buy.m_Button.Clickable(static () => Shop.BuySelectedItem(), Key.B);
        rounds.m_Button.With(new KeyCap(Key.R)).Clickable(static () => Shop.BuyWeaponAmmoItem(), Key.R);
        var equipLabel = new Text("", TextStyle.Button);
        equip = new Button("").With(equipLabel).Named("Equip").Clickable(Equip, Key.F);
        var call = new Button("", icon: "garage").With(wayToGarage, new KeyCap(Key.M)).Named("Call").Clickable(CallVehicle, Key.M).Hidden();

        uses = new Row(10) { new KeyCap(Key.F), use }.In(Palette.AsphaltLight);
        outfit = new Row(10) { new KeyCap(Key.O), new Text("Outfit", TextStyle.Hint) }.In(Palette.AsphaltLight).Named("Outfit")
            .Clickable(static () => Shop.OpenDialogPanel(Shop.CurrentSelectedItem!.GameItem), Key.O);

        Add(new Element("Paper").On(new Skin(0, Palette.White)).Wide(Sheet).Right(0).FullHeight());
        Add(new Drawer(Direction.Right, Sheet)
        {
            new Row(28)
            {
                new Text("Shop", TextStyle.Title),
                new Row(10) { new KeyCap(Key.Q), new KeyCap(Key.E), new Text("Page", TextStyle.Hint) }.In(Palette.AsphaltLight),
                new Space(),
                new VipSign().Clickable(static () => Shop.ActivateVipPanel(true)).Named("Vip"),
                new Wallet(), till,
            },
            new Space(32),
            categories.Turning(Key.Q, Key.E),
            new Space(28),
            shelves,
            new Space(20),
            new Row(32)
            {
                facts.Growing(),
                buyPointer, new Column(14) { call, equip, rounds.m_Button, buy.m_Button }.Named("Buttons"),
            }.Aligned(0, 1).High(170).Named("Chosen"),
        }.On(Skin.Sheet with { Shadow = default }).Padded(64, 40));
        Add(new Column(28)
        {
            facts.Small,
            new Row(32)
            {
                buys, uses, new Hints { { Key.Escape, "Back" } }, outfit,
            }.On(new Skin(20, Palette.White)).Padded(20, 10),
        }.Aligned(0, 0).BottomLeft(48, 44));
        var back = BackArrow.Build(() => Leave(close)).TopLeft(48, 48);
        Add(back, exitPointer, pointer, dialogs, exchange, gems, vip, level);

        links = new()
        {
            Categories = categories, Elements = shelves, BlankContainer = GoodCard.Shelf, BlankElement = GoodCard.Template,
            InfoPanelManager = facts.Manager, InfoRequirementPanel = facts.Requirement,
            BuySelectedItemButton = buy, BuySelectedItemAmmoButton = rounds,
            EquipButton = equip, EquipButtonLabel = equipLabel, ResetVehicleButton = call,
            Background = background, BuyGemsPanel = gems, BuyMoneyPanel = exchange,
            Exchange = exchange.Controller, BuyVipPanel = vip, BuyLevelPanel = level,
            DialogPanelPlaceholder = dialogs, DialogPanelPrefabs = dialogs.Panels,
        };
    }

    static Element Leafing()
    {
        var (left, right) = (Button.Round("left").Left(24), Button.Round("right").Right(24));
        var pages = new ScrollSnapShopItems { Back = left, On = right };
        (left.Clicked, right.Clicked) = (_ => pages.Previous(), _ => pages.next());
        return new Element("Leafing") { left, right, pages }.Fill(right: Sheet);
    }

    static ShopManager Shop => ShopManager.Instance!;

    /// <summary>Leads to what a quest wants. It hangs above the screen, which is off until somebody enters.</summary>
    internal UIHighlightsManager Guide(Element beforeShop) => new()
    {
        m_ShopButtons = [beforeShop], m_ExitShopButton = exitPointer, m_BuyShopButton = buyPointer, m_DinamicHighLights = pointer,
    };

    /// <summary>It waits at the garage, and the map leads there.</summary>
    static void CallVehicle()
    {
        GarageManager.Instance?.ResetVehicle();
        Shop.UpdateInfo();
        if (MiniMap.Instance is not { } map) return;
        map.UserMark.Transform.Position = HeroGarage.Place;
        map.UserMark.IsOn = true;
    }

    static bool IsOnMap => MiniMap.Instance?.UserMark is { IsOn: true } mark && mark.Transform.Position == HeroGarage.Place;

    static void Leave(Action close)
    {
        close();
        Shop.ADS();
    }

    protected override void Enabled()
    {
        bool isFirst = Shop.Links == null;
        Shop.Links = links;
        Shop.Enable();
        if (isFirst) links.Categories.Changed += _ => FocusOnChosen();
        FocusOnChosen();
    }

    /// <summary>An ability that has been paid for does nothing until it lies in a slot, so that is the next thing to do.</summary>
    protected override void Frame()
    {
        equip.IsShown &= !IsHisUsualLook(Shop.CurrentSelectedItem?.GameItem);
        equip.Look = links.EquipButtonLabel.Value == Shop.ShopIcons.Equip ? Button.Act : Button.Plain;
        use.Value = links.EquipButtonLabel.Value == Shop.ShopIcons.Equip ? "Use" : "Take off";
        (buys.IsShown, uses.IsShown) = (links.BuySelectedItemButton.m_Button.IsShown, equip.IsShown);
        outfit.IsShown = Shop.CurrentSelectedItem?.GameItem is GameItemSkin;
        facts.WhereItWaits.IsShown = !links.ResetVehicleButton.IsShown;
        till.IsShown = PlayerInfoManager.Gems > 0;              // there is nothing else to change
        wayToGarage.Value = IsOnMap ? "On your map" : "Where is it?";
        var offer = (Shop.CurrentSelectedItem, buys.IsShown);
        if (offered == (offer.CurrentSelectedItem, true) && !buys.IsShown) boughtAt = Clock.RealTime;
        offered = offer;
        if (Screen is { Focused: null, FocusByKeys: true }) GoOn();
    }

    /// <summary>Under everything that he takes off he wears his first clothes, so those don't come off.</summary>
    static bool IsHisUsualLook(GameItem? item)
        => item is GameItemClothes clothes && Clothes.First.Contains(item.ID)
        && clothes.OccupiedSlots.All(slot => StuffManager.IDInSkinSlot(slot) is var worn && (worn == 0 || worn == item.ID));

    /// <summary>What is bought can't be bought again, and its button has gone from under the keys.</summary>
    void GoOn()
        => Screen.FocusOn(equip is { IsActive: true, CanBeUsed: true } ? equip : Shop.CurrentSelectedItem?.Back, byKeys: true);

    /// <summary>Its button has come up where he has just bought. Nobody takes off at once what he has paid for: he has pressed twice.</summary>
    void Equip()
    {
        if (Clock.RealTime >= boughtAt + (links.EquipButtonLabel.Value == Shop.ShopIcons.Equip ? Double : Again)) Shop.Equip();
    }

    /// <summary>Arrow keys go on from there.</summary>
    void FocusOnChosen() => World.Screen.FocusOn(Shop.CurrentSelectedItem?.Back);

    protected override void Disabled()
    {
        exitPointer.IsShown = false;
        Shop.CloseDialogPanel();
        Shop.Disable();
    }
}
