/*
 * Lays out the skills in a drawer beside the hero. The screen builds only the frame:
 * UpgradeManager gets the tabs, the empty column and the row template to work with, and
 * PlayerExperienceDisplay gets the bar and text of the level. Points and level are read anew each
 * frame, so nobody has to report a change.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where each new level makes the hero better at something.</summary>
public sealed class SkillsScreen : Panel
{
    /// <summary>
    /// Shared by the drawer and HeroBesideSheet, so that both reckon with the same width.
    /// </summary>
    const float Sheet = 900;                        // units

    /// <summary>
    /// The lambda captures nothing and makes new parts at each call, so no two rows share a label
    /// or button. StatItemView sits in the row it serves and holds links to its parts; a part left
    /// out of that list would stay as it was built.
    /// </summary>
    static readonly Template skill = new("Skill", static () =>
    {
        // One step is only a start: m_StepsCounted sets the real count later.
        var (icon, name, steps) = (new Icon("star", 44), new Text("", TextStyle.Strong), new Steps(1));
        var (value, next) = (new Text("", TextStyle.Strong) { Side = 1 }, new Text("", TextStyle.SmallStrong, Palette.Teal) { Side = 1 });
        var raise = Button.Round("plus").Named("Raise");
        raise.Look = Button.Act;
        var full = new Element("Full")
        {
            new Element("Disc") { new Icon("check", 30, Palette.Pure).Centre() }.On(new Skin(99, Palette.Teal)).Sized(48).Centre(),
        }.Sized(64);
        return new Row(28)
        {
            icon, new Column(14) { name, steps }.Growing(), new Column(0) { value, next }.Aligned(0.5f, 1).Wide(110),
            raise, full,
            new StatItemView
            {
                m_Icon = icon, m_NameLabel = name, m_ProgressBar = steps, m_RaiseButton = raise,
                m_ValueLabel = value, m_NextLabel = next, m_FullSign = full, m_StepsCounted = count => steps.Count = count,
            },
        }.On(Skin.Card).Padded(32, 0).High(106).Object;
    });

    readonly Counter points = new(0, TextStyle.Heading);
    readonly Text level = new("", TextStyle.SmallHeading);

    public SkillsScreen(Action close) : base("Skills")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        Add(new HeroBesideSheet(Sheet));
        var back = BackArrow.Build(close).In(Palette.Pure).TopLeft(48, 48);
        // These have names because they are used twice: once placed on the screen, once handed to
        // the manager or opened by the "Buy a level" row.
        var (tabs, skills, next) = (new Tabs(gap: 6, hasSigns: true), new Column(14), new LevelPopup());
        // Placed in the row and linked to PlayerExperienceDisplay, which is why they are made
        // beforehand.
        var (progress, learnt) = (new PaperBar(Palette.Amber), new Text("", TextStyle.Small, Palette.AsphaltLight));
        Add(new Drawer(Direction.Right, Sheet)
        {
            new Row(14) { new Text("Skills", TextStyle.Title), new Space(), new Icon("star", 38, Palette.Ochre), points },
            new Space(26),
            new Row(24)
            {
                level, progress.Growing(), learnt, new PlayerExperienceDisplay { SliderLink = progress, TextLink = learnt },
                new Row(10)
                {
                    new Text("Buy a level", TextStyle.SmallStrong), new KeyCap(Key.L),
                }.Clickable(() => next.IsShown = true, Key.L).Named("Next"),
            },
            new Space(26),
            tabs.Turning(Key.Q, Key.E),
            new Space(24),
            new ScrollView(skills) { Bleed = 16 }.Growing(),
            new Space(24),
            new Row(32)
            {
                new Row(10) { new KeyCap(Key.Q), new KeyCap(Key.E), new Text("Page", TextStyle.Hint) },
                new Hints { { Key.Enter, "Raise" }, { Key.Escape, "Back" } },
            }.In(Palette.AsphaltLight),
            new UpgradeManager
            {
                m_StatGroups = StatSigns.Groups, m_StatDefenition = StatSigns.Icons, m_Words = StatSigns.Words,
                m_Tabs = tabs, m_Content = skills, m_StatItemView = skill,
            },
        }.Padded(64, 48));
        Add(back, next);
    }

    protected override void Frame()
    {
        points.Amount = PlayerInfoManager.UpgradePoints;
        level.Write($"Level {PlayerInfoManager.Level}");
    }
}
