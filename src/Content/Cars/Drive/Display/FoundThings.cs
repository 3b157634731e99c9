/*
 * Shows short notices at the side of the display for what was found, mended, returned or earned.
 * The constructor builds them all and leaves most with RoadFinds, the rescue, the damage and the
 * views, which fill and show them. Only the experience is watched here: Frame compares the level
 * points with those of the frame before and shows the gain. While the notice of a map piece is up,
 * Frame also keeps its words about pieces and crosses current.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one has just driven through: money, a diamond, a map, and the points for it. And what a diamond has bought.</summary>
sealed class FoundThings : Column
{
    const float BelowOffers = 150;                                      // units, where a run has something to offer
    const float CashShows = 2.4f, MapShows = 4, CrossesShow = 7, PointsShow = 2, ViewShows = 2.5f;         // seconds

    readonly Text diamonds = new("", TextStyle.Strong, Palette.Pure.Fade(0.7f)), maps = new("", TextStyle.Strong, Palette.Pure.Fade(0.7f)), crosses = new("", TextStyle.Small), points = new("", TextStyle.Strong);
    readonly EventRun run;
    readonly RoadFinds finds;
    readonly Notice earned;
    readonly OldMap map;
    readonly string[] allDiamonds;                  // under which it is saved that they have been found here
    /// <summary>
    /// Below zero until the first frame has read the points, so that what was earned before this
    /// drive isn't announced: from -1 to 1200 says nothing, from 1200 to 1250 says "+50
    /// experience".
    /// </summary>
    int known = -1;

    public FoundThings(MenuController menu, DrivePlace place) : base(14)
    {
        var (rescue, damage, views) = (menu.Rescue, menu.Damage, menu.Views);
        finds = menu.Finds;
        run = menu.Run;
        (map, allDiamonds) = (new(place), place.DiamondKeys());
        Aside = 1;
        finds.generalCashLabel = new Text("", TextStyle.Strong);
        finds.generalCashParent = finds.generalCashPivot = Notice.Found("money", Palette.Amber, CashShows, finds.generalCashLabel, new Text("found on the road", TextStyle.Strong)).Named("Cash");
        finds.diamondVortex = new Icon("diamond", 34, Palette.Sky) { new ElementTween(Motion.Scale, 1.8f, 1, 0.5f) { Ease = Ease.OutBack } };
        finds.diamondCollectParent = finds.diamondCollectPivot
            = new Row(18) { finds.diamondVortex, new Text("A diamond", TextStyle.Strong), diamonds }
                .On(Skin.Glass).Padded(new(18, 16, 26, 16)).Hidden().Named("Diamond");
        // This one stays for CrossesShow, as it has two lines to read; MapShows is the time of the
        // scratch notice.
        finds.mapCollectedParent = finds.mapCollectedBackground
            = Notice.Found("map", Palette.Lemon, CrossesShow, new Column(4) { new Row(18) { new Text("A piece of an old map", TextStyle.Strong), maps }, crosses }, new KeyCap(Key.M)).Named("Map");
        earned = Notice.Found("experience", Palette.Green, PointsShow, points).Named("Points");
        finds.doubleScoreEffect = Notice.Found("drift", Palette.Amber, CashShows, new Text("This drift counts twice", TextStyle.Strong)).Named("Doubled");
        finds.repairedEffect = Notice.Found("wrench", Palette.Green, CashShows, new Text("Repair picked up: as good as new", TextStyle.Strong)).Named("Repaired");
        rescue.returnedLabel = new Text("", TextStyle.Strong);
        rescue.returnedNotice = Notice.Found("reset", Palette.Sky, CashShows, rescue.returnedLabel).Named("Returned");
        damage.scratchNotice = Notice.Found("wrench", Palette.Amber, MapShows, new Text("The first scratch. The worst is over.", TextStyle.Strong)).Named("Scratch");
        views.viewLabel = new Text("", TextStyle.Strong);
        views.viewNotice = Notice.Found("camera", Palette.Sky, ViewShows, views.viewLabel, new KeyCap(Key.C)).Named("View");
        finds.extraNosLabel = new Text("", TextStyle.Heading, Palette.Cyan);
        finds.extraNosLabel.On(Skin.Glass).Padded(26, 12).Hidden().Named("Nitro");
        finds.extraNosLabel.Add(new ElementTween(Motion.Across, 60, 0, 0.3f) { Ease = Ease.OutQuint });
        // It isn't a Notice, so it has to take itself away: it fades after 2.4 seconds and is
        // hidden at 2.8.
        finds.extraNosLabel.Add(new ElementTween(Motion.CrossAlpha, 1, 0, 0.4f) { Delay = CashShows, HidesAfterwards = true });
        Add(new BoostNote(menu.Boosts), rescue.returnedNotice, damage.scratchNotice, views.viewNotice, finds.doubleScoreEffect, finds.repairedEffect, finds.extraNosLabel);
        Add(finds.generalCashParent, finds.diamondCollectParent, finds.mapCollectedParent, earned);
    }

    protected override void Frame()
    {
        Shift = new(0, run.IsInEvent ? -BelowOffers : 0);
        if (finds.mapCollectedParent.IsShown) TellOfCrosses();
        int now = Career.currentLevelPoint;
        // Nearly all frames end here, so the text is written and the saved diamonds are counted
        // only when the points have changed.
        if (now == known) return;
        if (known >= 0 && now > known)
        {
            points.Write($"+{now - known} experience");
            // Off and on again, so that a second gain while the first still shows counts as a new
            // showing.
            earned.IsShown = false;
            earned.IsShown = true;
            // Written only with a gain in points, so the count beside the diamond is as old as the
            // last one.
            diamonds.Write($"{CountOf(allDiamonds)}/{allDiamonds.Length}");
        }
        // Stored after a loss as well, or the next gain would be measured from the higher number
        // and come out too small or not at all.
        known = now;
    }

    void TellOfCrosses()
    {
        var (found, left) = (map.Found, map.Crosses);
        maps.Write($"{found}/{map.Pieces}");
        // Asked first, so with no cross left this is said even of the last piece.
        if (left == 0) crosses.Value = "You were at all its crosses before it was.";
        else if (found == map.Pieces) crosses.Write($"The last one. Crosses on your map: {left}. Excuses: 0.");
        else crosses.Write($"Crosses on your map now: {left}. Nobody draws those for fun.");
    }

    /// <summary>
    /// Only a saved 1 counts as found; a key with another value doesn't.
    /// </summary>
    static int CountOf(string[] found) => found.Count(static key => Saved.Int(key) == 1);
}
