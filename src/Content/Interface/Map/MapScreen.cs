/*
 * Lays a full map with touch marking and zoom over the game, and switches the shared MiniMap to
 * full size for as long as the panel is enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The whole city. The game stands still meanwhile.</summary>
public sealed class MapScreen : Panel
{
    public MapScreen(Action close) : base("Map")
    {
        this.On(new Skin(0, Palette.Sky)).Hidden();
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new FreeCursor());
        Add(new MapView(signs: 0.53f) { new TouchPadForUserMark(), new ZoomPinch() }.Fill());
        var back = Button.Round("back", close).TopLeft(48, 48);
        back.Add(new BackButton());
        // Has no size, so it can't be seen: it is there to let M close the map too.
        Add(back, new Element("Close").Sized(0).Clickable(close, Key.M));
        Add(new Hints { { Key.MouseLeft, "Set your mark" }, { Key.M, "Back" } }.On(Skin.Floating).Padded(28, 18).Bottom(44));
    }

    /// <summary>
    /// Without a minimap nothing is resized.
    /// </summary>
    protected override void Enabled() => MiniMap.Instance?.ChangeMapSize(fullScreen: true);
    protected override void Disabled() => MiniMap.Instance?.ChangeMapSize(fullScreen: false);
}
