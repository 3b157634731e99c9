using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where to? Cards side by side; the one in the middle is meant.</summary>
public sealed class MapsPage : Element
{
    readonly GarageMaps maps;
    readonly Element dots = new Element("Dots").Sized(360, 10).Top(872);
    readonly Button go, buy;
    readonly Text price = new("", TextStyle.Button);
    Dots? shown;

    public MapsPage(MainGarageManager garage) : base("Maps")
    {
        maps = garage.maps;
        this.On(new Skin(0, Palette.White)).In(Palette.Black).Fill().Hidden();
        maps.mapsMenuParent = this;
        maps.mapMenuObject = PlaceCard.Template;
        maps.mapScroll = new MapScroll { new MapParentSizeSetter { mgm = garage } }.High(660).Top(190).FullWidth();
        maps.leftMapArrow = Arrow("left", maps.ClickedMapArrowLeft, Key.Left, -510);
        maps.rightMapArrow = Arrow("right", maps.ClickedMapArrowRight, Key.Right, 510);
        maps.nextMapButton = go = new Button("Drive here", maps.SelectMap) { Look = Button.Act }.With(new KeyCap(Key.Enter));
        buy = new Button("Open it", maps.UnlockMap) { Look = Button.Act }.With(new Icon("money", 26), price, new KeyCap(Key.Enter));
        Add(maps.mapScroll, maps.leftMapArrow, maps.rightMapArrow, dots);
        Add(new Row { go, buy }.BottomRight(56, 56), new Hints { { Key.Left, Key.Right, "Choose" }, { Key.Escape, "Back" } }.BottomLeft(56, 48));
    }

    static Button Arrow(string side, Action clicked, Key key, float across)
    {
        var arrow = Button.Round(side, clicked).Pin(0.5f, 1, across, -488);
        (arrow.Key, arrow.IsFocusable) = (key, false);
        return arrow;
    }

    protected override void Frame()
    {
        if (maps.mapKeepers.Length == 0) return;
        if (shown == null) dots.Add(shown = new Dots(maps.mapKeepers.Length) { Ink = Palette.Steel }.Centre());
        shown.Show(maps.currentMapArrayNo);
        var (map, focus) = (maps.CurrentMap, maps.CurrentMap.unlocked ? go : buy);
        (go.IsShown, buy.IsShown) = (map.unlocked, !map.unlocked);
        price.Write($"{map.mapPrice:N0}");
        if (Screen.Focused is not { IsActive: true }) Screen.FocusOn(focus);
    }
}
