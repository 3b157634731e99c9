/*
 * Lays a menu drawer over the paused game. GameDisplay opens it through the panel manager; the
 * menu's "Resume" and an unseen element with a back button both lead to the same Resume, while
 * "Main menu" leaves through UIGame.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The sheet that slides beside the city while the game stands still.</summary>
public sealed class PauseScreen : Panel
{
    public PauseScreen() : base("Pause")
    {
        this.On(new Skin(0, Palette.Navy.Fade(0.2f))).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        // Sized to nothing: it only carries the back button and its click.
        Add(new Element("Resume") { new BackButton() }.Sized(0).Clickable(Resume));
        Add(new Drawer(Direction.Left, 640)
        {
            new Picture("logo_ink") { Ratio = 179f / 98 }.Wide(330).Nudged(-12, 0),
            new Space(84),
            new Menu
            {
                { "Resume", Resume },
                { "Main menu", static () => UIGame.Instance.ExitInMenu() },
            },
            new Space(),
            new Hints { { Key.Escape, "Resume" }, { Key.Enter, "Choose" } },
        }.Padded(new Sides(80, 72, 80, 64)));
    }

    /// <summary>
    /// Both steps are needed: the first alone would leave this sheet open. GameScreens sets
    /// FirstOpen to the game display.
    /// </summary>
    static void Resume()
    {
        UIGame.Instance.Resume();
        var panels = UIGame.Instance.PanelManager;
        panels.OpenPanel(panels.FirstOpen);
    }
}
