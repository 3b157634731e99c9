/*
 * Stacks touch controls, the hero's display and a pause button on one panel that starts hidden.
 * GameScreens makes it the first panel to open.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one sees over the game while one plays.</summary>
public sealed class GameDisplay : Element
{
    public GameDisplay() : base("Game")
    {
        this.Fill().In(Palette.Pure).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new TouchControls());
        Add(new HeroDisplay());
        Add(new Element("Status")
        {
            new Element("Pause") { new Icon("pause", 30), new BackButton() }.On(Skin.Glass).Sized(68).TopRight(0, -5).Clickable(Pause),
        }.InReach());
    }

    /// <summary>
    /// PauseScreen.Resume takes back both steps: it resumes, then opens the first panel again.
    /// </summary>
    static void Pause()
    {
        UIGame.Instance.Pause();
        UIGame.Instance.PanelManager.OpenPanel(UIGame.Instance.PausePanel);
    }
}
