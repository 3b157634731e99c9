/*
 * Shows the places as a scrolling row of cards with one button below it, to drive to the current
 * place or to buy it. The constructor gives the scroller, the card template and the arrows to the
 * maps object, which handles the clicks. Frame then reads the current place back and fits button,
 * price and focus to it, so no event is needed when the choice changes.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Where to? All places side by side; the largest card is meant.</summary>
public sealed class MapsPage : Element
{
    readonly GarageMaps maps;
    readonly Button go, buy;
    readonly Text price = new("", TextStyle.Button);

    public MapsPage(MainGarageManager garage) : base("Maps")
    {
        maps = garage.maps;
        this.On(new Skin(0, Palette.White)).In(Palette.Black).Fill().Hidden();
        maps.mapsMenuParent = this;
        maps.mapMenuObject = PlaceCard.Template;
        maps.mapScroll = new MapScroll { new MapParentSizeSetter { mgm = garage } }.High(720).Top(150).FullWidth();
        maps.leftMapArrow = Arrow("left", maps.ClickedMapArrowLeft, Key.Left, -52);
        maps.rightMapArrow = Arrow("right", maps.ClickedMapArrowRight, Key.Right, 52);
        maps.nextMapButton = go = new Button("Drive here", maps.SelectMap) { Look = Button.Act }.With(new KeyCap(Key.Enter));
        buy = new Button("Open it", maps.UnlockMap) { Look = Button.Act }.With(new Icon("money", 26), price, new KeyCap(Key.Enter));
        Add(maps.mapScroll, maps.leftMapArrow, maps.rightMapArrow);
        Add(new Row { go, buy }.BottomRight(56, 56), new Hints { { Key.Left, Key.Right, "Choose" }, { Key.Escape, "Back" } }.BottomLeft(56, 48));
    }

    static Button Arrow(string side, Action clicked, Key key, float across)
    {
        // Arrows answer to their key or a click but take no focus, so it can stay on the button
        // that drives or buys.
        var arrow = Button.Round(side, clicked).Pin(0.5f, 1, across, -936);
        (arrow.Key, arrow.IsFocusable) = (key, false);
        return arrow;
    }

    protected override void Frame()
    {
        // Without places there is no current one to ask for.
        if (maps.mapKeepers.Length == 0) return;
        var (map, focus) = (maps.CurrentMap, maps.CurrentMap.unlocked ? go : buy);
        (go.IsShown, buy.IsShown) = (map.unlocked, !map.unlocked);
        price.Write($"{map.mapPrice:N0}");
        // Focus moves only when nothing active holds it; otherwise it is left where the player put
        // it.
        if (Screen.Focused is not { IsActive: true }) Screen.FocusOn(focus);
    }
}
