using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the neighbours have pegged to the Line for him: a thing for each day on which he comes. He takes down today's, and sees who is next.</summary>
sealed class DailyBonusScreen : Panel
{
    const float Width = 190, Height = 250, Gap = 24, Face = 158;

    static readonly DailyBonus[] week =
    [
        From("Amparo", "You turned up. Good.", money: 400),
        From("Rosalba", "You forget lunch. This is lunch.", money: 300, item: 801),
        From("Two-Sugars", "Found in a shoe. Not my size. Yours?", gems: 2),
        From("Bruno", "The baker says you know why.", money: 900),
        From("Doctor Vega", "Class is at eight. Bring your knees.", gems: 1, item: 804),
        From("Sol", "I had bet that you wouldn't come six times.", money: 1400, gems: 1),
        From("Pico", "I drew you. The others only had money.", gems: 4, item: 921),
    ];

    readonly Text name = new("", TextStyle.Heading), words = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    readonly Row days = new(Gap);
    readonly Element letter;

    public DailyBonusScreen() : base("Daily bonus")
    {
        var gains = new Row(30).Named("Gains");
        var take = new Button("Take it down") { Key = Key.Enter }.With(new KeyCap(Key.Enter));
        Manager = new()
        {
            IsWelcome = static () => RoofRun.Goal == null && FirstCall.HasSettledIn,
            Bonuses = week, m_ViewPanel = this, m_ButtonBonusContainer = days,
            m_InfoRewardContainer = gains, m_WordsLabel = words, m_BonusButtonObject = CardOf,
            m_InfoPrimitiveMoneyObject = PeggedNote.Gain("money", Palette.Ochre), m_InfoPrimitiveGemObject = PeggedNote.Gain("gem", Palette.Sea),
            m_InfoPrimitiveItemObject = PeggedNote.Gain("gift", Palette.Red),
            m_PastColor = default, m_SelectColor = Palette.Lemon,
        };
        take.Clicked = _ => Take();
        letter = new Row(40) { new Column(8) { name, words, gains }.Aligned(0, 0).Growing(), take }
            .On(PeggedNote.Paper).Padded(48, 40).Wide(1020).Top(Height + 150);
        this.On(new Skin(0, Palette.Black.Fade(0.35f))).Hidden();
        Add(new FreeCursor());
        Add(new Element("Away") { new BackButton() }.Sized(0).Clickable(Take));          // nobody wants to lose it by a slip
        Add(new PegLine(), days.Top(PegLine.FromEdge + PegLine.Under), letter);
    }

    /// <summary>Hangs above the screen, which is off until there is a gift.</summary>
    public DailyBonusesManager Manager { get; }

    static DailyBonus From(string name, string words, int money = 0, int gems = 0, int item = 0)
        => new(name, "People/" + name.ToLowerInvariant().Replace(' ', '_').Replace('-', '_'), words, money, gems, item);

    protected override void Enabled()
    {
        letter.Play(Motion.Up, -60, 0, 0.32f, Ease.OutQuint).Play(Motion.Alpha, 0, 1, 0.28f);
        Play("reward_open");
    }

    /// <summary>Whose thing he looks at.</summary>
    protected override void Frame() => name.Write($"From {week[Manager.Selected].From}");

    void Take()
    {
        Play("reward_taken");
        Manager.ProceedCurrentBonus();
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound));

    /// <summary>Where something has been taken down, two pegs are left.</summary>
    DailyBonusUIButton CardOf(DailyBonus bonus, int place)
    {
        var grey = new BlackWhiteAmimation { speed = 4 };
        var picture = new Picture(bonus.Icon, Fit.Cover) { grey }.Sized(Face);
        var (thing, taken) = (new Column(12) { picture, new Text(bonus.From, TextStyle.SmallStrong) }.Aligned(0, 0.5f).Top(16), new Element("Taken"));
        var card = new DayCard($"Day {place + 1}") { thing, taken, PegLine.Peg(0.2f), PegLine.Peg(0.8f) }
            .On(new Skin(Skin.Strip, Palette.Pure)).Sized(Width, Height);
        var day = new DailyBonusUIButton { m_BackGround = card, m_Holder = card, m_Icon = thing, m_Checkmark = taken, m_GrayAnimation = grey };
        card.Add(day);
        return day;
    }

    /// <summary>Keys that walk over it show what it brings; Enter always takes today's.</summary>
    sealed class DayCard : Element
    {
        public DayCard(string name) : base(name) => (Catches, IsFocusable, LeavesEnter) = (true, true, true);

        protected override void FocusGained(bool byKeys)
        {
            if (byKeys) Click();
        }
    }
}
