using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Lies over a scene that plays by itself. Whoever has seen it holds a key for a moment.</summary>
sealed class CutsceneScreen : Bars
{
    const float Hold = 0.8f;                        // seconds

    readonly Bar held = new(Palette.Red, 0);
    readonly Element skip = new Element("Skip") { Key = Key.Space, Catches = true }.Sized(0);
    double since = double.PositiveInfinity;

    public CutsceneScreen(MenuPanelManager panels, PanelAnimator display) : base("Cutscene")
    {
        var image = new Picture { Tint = new(0, 0, 0, 0) }.Fill();
        image.IsTouchable = false;
        skip.Pressed = _ => since = Clock.RealTime;
        skip.Released = _ => since = double.PositiveInfinity;
        Add(skip, image);
        Add(new Column(8)
        {
            new Row(14) { new Text("Hold", TextStyle.Hint), new KeyCap(Key.Space), new Text("to skip", TextStyle.Hint) }, held.High(6),
        }.In(Palette.Pure).TopRight(48, 40));
        View = new() { CutsceneAnimator = Object.Get<PanelAnimator>(), mainAnimator = display, MenuManager = panels, Image = image };
    }

    /// <summary>Hangs above the screen, which is off while nothing plays.</summary>
    public CutscenePanel View { get; }

    protected override void Frame()
    {
        float share = (float)Math.Clamp((Clock.RealTime - since) / Hold, 0, 1);
        held.Share = share;
        if (share < 1) return;
        since = double.PositiveInfinity;
        View.Skip();
    }
}
