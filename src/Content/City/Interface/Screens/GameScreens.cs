/*
 * Creates the screens over the open world, ties them together and returns them as one tree. The
 * screens don't look each other up: they are handed delegates, mostly to ScreenWays, which leads
 * from the game or the pause sheet to another screen and back. Managers are given the panels and
 * texts that they work on. The order of construction matters, because finished parts of one screen
 * are arguments for the next.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// All that lies over the open world, below the object "UI". One panel of its canvas is shown at a time: "Game" holds the display
/// and, in "Controls", the touch panels.
/// </summary>
static class GameScreens
{
    /// <param name="city">Places that it names.</param>
    public static SceneObject Build(Landmark[] city)
    {
        var panels = new MenuPanelManager { AdvertsKey = Addresses.AdvertsKey };
        var game = new UIGame { PanelManager = panels, HDScreenshots = true };
        var ways = new ScreenWays(panels, game);

        // The lambdas below capture these variables, not their values, so a screen can lead to one
        // that is built after it. That holds only as long as no such lambda runs before Build has
        // assigned its screen.
        GameDisplay display = null!;
        PauseScreen pause = null!;
        MapScreen map = null!;
        SettingsScreen settings = null!;
        SkillsScreen skills = null!;
        LevelCard level = null!;
        ShopScreen shop = null!;
        QuestLogScreen quests = null!;
        GoalsScreen goals = null!;
        // Built ahead of the display, since weapons.Open is bound to the object at once and not
        // looked up at the press, as a lambda would do.
        var weapons = new WeaponPanel();

        void Shop()
        {
            // Vehicles opens the same shop and leaves SecondPress in it, so the way from the pause
            // sheet has to set this back.
            shop.Unasked = 0;
            ways.FromSheet(shop);
        }

        void GiveUp()
        {
            ways.Resume();
            MissionServices.Manager.GiveUp();
        }

        void Vehicles()
        {
            shop.Unasked = ShopScreen.SecondPress;
            ways.FromGame(shop);
            ShopManager.Instance!.OpenShelf(ItemsTypes.Vehicle);
        }

        // These come before the display because offer.Calls and daily.Manager are read while its
        // arguments are put together.
        var (offer, daily) = (new QuestOffer(), new DailyBonusScreen());
        display = new(() => ways.FromGame(pause), weapons.Open, () => ways.FromGame(map), () => ways.FromGame(quests), () => ways.FromGame(level), Vehicles,
            offer.Calls, daily.Manager);
        pause = new(ways.Resume, () => ways.FromSheet(map), () => ways.FromSheet(quests), Shop, () => ways.FromSheet(skills), () => ways.FromSheet(goals),
            () => ways.FromSheet(settings), GiveUp, game.ExitInMenu);
        (ways.Display, ways.Sheet) = (display, pause);
        map = new(ways.Back);
        quests = new(ways.Back, daily.Manager, seeGift: () =>
        {
            // The log closes and the game goes on before the gifts are shown over it.
            ways.Resume();
            daily.Manager.ShowBonusesPanel();
        });
        skills = new(ways.Back);
        level = new(usePoint: () => ways.Open(skills), later: ways.Resume);
        goals = new(ways.Back);
        shop = new(ways.Back);
        // Reads the display's hero at once, so it can't move above the display.
        settings = new(ways.Back, display.Hero.Targets);
        RunOver won = new RunWon(ways.Resume), lost = new RunLost(ways.Resume);
        (panels.FirstOpen, game.PausePanel) = (display.Object.Get<PanelAnimator>(), pause.Object.Get<PanelAnimator>());
        (game.WinPanel, game.LoosePanel) = (won.Object.Get<PanelAnimator>(), lost.Object.Get<PanelAnimator>());
        (game.Timer, game.Score, game.ProgeressBar) = (display.Run.Time, display.Run.Stars, display.Run.Way);

        var (question, waiting, death, achieved) = (new Question(), new WaitingSign(), new DeathPanel(), new AchievedCard());
        var home = new HomeCard(leave: ways.Resume);
        var (journey, way) = (new Text("", TextStyle.Heading) { Side = 0.5f }, new JourneyMap());
        var cover = new Element("Cover") { new Column(40) { way.On(Skin.Glass).High(500).Hidden(), journey }.Wide(1100).Centre() }.On(new Skin(0, new(0, 0, 0))).In(Palette.Pure).Fill().Hidden();
        var (dialog, cutscene, reward) = (new DialogScreen(panels),
            new CutsceneScreen(panels, display.Object.Get<PanelAnimator>()), new QuestReward());
        var metro = new MetroScreen(panels);
        MetroServices.Manager.MetroPanel = metro.View;
        (game.achievmentUI, game.questCompleteUI) = (achieved.View, reward.View);
        // The order is fixed here: the places take the panel, black screen and message of the
        // death card, and the missions then fetch the PlayerDieManager out of the finished places.
        var places = HeroPlaces.Build(new()
        {
            MenuManager = panels, DeadPanel = death.Object.Get<PanelAnimator>(), BlackScreen = death.BlackScreen, DeadMessageText = death.Message,
        }, city);
        var missions = new MissionScreens(display.Boss, places.Get<PlayerDieManager>(), display.Quest, display.Steps, display.Marks);
        // Managers and controllers hang beside the canvas, the visible screens in it. The windows
        // of the missions are named by index, so there must be at least four.
        return new SceneObject("UI")
        {
            panels, game, question.Asks, achieved.View, daily.Manager, home.View,
            new BlackScreenShow { BlackScreen = cover, Words = journey, Departs = way.Show }, waiting.Controller, display.Messages.Log,
            dialog.Dialogs, cutscene.View, reward.View, offer.Calls, display.Quest.Timer, shop.Guide(pause.Pointer),
            display.Radio.Radio, display.Marks.Manager, display.Hero.Targets, display.Hero.HeldWeapon,
            new SceneObject("Combos") { display.Hero.Combo.Combos },
            new Canvas
            {
                display, missions.Dark, weapons, pause, map, quests, shop, skills, level, goals, settings, waiting, cutscene, dialog, reward, offer,
                metro, missions.Windows[0], missions.Windows[1], missions.Windows[2],
                missions.Windows[3], won, lost, home, cover, daily, question, death, achieved,
            },
            places, missions.Services,
        };
    }
}
