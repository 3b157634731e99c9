using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What doors and closed gates say while the car stands before them.</summary>
static class RoadSigns
{
    const float WidestText = 620;

    public static Element LockedMap(MenuController menu)
    {
        menu.Signposts.lockedMapTitle = new Text("", TextStyle.Strong);
        menu.Signposts.lockedMapInfo = new Text("", TextStyle.Small) { IsParagraph = true };
        return menu.Signposts.lockedMapParent = Notice.Sign("lock", Palette.Plum, Words(menu.Signposts.lockedMapTitle, menu.Signposts.lockedMapInfo)).Named("Closed");
    }

    /// <summary>A door. One key drives in.</summary>
    public static Element Shop(MenuController menu)
    {
        menu.Signposts.shopEnterTitle = new Text("", TextStyle.Strong);
        menu.Signposts.shopEnterDescriptionLabel = new Text("", TextStyle.Small);
        var sign = Notice.Sign("wrench", Palette.Teal, Words(menu.Signposts.shopEnterTitle, menu.Signposts.shopEnterDescriptionLabel), new KeyCap(Key.Enter));
        sign.Add(menu.Signposts.shopEnterButtonOpener = new SceneOpenerButton());
        return menu.Signposts.shopEnterParent = menu.Signposts.shopEnterPivot = sign.Clickable(Signposts.EnterShop, Key.Enter).Named("Shop");
    }

    static Column Words(params ReadOnlySpan<Element> lines)
    {
        var words = new Column().Aligned(0, 0);
        words.Add(lines);
        words.MostWide = WidestText;
        return words;
    }
}
