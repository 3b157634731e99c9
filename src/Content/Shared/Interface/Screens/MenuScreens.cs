/*
 * Builds the controllers and screens of the menu and wires them to each other before handing them
 * over as one object. The order follows who needs whom: the loading screen gives its loader to the
 * controller that leads to the city, the menu needs both, and the front screen needs the menu and
 * the settings. Privacy and rating controllers are made here and passed to the posters that ask
 * their questions.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All screens of the hero menu, below the object "UI".</summary>
static class MenuScreens
{
    public static SceneObject Build()
    {
        var loading = new LoadingScreen();
        var toCity = new LoadSceneController { SceneToLoad = Constants.Scenes.Game, Loader = loading.Loader };
        var panels = new MenuPanelManager { AdvertsKey = Addresses.AdvertsKey };
        var menu = new UIMenu { PanelManager = panels, SceneController = toCity, LoadingPanel = loading.Object.Get<PanelAnimator>() };
        var pack = new RatePack { StorePage = Addresses.Store };
        // Settings and front lead to each other. FirstOpen is read only when one goes back, so it
        // may still be unset here, but it must be set before that.
        var settings = new SettingsScreen(isInGame: false, () => panels.OpenPanel(panels.FirstOpen), menu.StartNewGame);
        var front = new FrontScreen(toCity.Load, () => panels.OpenPanel(settings.Object.Get<PanelAnimator>()), menu, pack);
        panels.FirstOpen = front.Object.Get<PanelAnimator>();

        var privacy = new PrivacyViewController { m_Link = Addresses.Privacy, m_AcceptSound = SoundKit.All("ui_equip")[0] };
        var rating = new RateGamePanel { StorePage = Addresses.Store };
        var question = new Question();
        return new SceneObject("UI")
        {
            panels, new MenuPreSetter { MenuPanelManager = panels }, toCity, menu, pack, loading.Loader, question.Asks,
            new SceneObject("First run")
            {
                new PerformanceDetectingManager { MenuPanelManager = panels },
                new LoadSceneController { SceneToLoad = Constants.Scenes.PerformanceDetecting },
            },
            new SceneObject("Privacy") { privacy },
            new SceneObject("Rating") { rating },
            new Canvas { front, settings, new PromoStrip(new()), new RateQuestion(rating), new Consent(privacy), loading, question },
        };
    }
}
