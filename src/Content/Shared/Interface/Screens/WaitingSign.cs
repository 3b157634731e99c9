using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A small word at the top while the picture is being set anew.</summary>
public sealed class WaitingSign : Row
{
    public WaitingSign() : base(14)
    {
        Add(new Icon("graphics", 28), new Text("Setting the picture", TextStyle.Strong));
        this.On(Skin.Glass).In(Palette.Pure).Padded(28, 0).High(60).Top(150).Hidden();
        IsTouchable = false;
        Controller = new() { PanelWaiting = this };
    }

    public WaitingPanelController Controller { get; }

    /// <summary>Never over the title of a sheet.</summary>
    protected override void Frame() => CrossAlpha = Screen.HasPanel ? 0 : 1;

    protected override void Enabled() => this.Play(Motion.Alpha, 0, 1, 0.28f);
}
