using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The sheet that slides beside the city while the game stands still.</summary>
public sealed class PauseScreen : Panel
{
    /// <summary>Shown while a quest sends the player to the shop.</summary>
    internal readonly Element Pointer = new Row { new Icon("left", 34, Palette.Red) }.Named("Pointer").Hidden();

    public PauseScreen(Action resume, Action map, Action quests, Action shop,
        Action skills, Action goals, Action settings, Action leave) : base("Pause")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        Add(new Element("Resume") { new BackButton() }.Sized(0).Clickable(resume));
        Add(new MenuSheet(
            new Menu
            {
                { "Resume", resume }, { "Map", map }, { "Quests", quests, new CountBadge(new QuestCount()) }, { "Shop", shop, Pointer },
                { "Skills", skills, new CountBadge(new UpgradeCount()) },
                { "Achievements", goals, new CountBadge(new AchievmentCount(), isQuiet: true) },
                { "Settings", settings }, { "Main menu", leave },
            },
            new Hints { { Key.Escape, "Resume" }, { Key.Enter, "Choose" } }));
    }
}
