using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The sheet that slides beside the city while the game stands still.</summary>
public sealed class PauseScreen : Panel
{
    /// <summary>Shown while a quest sends the player to the shop.</summary>
    internal readonly Element Pointer = new Row { new Icon("left", 34, Palette.Red) }.Named("Pointer").Hidden();

    const string Shop = "Shop", GiveUp = "Leave the fight", BeHimself = "Be yourself again", Goals = "Achievements";

    readonly Menu menu;

    public PauseScreen(Action resume, Action map, Action quests, Action shop,
        Action skills, Action goals, Action settings, Action giveUp, Action leave) : base("Pause")
    {
        menu = new()
        {
            { "Resume", resume }, { "Map", map }, { "Quests", quests, new CountBadge(new QuestCount()) }, { Shop, shop, Pointer },
            { "Skills", skills, new CountBadge(new UpgradeCount()) },
            { Goals, goals },
            { "Settings", settings }, { GiveUp, giveUp }, { BeHimself, () => { SomebodyElse?.Deactivate(); resume(); } }, { "To the garage", leave },
        };
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        Add(new Element("Resume") { new BackButton() }.Sized(0).Clickable(resume));
        Add(new RunningPowerUps().TopRight(56, 56));
        Add(new MenuSheet(
            menu,
            new Hints { { Key.Escape, "Resume" }, { Key.Enter, "Choose" } }));
    }

    /// <summary>Whoever has become a robot by chance may miss the roofs.</summary>
    static GameItemPlayerChanger? SomebodyElse => StuffManager.ActivePowerUps.OfType<GameItemPlayerChanger>().FirstOrDefault();

    /// <summary>No shop sends a boy into an arena. Whoever is told to open it finds it chosen.</summary>
    protected override void Enabled()
    {
        menu.Object.Child(GiveUp)!.IsOn = MissionServices.Manager.CanGiveUp;
        // One more would stand on the keys below.
        menu.Object.Child(Goals)!.IsOn = !(menu.Object.Child(BeHimself)!.IsOn = SomebodyElse != null);
        var shop = menu.Object.Child(Shop)!;
        shop.IsOn = MissionServices.Manager.MissionInactive();
        StartsAt = Pointer.IsShown && shop.IsOn ? shop.Get<Element>() : null;
    }
}
