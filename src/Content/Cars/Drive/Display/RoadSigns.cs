using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What doors and closed gates say while the car stands before them.</summary>
static class RoadSigns
{
    const float WidestText = 620;

    public static Element LockedMap(MenuController menu)
    {
        menu.lockedMapTitle = new Text("", TextStyle.Strong);
        menu.lockedMapInfo = new Text("", TextStyle.Small) { IsParagraph = true };
        return menu.lockedMapParent = Notice.Sign("lock", Palette.Plum, Words(menu.lockedMapTitle, menu.lockedMapInfo)).Named("Closed");
    }

    /// <summary>A door. One key drives in.</summary>
    public static Element Shop(MenuController menu)
    {
        menu.shopEnterTitle = new Text("", TextStyle.Strong);
        menu.shopEnterDescriptionLabel = new Text("", TextStyle.Small);
        var sign = Notice.Sign("wrench", Palette.Teal, Words(menu.shopEnterTitle, menu.shopEnterDescriptionLabel), new KeyCap(Key.Enter));
        sign.Add(menu.shopEnterButtonOpener = new SceneOpenerButton());
        return menu.shopEnterParent = menu.shopEnterPivot = sign.Clickable(MenuController.EnterShop, Key.Enter).Named("Shop");
    }

    static Column Words(params ReadOnlySpan<Element> lines)
    {
        var words = new Column().Aligned(0, 0);
        words.Add(lines);
        words.MostWide = WidestText;
        return words;
    }
}
