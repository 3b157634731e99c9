using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What there is to know about the chosen thing. Small print slides in on the stage.</summary>
sealed class ShopFacts : Element
{
    static readonly TextStyle about = new(19, Weight.Medium, 1.3f);

    public readonly Element Small = new("SmallPrint");

    public ShopFacts() : base("Facts")
    {
        Manager = new()
        {
            DefaultInfoPanelPrefab = Plain(ItemsTypes.None),
            InfoPanelsPrefabs = [Weapon(), Ammunition(), Vehicle(), PowerUp(), Clothes(ItemsTypes.Clothes), Clothes(ItemsTypes.Accessory)],
        };
        Requirement = Needs();
        Add(Manager);
        Add(Requirement);
    }

    public ShopInfoPanelManager Manager { get; }
    public ShopInfoRequirementPanel Requirement { get; }

    // ---- a panel for each kind -------------------------------------------------------------------------------------------

    ShopInfoPanel Plain(ItemsTypes type)
    {
        var (name, words) = Words();
        return new() { Type = type, ItemName = name, Description = words, Panel = Sheet(name, words) };
    }

    ShopInfoPanelWeapons Weapon()
    {
        var (name, words) = Words();
        var (damage, speed, rounds) = (Measure(), Measure(), new Text("", TextStyle.Strong));
        var count = new Row(8) { new Icon("ammo", 26), rounds };
        var (pierces, kind, ammo) = (Fact(), Fact(), Fact());
        var more = MoreInfo(pierces, kind, ammo);
        return new()
        {
            Type = ItemsTypes.Weapon, ItemName = name, Description = words, FullInfo = more, DamageSlider = damage, AttackSpeedSlider = speed,
            DefenceIgnorenceText = pierces, DamageTypeText = kind, AmmoTypeText = ammo, m_AmmoCount = count, m_AmmoCountLabel = rounds,
            Panel = Sheet(Head(name, more), words,
                new Row(14) { Label("Damage"), damage, new Space(14), Label("Speed"), speed, new Space(14), count }),
        };
    }

    ShopInfoPanelAmmo Ammunition()
    {
        var (name, words) = Words();
        var (kind, count) = (Fact(), Fact());
        return new()
        {
            Type = ItemsTypes.PatronContainer, ItemName = name, Description = words, AmmoTypeText = kind, CurrAmmoAmountText = count,
            Panel = Sheet(name, words, new Row(12) { Pill(kind), Pill(count) }),
        };
    }

    ShopInfoPanelVehicle Vehicle()
    {
        var (name, words) = Words();
        var (speed, pickUp) = (Measure(), Measure());
        return new()
        {
            Type = ItemsTypes.Vehicle, ItemName = name, Description = words, m_MaxSpeedSlider = speed, m_AccelerationSlider = pickUp,
            Panel = Sheet(name, words, Measures("Top speed", speed, "Pick-up", pickUp)),
        };
    }

    ShopInfoPanelPowerUp PowerUp()
    {
        var (name, words) = Words();
        var (time, rest) = (Measure(), Measure());
        return new()
        {
            Type = ItemsTypes.PowerUp, ItemName = name, Description = words, RemainingTimeSlider = time, RemainingCooldownSlider = rest,
            Panel = Sheet(name, words, Measures("Charge", time, "Rests", rest)),
        };
    }

    ShopInfoPanelSkin Clothes(ItemsTypes type)
    {
        var (name, words) = Words();
        var stats = new Row(28);
        return new()
        {
            Type = type, ItemName = name, Description = words, m_StatViewHolder = stats, m_StatDefenitions = StatSigns.Icons, m_StatViewPrefab = stat,
            Panel = Sheet(name, words, stats),
        };
    }

    static readonly Template stat = new("Stat", static () =>
    {
        var (icon, name, share) = (new Icon("star", 26), new Text("", TextStyle.SmallStrong), new Steps(5).Wide(90));
        return new Row(10) { icon, name, share, new StatView { m_Icon = icon, m_NameLabel = name, m_Slider = share } }.Object;
    });

    // ---- pieces ----------------------------------------------------------------------------------------------------------

    Element Sheet(params ReadOnlySpan<Element> lines)
    {
        var sheet = new Column(10);
        sheet.Add(lines);
        Add(sheet.Fill().Hidden());
        return sheet;
    }

    static (Text Name, Text Words) Words() => (new("", TextStyle.Heading), new("", about, Palette.AsphaltLight) { IsParagraph = true });

    static Element Head(Text name, ShopInfoExpander more)
        => new Row(14) { name, new Element("More") { more.m_Arrow }.Sized(44).Clickable(more.ShowFullInfoToggle, Key.I) };

    ShopInfoExpander MoreInfo(params ReadOnlySpan<Element> facts)
    {
        var print = new Column(6) { Alpha = 0 }.On(Skin.Glass).In(Palette.Pure).Padded(24, 18);
        print.Add(facts);
        Small.Add(print);
        var more = new ShopInfoExpander { m_FullInfoPanel = print, m_Arrow = new Icon("up", 26, Palette.AsphaltLight).Centre() };
        print.Add(more);
        return more;
    }

    static Text Fact() => new("", TextStyle.SmallStrong);
    static Text Label(string words) => new(words, TextStyle.Small, Palette.AsphaltLight);
    static Steps Measure() => new Steps(10).Wide(150);
    static Row Measures(string one, Steps first, string other, Steps second)
        => new(14) { Label(one), first, new Space(14), Label(other), second };
    static Element Pill(Text fact) => new Row { fact }.On(Skin.Tag).In(Palette.Pure).Padded(18, 6);

    ShopInfoRequirementPanel Needs()
    {
        var (vip, level) = (Fact(), Fact());
        Element vipTag = Pill(vip), levelTag = Pill(level);
        var tags = new Row(10) { vipTag, levelTag }.TopRight(0, 4);
        tags.Alpha = 0;
        Add(tags);
        var needs = new ShopInfoRequirementPanel { m_Panel = tags, m_VIPObject = vipTag, m_VIPText = vip, m_LvlObject = levelTag, m_LvlText = level };
        vipTag.Clickable(needs.JumpToVIP);
        return needs;
    }
}
