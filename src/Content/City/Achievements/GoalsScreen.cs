/*
 * Lays out the list of achievements in a drawer and shows how many are reached. The constructor
 * builds the fixed parts once and hands AchievmentPanel the empty column, the row template and the
 * message for an empty list. Each row carries an AchievementPanelItem that refers to the row's own
 * pictures and texts, which start out blank. Enabled writes the count in the heading, apart from
 * the rows.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What there is to achieve, how far one has come, and what it pays.</summary>
public sealed class GoalsScreen : Panel
{
    /// <summary>
    /// Sheet goes both to the drawer and to HeroBesideSheet, so one number keeps the two in step.
    /// </summary>
    const float Sign = 92, Sheet = 960;             // units

    static readonly TextStyle title = new(22, Weight.Bold, 1.25f, 0.01f), info = new(17, Weight.SemiBold, 1.3f);

    /// <summary>
    /// Being static, the builder captures nothing: each call makes elements of its own, so no two
    /// rows share a text or a bar.
    /// </summary>
    static readonly Template goal = new("Goal", static () =>
    {
        var (icon, rewardIcon) = (new Picture().Sized(70).Centre(), new Icon("", 30));
        var (name, words) = (new Text("", title), new Text("", info, Palette.AsphaltLight) { IsParagraph = true });
        var (count, reward) = (new Text("", TextStyle.SmallStrong) { Side = 1 }.Wide(72), new Text("", TextStyle.Amount));
        var sign = new Element("Sign") { icon }.On(new Skin(24, Palette.Kerb)).Sized(Sign);
        var fill = new Picture { Radius = 5 }.Fill();
        // The fill has the same radius of 5 as the bar, half its height of 10, so both end in half
        // circles.
        var bar = new Element("Progress") { fill }.On(new Skin(5, Palette.Kerb)).High(10);
        var done = new Element("Done") { new Icon("check", 24, Palette.Pure).Centre() }
            .On(new Skin(99, Palette.Teal) { Ring = (Palette.Pure, 4) }).Sized(42).BottomRight(-12, -10);
        sign.Add(done);
        var row = new Row(28)
        {
            sign,
            new Column(8) { name, words, new Row(16) { bar.Growing(), count } }.Growing(),
            new Row(10) { rewardIcon, reward }.Aligned(1, 0.5f).Wide(130),
            new AchievementPanelItem
            {
                m_IconAchieve = icon, m_BackgroundReward = sign, m_CompliteIcon = done,
                m_IconReward = rewardIcon, m_SliderProgress = bar, m_SliderFill = fill,
                m_Title = name, m_Info = words, m_LabelProgress = count, m_LabelReward = reward,
            },
        }.On(Skin.Card).Padded(24, 24);
        row.IsFocusable = true;         // keys scroll the list by walking through it
        return row.Object;
    });

    readonly Text reached = new("", TextStyle.Heading);

    public GoalsScreen(Action close) : base("Achievements")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        Add(new HeroBesideSheet(Sheet));
        var back = BackArrow.Build(close).In(Palette.Pure).TopLeft(48, 48);
        // Both are needed twice: as places in the layout and as references for AchievmentPanel.
        var (goals, none) = (new Column(14), new Text("Nothing to achieve here. Enjoy it.", ink: Palette.AsphaltLight));
        Add(new Drawer(Direction.Right, Sheet)
        {
            new Row(14) { new Text("Achievements", TextStyle.Title), new Space(), new Icon("trophy", 38, Palette.Ochre), reached },
            new Space(30),
            none,
            new ScrollView(goals) { Bleed = 16 }.Growing(),
            new AchievmentPanel
            {
                m_IconGem = "gem", m_IconMoney = "money", m_ColorGem = Palette.Rose, m_ColorMoney = Palette.Ochre, m_ColorReward = Palette.Black,
                m_ColorViewLock = Palette.Sky, m_ColorViewUnlock = Palette.Amber,
                m_NoDataMessage = none, m_ContentHolder = goals, m_AchievementViewObject = goal,
            },
        }.Padded(64, 48));
        Add(back);
    }

    protected override void Enabled()
    {
        // GetCount is taken as what is still to be done, hence the subtraction: with 20 in all and
        // 15 left it reads 5/20.
        int all = GameEventManager.Instance.allAchievements.Count;
        reached.Value = $"{all - AchievmentCount.GetCount()}/{all}";
    }
}
