/*
 * Shows time and points of a street show and sends up a figure whenever the points change. The
 * constructor puts the labels, the bar and the notices into the fields of menu.StreetShow, where
 * they are filled. Frame doesn't wait to be told of a hit: it compares smashPoints with the last
 * value it saw, and ShowHit makes the flying words.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Time, points and how many are wanted; what was just smashed flies up beside it.</summary>
sealed class StreetShowBoard : RunBoard
{
    const float Flies = 0.9f, Height = 130;             // seconds, units
    const float Narrow = 330;           // units

    readonly StreetShowDashboard its;
    readonly Element hits = new Element("Hits").Sized(300, 1).Top(170);         // wide enough, or words would stand letter under letter
    /// <summary>
    /// The points as of the last frame that showed a change.
    /// </summary>
    int known;

    public StreetShowBoard(MenuController menu) : base("StreetShow", Narrow)
    {
        its = menu.StreetShow;
        var boosts = menu.Boosts;
        its.streetShowDashboardParent = this;
        (its.streetShowTimerLabel, its.streetShowRequiredPointsLabel) = (Strong(), Strong());
        // The bar fills the board between its margins: 330 - 2 * 34 = 262 units.
        Write(
            new Row(8) { new Icon("timer", 28), its.streetShowTimerLabel }.Aligned(0.5f, 0.5f),
            its.streetShowCurrentPointsLabel = Figure(),
            its.streetShowSlider = new Bar(Palette.Amber, 0).Wide(Narrow - 2 * Margin),
            new Row(8) { Strong("of"), its.streetShowRequiredPointsLabel }.Aligned(0.5f, 0.5f));
        boosts.extraTimeSmashButton = new BoostLine(new Picture("Signs/time").Sized(40), boosts.extraTimeSmashLabel = BoostLine.Words(),
            boosts.extraTimeSmashDiamondLabel = BoostLine.Words(), boosts.ExtraTimeSmash);
        its.smashPointLabel = new Text("", new TextStyle(54, Weight.Bold, 1, -0.03f)) { Haze = 4 };
        its.smashPointParent = new Row { its.smashPointLabel, new ElementTween(Motion.Scale, 1.1f, 1, 0.25f) { Ease = Ease.OutBack } }.Hidden();
        its.streetShowFinishParent = new Row { Strong("That will do!") }.Hidden();
        Tell(its.smashPointParent, its.streetShowFinishParent, hits);
        Offer(boosts.extraTimeSmashButton);
    }

    /// <summary>
    /// A new show counts from 0 again, so old points must not be taken for a difference.
    /// </summary>
    protected override void Enabled() => known = 0;

    protected override void Frame()
    {
        // From 40 to 55 sends up +15. Two boxes smashed within one frame make one figure, their
        // sum.
        if (its.smashPoints == known) return;
        ShowHit(its.smashPoints - known);
        known = its.smashPoints;
    }

    /// <summary>Each box sends its points up, and they fade on their way.</summary>
    void ShowHit(int points)
    {
        // Points that fall back to 0 are a reset and no hit: from 55 it would otherwise show −55.
        // Frame still takes over the 0.
        if (points == 0 || its.smashPoints == 0) return;
        var words = new Text($"{points:+0;−0}", TextStyle.Heading, points > 0 ? Palette.Green : Palette.Alarm);
        words.Add(new ElementTween(Motion.Up, 0, Height, Flies));
        // The fade lasts as long as the climb, so the words are gone when they reach the top.
        words.Add(new StartAlphaFaderUpdate { duration = Flies });
        hits.Add(words.Centre());
    }
}
