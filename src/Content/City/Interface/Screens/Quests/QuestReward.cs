using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a quest has paid, one thing after the other, or what may be bought at its end.</summary>
sealed class QuestReward : Poster
{
    const float Together = 0.14f;                   // seconds between two things

    static readonly TextStyle heading = new(56, Weight.Bold, 1.1f, -0.035f);

    readonly Text title = new("", heading) { Side = 0.5f }, words = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };
    readonly Column content = new Column(16).Aligned(0, 0.5f);
    readonly Text collect = new("", TextStyle.Button);
    readonly Button close;

    public QuestReward() : base("Reward", Palette.Amber, Runner)
    {
        var buy = new Button("BUY") { Look = Button.Act, Key = Key.B }.With(new KeyCap(Key.B)).Hidden();
        close = new Button("") { Key = Key.Enter }.With(collect, new KeyCap(Key.Enter)).Named("Collect");
        close.Add(new BackButton());
        Body.Add(title, words, new Space(16), content, new Space(24), buy, close);
        View = new()
        {
            m_ViewPanel = this, m_RewardContent = content, buyButton = buy,
            m_InfoPrimitiveMoneyObject = Gain("money", Palette.Ochre), m_InfoPrimitiveGemObject = Gain("gem", Palette.Sea),
            m_InfoPrimitiveEXPObject = Gain("experience", Palette.Teal), m_InfoPrimitiveItemObject = Gain("gift", Palette.Red),
            m_InfoPrimitiveMessage = new("Message", static () =>
            {
                var message = new Text("") { IsParagraph = true, Side = 0.5f };
                return new Row { message.Wide(560), new BonusInfoPrimitive { m_Label = message } }.Object;
            }),
            Opening = Open,
        };
        close.Clicked = _ => Close();
    }

    /// <summary>Hangs above the poster, which is off until there is news.</summary>
    public QwestCompleteViewController View { get; }

    static Template Gain(string icon, Colour colour) => new("Gain", () =>
    {
        var (sign, amount) = (new Icon(icon, 40, colour), new Text("", TextStyle.Heading));
        return new Row(14) { sign, amount, new BonusInfoPrimitive { m_Icon = sign, m_Label = amount } }.Object;
    });

    void Open(string quest)
    {
        bool isOffer = quest == "";
        (title.Value, words.Value) = isOffer ? ("One more thing", "") : (quest, Words());
        words.IsShown = !isOffer;
        collect.Value = isOffer ? "NOT NOW" : "COLLECT";
        close.Look = isOffer ? Button.Plain : Button.Act;
    }

    static string Words()
    {
        int bonus = (int)PlayerInfoManager.Instance.GetVipMult(PlayerInfoType.Money);
        return bonus > 0 ? $"Quest complete. VIP {PlayerInfoManager.VipLevel}: {bonus}% more money." : "Quest complete.";
    }

    protected override void Enabled()
    {
        base.Enabled();
        Play("reward_open");
        float after = 0.25f;
        foreach (var gain in content.Shown)
        {
            gain.Play(Motion.Scale, 0.6f, 1, 0.3f, Ease.OutBack, after).Play(Motion.Alpha, 0, 1, 0.15f, Ease.OutCubic, after);
            After(after, () =>
            {
                if (IsActive) Play("reward_item");
            });
            after += Together;
        }
    }

    void Close()
    {
        Play("reward_taken");
        View.Confirm();
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound));
}
