/*
 * Builds a hidden sign with logo and station name and hands all its pieces to a RadioManager,
 * which others reach through Radio to add it to the scene.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the radio plays, while it is on.</summary>
public sealed class RadioSign : Row
{
    public RadioSign() : base(14)
    {
        var (logo, name) = (new Icon("radio", 30), new Text("", TextStyle.Strong));
        Add(logo, new Text("Radio", TextStyle.Strong, Palette.White.Fade(0.7f)), name);
        this.On(Skin.Glass).Padded(24, 0).High(56).Hidden();
        Radio = new() { RadioPanel = this, RadioLogoImage = logo, RadioNameText = name, m_Stations = Stations.List };
    }

    public RadioManager Radio { get; }
}
