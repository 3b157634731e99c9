/*
 * Builds two roadside signs that start hidden and puts their text elements and the finished signs
 * into the given Signposts, through which the words are filled in later and the sign is shown.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What doors and closed gates say while the car stands before them.</summary>
static class RoadSigns
{
    const float WidestText = 620;

    public static Element LockedMap(Signposts signs)
    {
        signs.lockedMapTitle = new Text("", TextStyle.Strong);
        signs.lockedMapInfo = new Text("", TextStyle.Small) { IsParagraph = true };
        return signs.lockedMapParent = Notice.Sign("lock", Palette.Plum, Words(signs.lockedMapTitle, signs.lockedMapInfo)).Named("Closed");
    }

    /// <summary>A door. One key drives in.</summary>
    public static Element Shop(Signposts signs)
    {
        signs.shopEnterTitle = new Text("", TextStyle.Strong);
        signs.shopEnterDescriptionLabel = new Text("", TextStyle.Small);
        var sign = Notice.Sign("steering", Palette.Teal, Words(signs.shopEnterTitle, signs.shopEnterDescriptionLabel), new KeyCap(Key.Enter));
        sign.Add(signs.shopEnterButtonOpener = new SceneOpenerButton());
        // Parent and pivot are one element, so whatever is done to either moves or hides the whole
        // sign.
        return signs.shopEnterParent = signs.shopEnterPivot = sign.Clickable(Signposts.EnterShop, Key.Enter).Named("Shop");
    }

    static Column Words(params ReadOnlySpan<Element> lines)
    {
        var words = new Column().Aligned(0, 0);
        words.Add(lines);
        // The texts are still empty here, so the limit of 620 has to hold for whatever is written
        // later.
        words.MostWide = WidestText;
        return words;
    }
}
