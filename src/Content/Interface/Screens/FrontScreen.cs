using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The first thing one sees: the name of the game, and what one can do.</summary>
public sealed class FrontScreen : Panel
{
    public FrontScreen() : base("Front")
    {
        this.Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new Drawer(Direction.Left, 640)
        {
            new Picture("logo_ink") { Ratio = 179f / 98 }.Wide(330).Nudged(-12, 0),
            new Space(84),
            new Menu
            {
                { "Play", () => World.Scenes.Load(nameof(Constants.Scenes.Game)) },
                { "Quit", () => World.Quit() },
            },
            new Space(),
            new Hints { { Key.Enter, "Choose" } },
        }.Padded(new Sides(80, 72, 80, 64)));
    }
}
