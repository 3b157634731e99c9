/*
 * Builds the info panels for the chosen thing, one for each kind of item, and the tags that say
 * which VIP rank or level it needs. Each builder makes empty labels and sliders, hands them to a
 * panel and lays them out on a FactSheet; With then joins the two. Manager holds the finished
 * panels and Requirement the tags, and ShopScreen passes both on through its ShopLinks. Nothing
 * here fills in an item's numbers: that is left to the panels and to the elements that update
 * themselves.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What there is to know about the chosen thing. Small print slides in on the stage.</summary>
sealed class ShopFacts : Element
{
    /// <summary>
    /// With adds the print of every sheet here. It has no place in this element, so the owner must
    /// put it on the screen itself, as ShopScreen does above its key hints.
    /// </summary>
    public readonly Element Small = new("SmallPrint");

    /// <summary>For whoever hasn't bought it yet; later a button leads there, which needs the room.</summary>
    public readonly Row WhereItWaits = new(14) { new Icon("garage", 26, Palette.AsphaltLight), Label("At your garage") };

    public ShopFacts() : base("Facts")
    {
        // The properties speak of prefabs, but these are live panels whose sheets already lie in
        // this element. The default one is given no Type.
        Manager = new()
        {
            DefaultInfoPanelPrefab = With(new ShopInfoPanelDefault(), new FactSheet(new AbilityUse())),
            InfoPanelsPrefabs =
            [
                Weapon(), Ammunition(), Vehicle(), PowerUp(), Clothes(ItemsTypes.Clothes), Clothes(ItemsTypes.Accessory),
                With(new ShopInfoPanelDefault { Type = ItemsTypes.Pack }, new FactSheet(new PackContents())),
            ],
        };
        // Needs adds its tags to this element itself; what it returns is the component that works
        // them, which is added below.
        Requirement = Needs();
        Add(Manager);
        Add(Requirement);
    }

    public ShopInfoPanelManager Manager { get; }
    public ShopInfoRequirementPanel Requirement { get; }

    // ---- a panel for each kind -------------------------------------------------------------------------------------------

    ShopInfoPanelWeapons Weapon()
    {
        var (damage, speed, icon, rounds) = (Measure(), Measure(), new Icon("ammo", 26), new Text("", TextStyle.Strong));
        damage.Bend = speed.Bend = 0.5f;
        var (pierces, kind, ammo) = (Fact(), Fact(), Fact());
        var count = new Row(8) { icon, rounds };
        var sheet = new FactSheet(new Row(14) { Label("Damage"), damage, new Space(14), Label("Speed"), speed, new Space(14), count });
        // These three go into the small print, which leaves the sheet's row for the sliders and
        // the rounds.
        sheet.Print.Add(pierces, kind, ammo);
        return With(new ShopInfoPanelWeapons
        {
            Type = ItemsTypes.Weapon, DamageSlider = damage, AttackSpeedSlider = speed,
            m_AmmoCount = count, m_AmmoIcon = icon, m_AmmoCountLabel = rounds,
            DefenceIgnorenceText = pierces, DamageTypeText = kind, AmmoTypeText = ammo,
        }, sheet);
    }

    ShopInfoPanelAmmo Ammunition()
    {
        var (kind, count) = (Fact(), Fact());
        return With(new ShopInfoPanelAmmo { Type = ItemsTypes.PatronContainer, AmmoTypeText = kind, CurrAmmoAmountText = count },
            new FactSheet(new Row(12) { Pill(kind), Pill(count) }));
    }

    ShopInfoPanelVehicle Vehicle()
    {
        var (speed, pickUp) = (Measure(wide: 96), Measure(wide: 96));        // or the words would break beside a button with its key
        var measures = Measures("Top speed", speed, "Pick-up", pickUp);
        // There is a single WhereItWaits, so it can lie in one sheet only. ShopScreen hides it
        // while the button that calls the vehicle is shown.
        measures.Add(new Space(14), WhereItWaits);
        return With(new ShopInfoPanelVehicle { Type = ItemsTypes.Vehicle, m_MaxSpeedSlider = speed, m_AccelerationSlider = pickUp },
            new FactSheet(measures));
    }

    ShopInfoPanelPowerUp PowerUp()
    {
        var (time, rest) = (Measure(), Measure());
        // The panel gets the two sliders, while PowerUpState reads the chosen item by itself and
        // needs no wiring.
        return With(new ShopInfoPanelPowerUp { Type = ItemsTypes.PowerUp, RemainingTimeSlider = time, RemainingCooldownSlider = rest },
            new FactSheet(new Column(10) { Measures("Charge", time, "Rests", rest), new PowerUpState() }));
    }

    ShopInfoPanelSkin Clothes(ItemsTypes type)
    {
        // Starts empty: the panel gets the row as its holder, together with the template for one
        // stat. Clothes and accessories each call this method, so each has a row of its own.
        var stats = new Row(28);
        return With(new ShopInfoPanelSkin { Type = type, m_StatViewHolder = stats, m_StatDefenitions = StatSigns.Icons, m_StatViewPrefab = stat },
            new FactSheet(stats));
    }

    /// <summary>
    /// The StatView is added beside the very parts it refers to, so each copy made from the
    /// template drives its own icon, name and steps.
    /// </summary>
    static readonly Template stat = new("Stat", static () =>
    {
        var (icon, name, share) = (new Icon("star", 26), new Text("", TextStyle.SmallStrong), new Steps(5).Wide(90));
        return new Row(10) { icon, name, share, new StatView { m_Icon = icon, m_NameLabel = name, m_Slider = share } }.Object;
    });

    /// <summary>
    /// Ties a panel to its sheet, sends the print to Small and adds the sheet hidden, so that the
    /// sheets, which all fill the same space, don't show through each other. The panel comes back
    /// with its own type, ready for the manager's list.
    /// </summary>
    T With<T>(T panel, FactSheet sheet) where T : ShopInfoPanel
    {
        sheet.Show(panel);
        Small.Add(sheet.Print.BottomLeft(0, 0));
        Add(sheet.Fill().Hidden());
        return panel;
    }

    // ---- pieces ----------------------------------------------------------------------------------------------------------

    static Text Fact() => new("", TextStyle.SmallStrong);
    static Text Label(string words) => new(words, TextStyle.Small, Palette.AsphaltLight);
    static Steps Measure(float wide = 150) => new Steps(10).Wide(wide);
    static Row Measures(string one, Steps first, string other, Steps second)
        => new(14) { Label(one), first, new Space(14), Label(other), second };
    static Row Pill(Text fact) => new Row(10) { fact }.On(Skin.Tag).In(Palette.Pure).Padded(18, 6);

    /// <summary>
    /// The word "and" is an element of its own, handed over as the separator, so it can be shown
    /// apart from the two tags.
    /// </summary>
    ShopInfoRequirementPanel Needs()
    {
        var (vip, level) = (Fact(), Fact());
        var (vipTag, levelTag, between) = (Pill(vip), Pill(level), new Text("and", TextStyle.Small, Palette.AsphaltLight));
        vipTag.Add(new Text("How?", TextStyle.Small), new KeyCap(Key.V, 26));         // without the word a gamepad's sign reads like one more condition
        levelTag.Add(new Text("How?", TextStyle.Small), new KeyCap(Key.L, 26));
        var tags = new Row(10) { Label("Needs"), vipTag, between, levelTag }.TopRight(0, 4);
        // Unseen at first; the panel gets the row as m_Panel.
        tags.Alpha = 0;
        Add(tags);
        var needs = new ShopInfoRequirementPanel
        {
            m_Panel = tags, m_VIPObject = vipTag, m_VIPText = vip, m_LvlObject = levelTag, m_LvlText = level, m_SeparatorObject = between,
        };
        // The clicks come last because they call methods of the component, which itself needs the
        // finished tags.
        vipTag.Clickable(needs.JumpToVIP, Key.V);
        levelTag.Clickable(needs.JumpToExp, Key.L);
        return needs;
    }
}
