using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which screen of the city leads where. The game stands still behind them, and each leads back to where it was opened.</summary>
sealed class ScreenWays(MenuPanelManager panels, UIGame game)
{
    /// <summary>What one sees while one plays, and the sheet over it from which the others are chosen.</summary>
    public Element Display = null!, Sheet = null!;

    Action? back;

    public void Open(Element screen) => panels.OpenPanel(screen.Object.Get<PanelAnimator>());

    public void Resume()
    {
        game.Resume();
        Open(Display);
    }

    public void Back() => (back ?? Resume)();

    public void FromGame(Element screen)
    {
        back = Resume;
        game.Pause();
        Open(screen);
    }

    public void FromSheet(Element screen)
    {
        back = () => Open(Sheet);
        Open(screen);
    }
}
