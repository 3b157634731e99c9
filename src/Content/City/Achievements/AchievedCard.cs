using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Word has got round: what the hero is now known for, and what the neighbours thought it was worth.</summary>
public sealed class AchievedCard : PeggedNote
{
    const float Sign = 120;

    public AchievedCard() : base("Achieved")
    {
        var (icon, name, rewards) = (new Picture().Sized(Sign), new Text("", TextStyle.Heading), new Row(30));
        var take = new Button("Take it") { Key = Key.Enter }.With(new KeyCap(Key.Enter));
        take.Add(new BackButton());
        Body.Add(new Row(32)
        {
            new Element("Sign") { icon.Centre() }.On(new Skin(14, Palette.Lemon)).Sized(Sign + 20), new Column(4) { new Text("The whole square is talking about it", ink: Palette.AsphaltLight), name, new Space(10), rewards }.Growing(),
        }, new Row { take }.Aligned(1, 0.5f));
        View = new()
        {
            m_ViewPanel = this, m_AchieveIcon = icon, m_AchieveName = name, m_RewardContent = rewards,
            m_InfoPrimitiveMoneyObject = Gain("money", Palette.Ochre), m_InfoPrimitiveGemObject = Gain("gem", Palette.Rose, "gems"),
            m_InfoPrimitiveItemObject = Gain("gift", Palette.Red), m_InfoPrimitiveEXPObject = Gain("experience", Palette.Teal, "experience"),
        };
        take.Clicked = _ => View.Confirm();
    }

    /// <summary>Hangs above the note, which is off while there is no news.</summary>
    public AchievmentCompleteViewController View { get; }
}
