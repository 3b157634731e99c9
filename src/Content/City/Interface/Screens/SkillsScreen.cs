using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where each new level makes the hero better at something.</summary>
public sealed class SkillsScreen : Panel
{
    const int Raises = 5;

    static readonly Template skill = new("Skill", static () =>
    {
        var (icon, name, steps) = (new Icon("star", 44), new Text("", TextStyle.Strong), new Steps(Raises));
        var raise = Button.Round("plus").Named("Raise");
        raise.Look = Button.Act;
        return new Row(28)
        {
            icon, new Column(14) { name, steps }.Growing(), raise,
            new StatItemView { m_Icon = icon, m_NameLabel = name, m_ProgressBar = steps, m_PlusBackground = raise, m_RaiseButton = raise },
        }.On(Skin.Card).Padded(32, 0).High(106).Object;
    });

    readonly Counter points = new(0, TextStyle.Heading);
    readonly Text level = new("", TextStyle.SmallHeading);
    readonly Bar progress = new(Palette.Amber, 0);

    public SkillsScreen(Action close) : base("Skills")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        var back = Button.Round("back", close).TopLeft(48, 48);
        back.Add(new BackButton());
        var tabs = new Tabs(gap: 6, hasSigns: true);
        var skills = new Column(14);
        Add(new Drawer(Direction.Right, 900)
        {
            new Row(14) { new Text("Skills", TextStyle.Title), new Space(), new Icon("star", 38, Palette.Ochre), points },
            new Space(26),
            new Row(24) { level, progress.Growing(), new Text("Each level brings a point", TextStyle.Small, Palette.AsphaltLight) },
            new Space(30),
            tabs.Turning(Key.Q, Key.E),
            new Space(26),
            new ScrollView(skills) { Bleed = 16 }.Growing(),
            new UpgradeManager
            {
                m_StatGroups = StatSigns.Groups, m_StatDefenition = StatSigns.Icons, m_Tabs = tabs, m_Content = skills, m_StatItemView = skill,
            },
        }.Padded(64, 48));
        Add(back);
    }

    protected override void Frame()
    {
        points.Amount = PlayerInfoManager.UpgradePoints;
        level.Write($"Level {PlayerInfoManager.Level}");
        if (LevelManager.Instance is { } levels) progress.Share = (float)PlayerInfoManager.Experience / levels.ExpForNextLevel;
    }
}
