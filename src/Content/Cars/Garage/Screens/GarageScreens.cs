/*
 * Puts together the object tree of the garage's user interface: first the helpers that several
 * screens share, then the object "UI" with those helpers and a canvas of screens. The screens get
 * the garage manager or one of its parts, and many write their elements into its fields while they
 * are being constructed. Panels, scene loading and the levels screen are tied together here by
 * references and callbacks.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All screens of the garage, below the object "UI". They fill in the places of the manager that shows and hides them.</summary>
static class GarageScreens
{
    /// <summary>
    /// The manager's fields are filled as a side effect, screen by screen, so they are complete
    /// only once this has returned.
    /// </summary>
    public static SceneObject Build(MainGarageManager garage)
    {
        var loading = new LoadingScreen();
        var panels = new MenuPanelManager();
        // Made before the menu, which takes it, and with the loader of the one loading screen that
        // is also put on the canvas below.
        var toCity = new LoadSceneController { SceneToLoad = Constants.Scenes.Game, Loader = loading.Loader };
        var menu = new UIMenu { PanelManager = panels, SceneController = toCity, LoadingPanel = loading.Object.Get<PanelAnimator>() };
        var privacy = new PrivacyViewController { m_Link = Addresses.Privacy, m_AcceptSound = SoundKit.Any("ui_equip") };
        var rating = new RateGamePanel { StorePage = Addresses.Store };
        var question = new Question();
        var permission = new PermissionPanel(garage);
        // The first callback opens no panel, the second starts the drive to "Game" as a routine of
        // the garage.
        var levels = new LevelsScreen(() => panels.OpenPanel(null), () => garage.StartRoutine(garage.gate.DriveCo("Game")));
        // Created switched off; the gate keeps the reference, and the same object must also go
        // into the tree below.
        garage.gate.firstTrip = new("First trip", isOn: false)
        {
            new PerformanceDetectingManager { MenuPanelManager = panels },
            new LoadSceneController { SceneToLoad = Constants.Scenes.PerformanceDetecting },
        };
        return new SceneObject("UI")
        {
            garage.gate.firstTrip,
            panels, new MenuPreSetter { MenuPanelManager = panels, LevelsPanel = levels.Object.Get<PanelAnimator>() }, toCity, menu,
            new RegularVisits(garage.prompts), loading.Loader, question.Asks, permission.Check,
            new SceneObject("Privacy") { privacy },
            new SceneObject("Rating") { rating },
            new Canvas
            {
                new GarageScreen(garage, runs: () => panels.OpenPanel(levels.Object.Get<PanelAnimator>())),
                levels,
                new GarageSettings(garage, menu.StartNewGame),
                new BuyQuestion(garage), new BoughtCar(garage), new BoughtMap(garage.maps), new NotEnough(garage), new LeaveQuestion(garage.messages),
                new GarageMessage(garage.messages), new GarageWarning(garage.messages), new Welcome(garage.messages),
                new RewardThanks(garage.rewards),
                new EnjoymentPrompt(garage), new FollowPrompt(garage),
                permission, new PromoStrip(new()), new RateQuestion(rating), new Consent(privacy), loading, question,
                new Fades(garage),
            },
        };
    }
}
