using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A small word at the top for whoever has chosen other graphics and goes back to the game. When a game begins nobody has asked.</summary>
public sealed class WaitingSign : Row
{
    bool wasChosen;

    public WaitingSign() : base(14)
    {
        Add(new Icon("graphics", 28), new Text("Changing the graphics", TextStyle.Strong));
        this.On(Skin.Glass).In(Palette.Pure).Padded(28, 0).High(60).Top(150).Hidden();
        IsTouchable = false;
        Controller = new() { PanelWaiting = this };
    }

    public WaitingPanelController Controller { get; }

    /// <summary>Never over the title of a sheet.</summary>
    protected override void Frame() => CrossAlpha = Screen.HasPanel || !wasChosen ? 0 : 1;

    protected override void Enabled()
    {
        wasChosen = Screen.HasPanel;
        this.Play(Motion.Alpha, 0, 1, 0.28f);
    }
}
