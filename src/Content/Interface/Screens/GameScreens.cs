using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// All that lies over the open world, below the object "UI". One panel of its canvas is shown at a time: "Game" holds the display
/// and, in "Controls", the touch panels.
/// </summary>
public static class GameScreens
{
    public static SceneObject Build()
    {
        var display = new GameDisplay();
        var pause = new PauseScreen();
        var question = new Question();
        var death = new DeathPanel();
        var panels = new MenuPanelManager { FirstOpen = display.Object.Get<PanelAnimator>() };
        return new SceneObject("UI")
        {
            panels,
            new UIGame { PanelManager = panels, PausePanel = pause.Object.Get<PanelAnimator>() },
            question.Asks,
            new Canvas { display, pause, question, death },
            HeroPlaces.Build(new() { MenuManager = panels, DeadPanel = death.Object.Get<PanelAnimator>(), BlackScreen = death.BlackScreen, DeadMessageText = death.Message }),
        };
    }
}
