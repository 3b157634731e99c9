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
        void Open(Element panel) => panels.OpenPanel(panel.Object.Get<PanelAnimator>());

        GameDisplay display = null!;
        PauseScreen pause = null!;
        MapScreen map = null!;
        SettingsScreen settings = null!;
        SkillsScreen skills = null!;
        LevelCard level = null!;
        ShopScreen shop = null!;
        QuestLogScreen quests = null!;
        GoalsScreen goals = null!;
        var weapons = new WeaponPanel();

        void Pause(Element panel)
        {
            game.Pause();
            Open(panel);
        }

        void Resume()
        {
            game.Resume();
            Open(display);
        }

        // Map and quests lead back to where they were opened.
        Action back = Resume;
        Action FromGame(Func<Element> panel) => () =>
        {
            back = Resume;
            Pause(panel());
        };
        Action FromPause(Func<Element> panel) => () =>
        {
            back = () => Open(pause);
            Open(panel());
        };
        Action leaveShop = Resume;
        void Shop()
        {
            leaveShop = () => Open(pause);
            shop.Unasked = 0;
            Open(shop);
        }

        void GiveUp()
        {
            Resume();
            MissionServices.Manager.GiveUp();
        }

        void Vehicles()
        {
            leaveShop = Resume;
            shop.Unasked = ShopScreen.SecondPress;
            Pause(shop);
            ShopManager.Instance!.OpenShelf(ItemsTypes.Vehicle);
        }

        var (offer, daily) = (new QuestOffer(), new DailyBonusScreen());
        display = new(() => Pause(pause), weapons.Open, FromGame(() => map), FromGame(() => quests), FromGame(() => level), Vehicles, offer.Calls, daily.Manager);
        pause = new(Resume, FromPause(() => map), FromPause(() => quests), Shop, FromPause(() => skills), () => Open(goals),
            () => Open(settings), GiveUp, game.ExitInMenu);
        map = new(() => back());
        quests = new(() => back(), daily.Manager, seeGift: () =>
        {
            Resume();
            daily.Manager.ShowBonusesPanel();
        });
        skills = new(() => back());
        level = new(usePoint: () => Open(skills), later: Resume);
        goals = new(() => Open(pause));
        shop = new(() => leaveShop());
        settings = new(() => Open(pause), display.Hero.Targets);
        RunOver won = new RunWon(Resume), lost = new RunLost(Resume);
        (panels.FirstOpen, game.PausePanel) = (display.Object.Get<PanelAnimator>(), pause.Object.Get<PanelAnimator>());
        (game.WinPanel, game.LoosePanel) = (won.Object.Get<PanelAnimator>(), lost.Object.Get<PanelAnimator>());
        (game.Timer, game.Score, game.ProgeressBar) = (display.Run.Time, display.Run.Stars, display.Run.Way);

        var (question, waiting, death, achieved) = (new Question(), new WaitingSign(), new DeathPanel(), new AchievedCard());
        var home = new HomeCard(leave: Resume);
        var (journey, way) = (new Text("", TextStyle.Heading) { Side = 0.5f }, new JourneyMap());
        var cover = new Element("Cover") { new Column(40) { way.On(Skin.Glass).High(500).Hidden(), journey }.Wide(1100).Centre() }.On(new Skin(0, new(0, 0, 0))).In(Palette.Pure).Fill().Hidden();
        var (dialog, cutscene, reward) = (new DialogScreen(panels),
            new CutsceneScreen(panels, display.Object.Get<PanelAnimator>()), new QuestReward());
        var metro = new MetroScreen(panels);
        MetroServices.Manager.MetroPanel = metro.View;
        (game.achievmentUI, game.questCompleteUI) = (achieved.View, reward.View);
        var places = HeroPlaces.Build(new()
        {
            MenuManager = panels, DeadPanel = death.Object.Get<PanelAnimator>(), BlackScreen = death.BlackScreen, DeadMessageText = death.Message,
        }, city);
        var missions = new MissionScreens(display.Boss, places.Get<PlayerDieManager>(), display.Quest, display.Steps, display.Marks);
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
