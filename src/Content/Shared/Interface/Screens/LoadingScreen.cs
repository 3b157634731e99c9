using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The red line runs over the roofs of the logo while a scene is on its way.</summary>
public sealed class LoadingScreen : Panel
{
    readonly RoofLine progress = new();

    public LoadingScreen() : base("Loading")
    {
        this.On(new Skin(0, Palette.White)).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new Column(56) { progress.OnLogo(656), new Text("Marisol Bay", TextStyle.Heading, Palette.AsphaltLight) { Side = 0.5f } }.Centre());
    }

    /// <summary>Hangs above the screen, which is off until somebody loads.</summary>
    public AsyncSceneLoader Loader => field ??= new() { m_Slider = progress, m_Panel = Object };
}
