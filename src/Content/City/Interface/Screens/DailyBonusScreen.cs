using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a neighbour has pegged to the Line for him, another one on each day on which he comes. Beside it hang the letters of the next ones.</summary>
sealed class DailyBonusScreen : PeggedNote
{
    const float Letter = 66, Aside = 420;               // units; from the middle to the first letter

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

    readonly Neighbour who = new("amparo");
    readonly Row letters = new(6);

    public DailyBonusScreen() : base("Daily bonus")
    {
        var gains = new Row(30).Named("Gains");
        var take = new Button("Take it") { Key = Key.Enter }.With(new KeyCap(Key.Enter));
        take.Add(new BackButton());                     // nobody wants to lose it by a slip
        Manager = new()
        {
            IsWelcome = static () => RoofRun.Goal == null && FirstCall.HasSettledIn,
            Bonuses = week, m_ViewPanel = this, m_ButtonBonusContainer = letters,
            m_InfoRewardContainer = gains, m_WordsLabel = who.Words, m_BonusButtonObject = LetterOf,
            m_InfoPrimitiveMoneyObject = Gain("money", Palette.Ochre), m_InfoPrimitiveGemObject = Gain("gem", Palette.Rose, "gems"),
            m_InfoPrimitiveItemObject = Gain("gift", Palette.Red),
            m_UnSelectColor = default, m_PastColor = default, m_SelectColor = default,
        };
        take.Clicked = _ => Take();
        StartsAt = take;
        Body.Add(who, new Space(6), new Row(30) { gains, new Space(), take });
        Add(letters.Pin(0.5f, 1, Aside + Letter * week.Length / 2, -18));
    }

    /// <summary>Hangs above the note, which is off until there is a gift.</summary>
    public DailyBonusesManager Manager { get; }

    static DailyBonus From(string name, string words, int money = 0, int gems = 0, int item = 0)
        => new(name, "People/" + name.ToLowerInvariant().Replace(' ', '_').Replace('-', '_'), words, money, gems, item);

    protected override void Enabled()
    {
        base.Enabled();
        Play("reward_open");
    }

    /// <summary>Whose letter he looks at.</summary>
    protected override void Frame()
    {
        var gift = week[Manager.Selected];
        if (who.Heading.Value == gift.From) return;
        (who.Heading.Value, who.Face.Texture) = (gift.From, World.Assets.Get<Texture>("Interface/Pictures/" + gift.Icon));
    }

    void Take()
    {
        Play("reward_taken");
        Manager.ProceedCurrentBonus();
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound));

    /// <summary>Where one has been taken down, nothing hangs any more.</summary>
    DailyBonusUIButton LetterOf(DailyBonus bonus, int place)
    {
        var grey = new BlackWhiteAmimation { speed = 4 };
        var (letter, gone) = (new Picture("Signs/letter") { grey }.Fill(), new Element("Gone"));
        var card = new Element($"Day {place + 1}") { letter, gone }.On(new Skin(Skin.Strip, default)).Sized(Letter);
        card.Catches = true;            // a mouse looks at what it brings; keys stay on today's
        var day = new DailyBonusUIButton { m_BackGround = card, m_Holder = card, m_Icon = letter, m_Checkmark = gone, m_GrayAnimation = grey };
        card.Add(day);
        return day;
    }
}
