/*
 * Gives a panel two black bars that slide in from beyond the top and bottom edges whenever it is
 * enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Black above and below, as in a film: the player only watches.</summary>
abstract class Bars : Panel
{
    public const float Height = 130;

    readonly Element top = new Element("Top").On(new Skin(0, Palette.Black)).High(Height).Top(0).FullWidth(),
        bottom = new Element("Bottom").On(new Skin(0, Palette.Black)).High(Height).Bottom(0).FullWidth();

    protected Bars(string name) : base(name)
    {
        this.Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 1));
        Add(new FreeCursor());
        Add(top, bottom);
    }

    /// <summary>
    /// A subclass that overrides this must call it, or its bars don't slide: each starts 130 units
    /// outside its place.
    /// </summary>
    protected override void Enabled()
    {
        top.Play(Motion.Up, Height, 0, 0.3f, Ease.OutQuint);
        bottom.Play(Motion.Up, -Height, 0, 0.3f, Ease.OutQuint);
    }
}
