using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A week of gifts, of which today's can be taken. The others can be looked at.</summary>
sealed class DailyBonusScreen : Panel
{
    const float Width = 1420, Day = 268, Sign = 112;

    static readonly string[] names = ["one", "two", "three", "four", "five", "six", "seven"];

    static readonly DailyBonus[] week =
    [
        new("money", "For turning up.", Money: 400),
        new("ammo", "Somebody packed you lunch.", Money: 300, Item: 801),
        new("gems", "Found in a shoe. Yours?", Gems: 2),
        new("money", "The baker says you know why.", Money: 900),
        new("skill", "Class is at eight. Bring your knees.", Gems: 1, Item: 804),
        new("money", "Nearly a week. Nobody had expected that.", Money: 1400, Gems: 1),
        new("gift", "Seven days. Amparo would never say it, so we do.", Gems: 4, Item: 921),
    ];

    readonly Text title = new("", TextStyle.Title), words = new("", ink: Palette.AsphaltLight) { IsParagraph = true },
        collected = new("", TextStyle.Button);
    readonly Grid days = new(week.Length, 16);
    readonly Element sheet;

    public DailyBonusScreen() : base("Daily bonus")
    {
        var gains = new Row(30).Named("Gains");
        var collect = new Button("") { Look = Button.Act, Key = Key.Enter }.With(collected, new KeyCap(Key.Enter)).Named("Collect");
        Manager = new()
        {
            IsWelcome = static () => RoofRun.Goal == null && FirstCall.HasSettledIn,
            Bonuses = week, m_ViewPanel = this, m_ButtonBonusContainer = days,
            m_InfoRewardContainer = gains, m_WordsLabel = words, m_BonusButtonObject = CardOf,
            m_InfoPrimitiveMoneyObject = Gain("money", Palette.Ochre), m_InfoPrimitiveGemObject = Gain("gem", Palette.Sea),
            m_InfoPrimitiveItemObject = Gain("gift", Palette.Red),
        };
        collect.Clicked = _ => Collect();
        sheet = new Column(0)
        {
            new Row(40) { title, new Space(), new Text("Tomorrow there is more. It waits for you.", ink: Palette.AsphaltLight) },
            new Space(40),
            days,
            new Space(36),
            new Row(40) { new Column(6) { words, gains }.Aligned(0, 0).Growing(), collect },
        }.On(Skin.Floating with { Radius = 40 }).Padded(56, 48).Wide(Width).Centre();
        this.On(new Skin(0, Palette.Black.Fade(0.5f))).Hidden();
        Add(new FreeCursor());
        Add(new Element("Away") { new BackButton() }.Sized(0).Clickable(Collect));          // nobody wants to lose it by a slip
        Add(sheet);
    }

    /// <summary>Hangs above the screen, which is off until there is a gift.</summary>
    public DailyBonusesManager Manager { get; }

    protected override void Enabled()
    {
        var today = week[Manager.TodayBonusIndex];
        title.Value = $"Day {names[Manager.TodayBonusIndex]}";
        List<string> gains = [];
        if (today.Money > 0) gains.Add($"{today.Money:N0}");
        if (today.Gems > 0) gains.Add(today.Gems == 1 ? "1 GEM" : $"{today.Gems} GEMS");
        if (today.Item > 0) gains.Add("A GIFT");
        collected.Value = "COLLECT " + string.Join(" + ", gains);
        sheet.Play(Motion.Scale, 0.92f, 1, 0.28f, Ease.OutBack).Play(Motion.Alpha, 0, 1, 0.28f);
        Play("reward_open");
    }

    void Collect()
    {
        Play("reward_taken");
        Manager.ProceedCurrentBonus();
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound));

    DailyBonusUIButton CardOf(DailyBonus bonus, int place)
    {
        bool isToday = place == Manager.TodayBonusIndex;
        var grey = new BlackWhiteAmimation { speed = 4 };
        var picture = new Picture("Signs/" + bonus.Icon) { grey }.Sized(Sign);
        if (isToday) picture.Add(new ShineAnimation());
        var check = new Element("Check")
        {
            new Element("Disc") { new Icon("check", 34, Palette.Pure).Centre() }.On(new Skin(99, Palette.Teal)).Sized(60).Centre(),
        }.Sized(Sign);
        var amounts = new Column(2).Aligned(0, 0.5f);
        if (bonus.Money > 0) amounts.Add(Amount("money", bonus.Money));
        if (bonus.Gems > 0) amounts.Add(Amount("gem", bonus.Gems));
        if (bonus.Item > 0) amounts.Add(new Text(place == week.Length - 1 ? "and a surprise" : "and a gift", TextStyle.Small));
        var holder = new Column(12)
        {
            new Text(isToday ? "Today" : $"Day {place + 1}", TextStyle.SmallStrong, isToday ? Palette.Black : Palette.AsphaltLight),
            picture, check, amounts,
        }.Aligned(0, 0.5f).Fill(8, 18, 8, 12);
        var card = new DayCard($"Day {place + 1}") { holder }.On(Skin.Card).High(Day);
        var day = new DailyBonusUIButton { m_BackGround = card, m_Holder = card, m_Icon = picture, m_Checkmark = check, m_GrayAnimation = grey };
        card.Add(day);
        return day;
    }

    static Row Amount(string sign, int amount) => new(8) { new Icon(sign, 26), new Text($"{amount:N0}", TextStyle.Strong) };

    static Template Gain(string icon, Colour colour) => new("Gain", () =>
    {
        var (sign, amount) = (new Icon(icon, 34, colour), new Text("", TextStyle.Amount));
        return new Row(10) { sign, amount, new BonusInfoPrimitive { m_Icon = sign, m_Label = amount } }.Object;
    });

    /// <summary>Keys that walk over it show what it brings; Enter always collects.</summary>
    sealed class DayCard : Element
    {
        public DayCard(string name) : base(name) => (Catches, IsFocusable, LeavesEnter) = (true, true, true);

        protected override void FocusGained(bool byKeys)
        {
            if (byKeys) Click();
        }
    }
}
