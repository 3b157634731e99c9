/*
 * Shows the card after a lost event. The constructor builds the elements once and puts those that
 * others steer into fields of menu.Result. Enabled then fills them whenever the card appears, from
 * the current event, the run's Defeat and the stake that was paid. Both buttons lead back to
 * menu.Result, and a refused retry ends in SayWhy.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>An event is lost: how close it was, and again with one key.</summary>
sealed class LostCard : Poster
{
    readonly MenuController menu;
    readonly Text about = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true }, stake = new("", TextStyle.Strong), again = new("",
        TextStyle.Strong);
    readonly Text heading = new("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f };
    readonly Element gone, cost;

    public LostCard(MenuController menu) : base("Lost", Palette.Steel, new Picture("Signs/clock").Sized(230).Top(24), width: 760, head: 270)
    {
        var result = menu.Result;
        this.menu = menu;
        result.failedpanel = this;
        gone = result.eventFailedParent = new Row(10) { new Text("The stake is gone", TextStyle.Strong), new Price(stake) }.Aligned(0.5f, 0.5f);
        result.retryEventButton = new Button("Again", result.RetryButton) { Look = Button.Act, Refused = SayWhy }.Growing();
        result.retryEventButton.With(cost = new Price(again, onGlass: true), new KeyCap(Key.Enter));
        result.leaveEventbutton = new Button("Leave", result.LeaveButton).With(new KeyCap(Key.Escape)).Wide(230);
        result.eventFailedButtonsParent = new Row(18) { result.leaveEventbutton, result.retryEventButton };
        StartsAt = result.retryEventButton;
        Back = result.LeaveButton;
        Body.Add(heading, about, new Space(8), gone, new Space(16), result.eventFailedButtonsParent);
    }

    protected override void Enabled()
    {
        base.Enabled();
        World.Audio.Play(SoundKit.Any("race_lost"));
        // An event must be current by now, since loseCash is read from it without a check.
        var run = menu.eventProperties!;
        (heading.Value, about.Value) = menu.Run.Defeat;
        // The two amounts hide separately at 0: with 0 paid and a loseCash of 500, the row about
        // the stake goes, while the button still shows 500.
        stake.Write($"{menu.Start.stakePaid:N0}");
        again.Write($"{run.loseCash:N0}");
        (gone.IsShown, cost.IsShown) = (menu.Start.stakePaid > 0, run.loseCash > 0);
        menu.Result.retryEventButton.IsUsable = menu.Offer.WhyNot == null;
    }

    /// <summary>
    /// If the reason has gone since Enabled, the words that stand there are kept.
    /// </summary>
    void SayWhy() => about.Value = menu.Offer.WhyNot ?? about.Value;
}
