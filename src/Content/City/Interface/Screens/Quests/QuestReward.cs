/*
 * Shows what a finished quest paid, or a last offer to buy something. The constructor lends View
 * this panel, the content column, the buy button and a template for each kind of gain. Open is
 * hooked to View's Opening and writes the words, Enabled lets the gains appear in turn, and Close
 * hands control back through View.Confirm.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a quest has paid, one thing after the other, or what may be bought at its end.</summary>
sealed class QuestReward : PeggedNote
{
    const float Together = 0.14f;                   // seconds between two things

    readonly Text title = new("", TextStyle.Heading), words = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    readonly Column content = new Column(12).Aligned(0, 0);
    readonly Text answer = new("", TextStyle.Button);
    readonly Button close;

    public QuestReward() : base("Reward")
    {
        var buy = new Button("Buy it") { Look = Button.Act, Key = Key.B }.With(new KeyCap(Key.B)).Hidden();
        close = new Button("") { Key = Key.Enter }.With(answer, new KeyCap(Key.Enter)).Named("Collect");
        close.Add(new BackButton());
        Body.Add(title, words, new Space(8), content, new Space(12), new Row(18) { buy, close }.Aligned(1, 0.5f));
        View = new()
        {
            m_ViewPanel = this, m_RewardContent = content, buyButton = buy,
            m_InfoPrimitiveMoneyObject = Gain("money", Palette.Ochre), m_InfoPrimitiveGemObject = Gain("gem", Palette.Rose, "gems"),
            m_InfoPrimitiveEXPObject = Gain("experience", Palette.Teal, "experience"), m_InfoPrimitiveItemObject = Gain("gift", Palette.Red),
            m_InfoPrimitiveMessage = new("Message", static () =>
            {
                var message = new Text("") { IsParagraph = true };
                return new Row { message.Wide(560), new BonusInfoPrimitive { m_Label = message } }.Object;
            }),
            Opening = Open,
        };
        close.Clicked = _ => Close();
    }

    /// <summary>Hangs above the poster, which is off until there is news.</summary>
    public QwestCompleteViewController View { get; }

    /// <summary>
    /// A null reward means an offer to buy: the quest's name is not used, the words are hidden, and
    /// the closing button says "Not now" instead of "Take it".
    /// </summary>
    void Open(string quest, UniversalReward? reward)
    {
        bool isOffer = reward == null;
        (title.Value, words.Value) = isOffer ? ("One more thing", "") : (quest, Words(reward!));
        words.IsShown = !isOffer;
        answer.Value = isOffer ? "Not now" : "Take it";
    }

    static string Words(UniversalReward reward)
    {
        // The cast cuts off fractions, so 15.8 reads as 15%, and anything below 1 leaves the
        // sentence out.
        int bonus = (int)PlayerInfoManager.Instance.GetVipMult(PlayerInfoType.Money);
        return (reward.Thanks ?? "This was on the Line before you were back.") + (bonus > 0 ? $" With {bonus}% more from your friends at the table." : "");
    }

    protected override void Enabled()
    {
        Unasked = Screen.Hand == Hand.Pad ? Noticed : Comes;            // there the same button leaps
        base.Enabled();
        Play("reward_open");
        // Start time of the next gain, in seconds from opening. With three gains they start at
        // 0.25, 0.39 and 0.53, and each sound waits as long as its movement.
        float after = 0.25f;
        foreach (var gain in content.Shown)
        {
            gain.Play(Motion.Scale, 0.6f, 1, 0.3f, Ease.OutBack, after).Play(Motion.Alpha, 0, 1, 0.15f, Ease.OutCubic, after);
            After(after, () =>
            {
                // The note may have been closed before this delayed call comes, and then it stays
                // silent.
                if (IsActive) Play("reward_item");
            });
            after += Together;
        }
    }

    void Close()
    {
        Play("reward_taken");
        InGameLogManager.Instance.ForgetAll();          // he has just read it in better words
        View.Confirm();
    }

    void Play(string sound) => World.Audio.Play(SoundKit.Any(sound));
}
