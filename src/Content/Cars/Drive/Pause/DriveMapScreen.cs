/*
 * Shows the large map with its legend, its hints and three info boxes, for events, shops and
 * roads. Opening it enlarges the shared MiniMap and tells the signs' handlers which box and texts
 * are theirs; closing it hides the boxes and shrinks the map again. In between, each frame looks
 * for the sign under the mouse or the keys' cross and calls that sign's own Clicked, so pointing
 * and tapping take the same path.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All events, and where one is. The game stands still meanwhile.</summary>
sealed class DriveMapScreen : Panel
{
    readonly Text name = new("", TextStyle.Strong), wins = new("", TextStyle.Strong);
    readonly Text road = new("", TextStyle.Strong), state = new("", TextStyle.Small);
    readonly MapInfoBox ofEvent, ofShop, ofRoad;
    readonly TouchPadForUserMark pad = new();
    readonly MapKeys keys;
    /// <summary>
    /// The sign that Frame clicked last, so that resting on it doesn't click it again in each
    /// frame; null while none is pointed at.
    /// </summary>
    MapSprite? told;

    public DriveMapScreen(Action close) : base("Map")
    {
        ofEvent = new("Event", name, new Price(wins));
        ofShop = new("Shop", new Text("Redline Garage", TextStyle.Strong), new Text("Cars and better parts. Drive in.", TextStyle.Small));
        ofRoad = new("Road", road, state);
        this.On(new Skin(0, Palette.Sky)).Hidden();
        Add(new FreeCursor());
        Add(new MapView(signs: 0.53f, size: 46) { pad, new ZoomPinch() }.Fill(), keys = new MapKeys(pad));
        Add(ofEvent, ofShop, ofRoad);
        // The second element has no size and is there for its key: M closes the map just as the
        // round button does.
        Add(Button.Round("back", close).With().TopLeft(48, 48), new Element("Close") { new BackButton() }.Sized(0).Clickable(close, Key.M));
        Add(Legend().BottomLeft(48, 44));
        var mark = new MarkHint(pad, keys);
        Add(mark);
        Add(new Hints { { Key.MouseLeft, Key.Space, mark.Words }, MapKeys.Words, { Key.M, "Back" } }.On(Skin.Floating).Padded(28, 18).Bottom(44));
        Add(new ZoomButtons().BottomRight(48, 44));
    }

    static Column Legend()
    {
        var lines = new Column(12);
        foreach (var (icon, words, colour) in CourseEvents.Kinds.Select(static kind => (kind.MapIcon, kind.Legend, kind.Colour))
            .Append(("wrench", "Workshop and cars", Palette.Teal)).Append((ClosedRoads.Icon, "Road to another place", ClosedRoads.Mark)).Append(("check", "All won: pays less now", DriveMarks.Won)).Append((OldMap.Sign, "Cross on an old map", OldMap.Ink)))
            lines.Add(new Row(14)
            {
                new Element("Sign") { new Icon(icon, 22, Palette.Pure).Centre() }.On(new Skin(99, colour)).Sized(36),
                new Text(words, TextStyle.Small),
            }.Aligned(0, 0.5f));
        lines.Add(new FadesUnderPointer());
        return lines.On(Skin.Floating).Padded(24, 22);
    }

    protected override void Enabled()
    {
        MiniMap.Instance?.ChangeMapSize(fullScreen: true);
        (TheManager.mapChallengeInfoParent, TheManager.mapChallengeNameLabel, TheManager.mapChallengeBetLabel) = (ofEvent, name, wins);
        // A door with a RoadInfo leads to another place and gets the road box, with the two texts
        // to fill; one without gets the garage's. Searched at each opening, so doors that have
        // come since are wired, too.
        foreach (var door in World.FindAll<ShopMapInfoButton>())
        {
            var leadsOn = door.Object.Find<RoadInfo>();
            door.infoParent = leadsOn == null ? ofShop : ofRoad;
            if (leadsOn != null) (leadsOn.Place, leadsOn.State) = (road, state);
        }
    }

    /// <summary>What lies under the mouse, or under the cross of the keys, says by itself what it would say to a tap.</summary>
    protected override void Frame()
    {
        base.Frame();
        if (MiniMap.Instance is not { } map) return;
        var mouse = Screen.Pointer(Pointer.Mouse);
        // The keys count only once they have moved the map, and the mouse only right over the pad,
        // not over a button that lies on it.
        bool points = keys.IsInUse ? keys.HasMoved : mouse.Over == pad.Object.Get<Element>();
        // The keys' cross stands at the middle, hence zero. Only signs with a Clicked pass the
        // filter, which is why the call below needs no check for null.
        var sign = points ? map.SignAt(keys.IsInUse ? Vector3.Zero : pad.PositionAddiction(mouse), static sign => sign.Clicked != null) : null;
        // Leaving the pad with a sign told hides the boxes once and clears told; from then on null
        // equals null and nothing is pointed at, so a box that a tap opens stays.
        if (sign == told && (sign != null || !points)) return;          // a tap opens one, too, and whoever points elsewhere has read it
        told = sign;
        if (sign != null) sign.Clicked!();
        else ofEvent.IsShown = ofShop.IsShown = ofRoad.IsShown = false;
    }

    protected override void Disabled()
    {
        // Forgotten, so that the same sign opens its box again when the map is next shown.
        told = null;
        ofEvent.IsShown = ofShop.IsShown = ofRoad.IsShown = false;
        MiniMap.Instance?.ChangeMapSize(fullScreen: false);
    }
}
