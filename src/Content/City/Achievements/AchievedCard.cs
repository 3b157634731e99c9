using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The good news, at the upper edge: whoever is in a fight still sees it, with his health and his enemies, and goes on when he is ready.
/// </summary>
public sealed class AchievedCard : Panel
{
    const float Width = 820, Height = 296, Head = 240;

    static readonly TextStyle title = new(44, Weight.Bold, 1.1f, -0.03f);

    readonly Element sign, card;
    readonly Picture arrows = new("arrows") { Ratio = 100f / 110, Tint = Palette.Pure.Fade(0.34f) };
    readonly Row rewards = new(30);

    public AchievedCard() : base("Achieved")
    {
        var (icon, name) = (new Picture().Sized(160), new Text("", title));
        sign = new Element("Sign") { icon.Centre() }.Fill();
        var collect = new Button("Collect") { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter));
        collect.Add(new BackButton());
        card = new Row
        {
            new Element("Head") { arrows.Wide(300).Centre(0, -20), sign }.On(new Skin(0, Palette.Amber)).Clipped().Sized(Head, Height),
            new Column(6)
            {
                new Text("Achievement", TextStyle.Strong, Palette.Red), name, new Space(10), rewards, new Space(), collect,
            }.Padded(new Sides(36, 26, 32, 26)).High(Height).Growing(),
        }.On(Skin.Floating).Clipped().Sized(Width, Height).Top(40).Named("Card");
        this.On(new Skin(0, Palette.Black.Fade(0.25f))).Hidden();
        Add(new FreeCursor());
        Add(card);
        View = new()
        {
            m_ViewPanel = this, m_AchieveIcon = icon, m_AchieveName = name, m_RewardContent = rewards,
            m_InfoPrimitiveMoneyObject = Reward("money", Palette.Ochre), m_InfoPrimitiveGemObject = Reward("gem", Palette.Sea),
            m_InfoPrimitiveItemObject = Reward("gift", Palette.Red), m_InfoPrimitiveEXPObject = Reward("experience", Palette.Teal),
        };
        collect.Clicked = _ => View.Confirm();
    }

    /// <summary>Hangs above the card, since that is switched off while there is no news.</summary>
    public AchievmentCompleteViewController View { get; }

    static Template Reward(string icon, Colour colour) => new("Reward", () =>
    {
        var (sign, amount) = (new Icon(icon, 34, colour), new Text("", TextStyle.Amount));
        return new Row(10) { sign, amount, new BonusInfoPrimitive { m_Icon = sign, m_Label = amount } }.Object;
    });

    protected override void Enabled()
    {
        card.Play(Motion.Up, Height + 60, 0, 0.42f, Ease.OutBack);
        sign.Play(Motion.Scale, 0, 1, 0.5f, Ease.OutBack, after: 0.25f).Play(Motion.Angle, -40, 0, 0.5f, Ease.OutBack, after: 0.25f);
        arrows.Play(Motion.Up, -200, 0, 0.7f, Ease.OutQuint, after: 0.2f);
        float after = 0.45f;
        foreach (var reward in rewards.Shown)
        {
            reward.Play(Motion.Up, -30, 0, 0.3f, Ease.OutBack, after).Play(Motion.Alpha, 0, 1, 0.2f, Ease.OutCubic, after);
            after += 0.12f;
        }
    }
}
