/*
 * Lays out the card of a home and hands its buttons and panels to View, which works them. View
 * calls Fill for a home, and Fill writes name, picture, income, price and distance. While the card
 * is enabled it also listens for changes of money, so that the missing sum stays right with the
 * card open. The time to the next rent needs two things: the home must be his, and the clock must
 * have answered.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A home: what it costs, what it brings, and the way there.</summary>
sealed class HomeCard : Poster
{
    const float Width = 900, Head = 360;

    static readonly TextStyle heading = new(56, Weight.Bold, 1.1f, -0.035f), figure = new(38, Weight.Bold, 1.2f, -0.02f);

    readonly Element picture = new Element("View").Fill();
    readonly Text name = new("", heading) { Side = 0.5f }, words = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true },
        income = new("", figure) { Side = 0.5f }, period = new("", TextStyle.Small, Palette.AsphaltLight) { Side = 0.5f },
        away = new("", figure) { Side = 0.5f }, remaining = new("", figure) { Side = 0.5f }, price = new("", TextStyle.Button),
        take = new("", TextStyle.Button), missing = new("", TextStyle.Strong, Palette.Red) { Side = 0.5f, IsParagraph = true },
        why = new("", ink: Palette.AsphaltLight) { Side = 0.5f };
    /// <summary>
    /// One coin each for the income, the price and the rent to take. Fill gives all three the same
    /// sign, money or gem.
    /// </summary>
    readonly Icon coin = new("money", 40), priceCoin = new("money", 29), takenCoin = new("money", 29);
    readonly Element rest, owned;
    readonly ShopInfoRequirementPanel requirement;

    public HomeCard(Action leave) : this(leave, new Element("Picture").Fill()) { }

    /// <summary>
    /// The head comes in as a parameter because the base needs it and the constructor's body fills
    /// it later; an instance field can't be named in the call to the base.
    /// </summary>
    HomeCard(Action leave, Element head) : base("Home", Palette.Sky, head, Width, Head)
    {
        owned = new Row { new Text("Yours", TextStyle.Strong) }.On(new Skin(99, Palette.Amber)).Padded(18, 8).TopRight(26, 26).Named("Yours");
        Text vip = new("", TextStyle.Strong), level = new("", TextStyle.Strong), between = new("and", TextStyle.Strong);
        var needed = new Row(16) { new Text("Needs", TextStyle.Strong), level, between, vip }
            .On(Skin.Tag).In(Palette.Pure).Padded(18, 8).TopLeft(26, 26).Named("Needed");
        // The same two texts serve as the objects to switch and as the texts to write.
        requirement = new()
        {
            m_Panel = needed, m_VIPObject = vip, m_LvlObject = level, m_VIPText = vip, m_LvlText = level, m_SeparatorObject = between,
        };
        needed.Alpha = 0;
        head.Add(picture, owned, needed);
        rest = Fact(new Row { remaining }, new Text("to the next rent", TextStyle.Small, Palette.AsphaltLight));

        // View is still null here and is set at the end of the constructor, so it must be read at
        // the press.
        var later = new Button("Later", () => View!.SetDefaultValue()).With(new KeyCap(Key.Escape)).Wide(200).Named("Later");
        later.Add(new BackButton());
        var buy = new Button("Buy") { Look = Button.Act, Key = Key.Enter }.With(new Row(8) { priceCoin, price }, new KeyCap(Key.Enter));
        // Shares Enter with Buy, so the key is clear only while one of the two is on offer. View
        // gets both buttons.
        var collect = new Button("Take") { Look = Button.Act, Key = Key.Enter }.With(new Row(8) { takenCoin, take }, new KeyCap(Key.Enter));
        var go = new Button("Go there") { Key = Key.G }.With(new KeyCap(Key.G)).Named("Go");
        // The reason stays on the card until Fill clears it for the next home.
        go.Refused = () => why.Value = InteractivePanelContainer.WhyNotThere();
        var money = new Button($"A film on the beach, and {FreeMoney.Amount:N0}") { Key = Key.V }.With(new KeyCap(Key.V)).Named("Free money");
        var tooDear = new Column(14) { missing, new FreeMoneyManager { MoneyButton = money }, money }.Aligned(0, 0.5f);
        var waiting = new Text("The clock doesn't answer yet. Your rent is safe.", ink: Palette.AsphaltLight) { Side = 0.5f };
        Body.Add(name, words, new Space(14),
            new Row(0)
            {
                Fact(new Row(8) { coin, income }.Aligned(0.5f, 0.5f), period).Growing(),
                Fact(new Row { away }, new Text("from here", TextStyle.Small, Palette.AsphaltLight)).Growing(),
                rest.Growing(),
            },
            new Space(14), waiting, why, tooDear,
            new Row(18) { later, go.Growing(), buy.Growing(), collect.Growing(1.3f) });
        // Buy stands for both the price panel and the button, since the price is written on it.
        View = new()
        {
            Panel = this, PricePanel = buy, BuyButton = buy, CheckedButton = collect,
            TeleportButton = go, DontHaveMoneyPanel = tooDear, WaitingPanel = waiting,
            Remaining = remaining, Filled = Fill, Leaving = leave,
        };
    }

    /// <summary>Hangs above the card, which is off until a home is pressed on the map.</summary>
    public InteractivePanelContainer View { get; }

    static Column Fact(Element value, Text what)
    {
        what.Side = 0.5f;
        return new Column(0) { value, what }.Aligned(0, 0.5f);
    }

    /// <summary>Nobody knows it before the clock has answered.</summary>
    protected override void Frame() => rest.Alpha = DateMaster.Instance.DateTimeNow == null ? 0 : 1;

    /// <summary>
    /// View.CurrentProperty must be set before this runs: the distance and ShowMissing both read it
    /// without a check for null.
    /// </summary>
    void Fill(GameItemProperty home)
    {
        var terms = home.ShopVariables;
        bool isOwn = ShopManager.Instance!.BoughtAlredy(home);
        picture.Object.Empty();
        picture.Add(new Picture($"Homes/{home.ID}", Fit.Cover).Fill());
        // Ownership decides here whether the rent's time has a place on the card; Frame only makes
        // it transparent while the clock is silent.
        owned.IsShown = rest.IsShown = isOwn;
        requirement.ShowItemRequirement(home, isAvailable: isOwn);
        (name.Value, words.Value, why.Value) = (terms.Name, terms.Description, "");
        coin.Sign = priceCoin.Sign = takenCoin.Sign = terms.gemPrice ? "gem" : "money";
        coin.Ink = terms.gemPrice ? Palette.Sea : Palette.Ochre;
        (income.Value, take.Value) = ($"+{home.Income:N0}", $"{home.Income:N0}");
        // TotalHours counts days too, so "1.00:00:00" gives 24. The cast drops any part of an
        // hour, and a text that is no time span throws.
        int hours = (int)TimeSpan.Parse(home.Period).TotalHours;
        period.Value = hours == 1 ? "rent, every real hour" : $"rent, every {hours} real hours";
        price.Value = $"{terms.price:N0}";
        away.Value = $"{Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), View.CurrentProperty!.Transform.Position):0} m";
        ShowMissing();
    }

    protected override void Enabled()
    {
        base.Enabled();
        // Has its counterpart in Disabled, with the same type and method, or a closed card would
        // go on being called.
        PlayerInfoManager.Instance.AddOnValueChangedEvent(PlayerInfoType.Money, NoteMoney);
    }

    protected override void Disabled() => PlayerInfoManager.Instance.RemoveOnValueChangedEvent(PlayerInfoType.Money, NoteMoney);

    /// <summary>A film may have brought what was missing.</summary>
    void NoteMoney(int money)
    {
        // Money can change while no home is chosen, and ShowMissing would fail on null.
        if (View.CurrentProperty is not { } mark) return;
        ShowMissing();
        if (ShopManager.Instance!.EnoughMoneyToBuyItem(mark.GameItemProperty)) View.DontHaveMoneyPanel.IsShown = false;
    }

    void ShowMissing()
    {
        var terms = View.CurrentProperty!.GameItemProperty.ShopVariables;
        // At a price of 5,000 with 3,200 in hand, 1,800 are missing. If he has enough, the number
        // is zero or negative, but the sentence stands in the panel that is meant for too little
        // money.
        int lacks = terms.price - (terms.gemPrice ? PlayerInfoManager.Gems : PlayerInfoManager.Money);
        missing.Value = terms.gemPrice ? $"{(lacks == 1 ? "One gem is" : $"{lacks:N0} gems are")} missing. Quests, bosses and neighbours bring some."
            : $"{lacks:N0} are missing. Quests pay, and so does whatever glitters on a roof.";
    }
}
