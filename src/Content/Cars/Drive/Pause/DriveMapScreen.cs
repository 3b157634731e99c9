using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All events, and where one is. The game stands still meanwhile.</summary>
sealed class DriveMapScreen : Panel
{
    readonly Text name = new("", TextStyle.Strong), wins = new("", TextStyle.Strong);
    readonly MapInfoBox ofEvent, ofShop;

    public DriveMapScreen(Action close) : base("Map")
    {
        ofEvent = new("Event", name, new Price(wins));
        ofShop = new("Shop", new Text("Redline Garage", TextStyle.Strong), new Text("Cars and better parts. Drive in.", TextStyle.Small));
        this.On(new Skin(0, Palette.Sky)).Hidden();
        Add(new FreeCursor());
        var pad = new TouchPadForUserMark();
        Add(new MapView(signs: 0.53f, size: 46) { pad, new ZoomPinch() }.Fill(), new MapKeys(pad));
        Add(ofEvent, ofShop);
        Add(Button.Round("back", close).With().TopLeft(48, 48), new Element("Close") { new BackButton() }.Sized(0).Clickable(close, Key.M));
        Add(Legend().BottomLeft(48, 44));
        Add(new Hints { { Key.MouseLeft, Key.Space, "Set your mark" }, MapKeys.Words, { Key.M, "Back" } }.On(Skin.Floating).Padded(28, 18).Bottom(44));
        Add(new ZoomButtons().BottomRight(48, 44));
    }

    static Column Legend()
    {
        var lines = new Column(12);
        foreach (var (icon, words, colour) in CourseEvents.Kinds.Select(static kind => (kind.MapIcon, kind.Legend, kind.Colour))
            .Append(("wrench", "Workshop and cars", Palette.Teal)))
            lines.Add(new Row(14)
            {
                new Element("Sign") { new Icon(icon, 22, Palette.Pure).Centre() }.On(new Skin(99, colour)).Sized(36),
                new Text(words, TextStyle.Small),
            }.Aligned(0, 0.5f));
        return lines.On(Skin.Floating).Padded(24, 22);
    }

    protected override void Enabled()
    {
        MiniMap.Instance?.ChangeMapSize(fullScreen: true);
        (TheManager.mapChallengeInfoParent, TheManager.mapChallengeNameLabel, TheManager.mapChallengeBetLabel) = (ofEvent, name, wins);
        foreach (var shop in World.FindAll<ShopMapInfoButton>()) shop.infoParent = ofShop;
    }

    protected override void Disabled()
    {
        ofEvent.IsShown = ofShop.IsShown = false;
        MiniMap.Instance?.ChangeMapSize(fullScreen: false);
    }
}
