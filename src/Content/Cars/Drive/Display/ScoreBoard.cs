/*
 * Makes the labels for the running score and the cash bonus and hands them to menu.Scores and
 * menu.Bonus, which hold them from then on; the board itself only sets its height, anew in each
 * frame.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How far a jump or a drift has come, and what it pays.</summary>
sealed class ScoreBoard : Column
{
    const float BelowWords = 62, BelowOffer = 280;      // units, while words there or an event's card take its place

    readonly MenuController menu;

    public ScoreBoard(MenuController menu) : base(0)
    {
        var (scores, bonus) = (menu.Scores, menu.Bonus);
        this.menu = menu;
        scores.scorePopupParent = this;
        scores.scoreTypeLabel = new Text("", TextStyle.SmallHeading) { Side = 0.5f };
        scores.scoreLabel = new Text("", new TextStyle(76, Weight.Bold, 1, -0.04f));
        scores.driftMultiplierLabel = new Element("Times two") { new Text("×2", new TextStyle(26, Weight.Bold), Palette.Black).Centre() }
            .On(new Skin(99, Palette.Amber)).Sized(62, 42);
        bonus.bonusCashLabel = new Text("", TextStyle.Strong);
        bonus.bonusCashPivot = new Row(8) { new Icon("money", 28, Palette.Amber), bonus.bonusCashLabel, new ElementTween(Motion.Up, -14, 0, 0.25f) };
        bonus.cashBonusParent = new Row { bonus.bonusCashPivot }.Aligned(0.5f, 0.5f).Hidden();
        Add(scores.scoreTypeLabel, new Row(16) { scores.scoreLabel, scores.driftMultiplierLabel }.Aligned(0.5f, 0.5f), bonus.cashBonusParent);
        Add(new ElementTween(Motion.Scale, 0.92f, 1, 0.28f) { Ease = Ease.OutBack });
        this.On(Skin.Glass).Padded(new(34, 16, 34, 20)).TopLeft(0, NextEvent.Below).Hidden().Named("Score");
    }

    /// <summary>
    /// The offer card goes before the smaller shift: 280 below NextEvent.Below while it is shown,
    /// 62 during an event or with the later line shown, otherwise 0. menu.Offer.eventTriggerParent
    /// must be set before the first frame, as it is read without a check for null.
    /// </summary>
    protected override void Frame()
        => this.TopLeft(0, NextEvent.Below + (menu.Offer.eventTriggerParent.IsShown ? BelowOffer : menu.Run.IsInEvent || menu.Offer.laterParent.IsShown ? BelowWords : 0));
}
