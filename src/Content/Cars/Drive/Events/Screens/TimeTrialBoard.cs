/*
 * Builds the board for a time trial and hands its labels to menu.TimeTrial, and the offer of extra
 * time to menu.Boosts. It has no Frame of its own: figures change through those fields, and
 * GateDifference gets the menu to look after itself.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gates, time, laps, and how one lies at the last gate.</summary>
sealed class TimeTrialBoard : RunBoard
{
    public TimeTrialBoard(MenuController menu) : base("TimeTrial", 430)
    {
        var (its, boosts) = (menu.TimeTrial, menu.Boosts);
        its.timeTrialDashboardParent = this;
        (its.completedCheckpointLabel, its.totalCheckpointLabel) = (Small(), Small());
        (its.currentLapLabel, its.totalLapLabel) = (Strong(), Strong());
        // The laps and the event's name are two rows side by side in the same line. Nothing here
        // chooses between them, so that is left to whoever holds the two fields.
        its.timeTrialLapParent = new Row(7) { Strong("Laps done"), its.currentLapLabel, Strong("of"), its.totalLapLabel };
        its.timeTrialNoLapParent = new Row { new EventName(menu) };
        its.gatesParent = new Row(7) { Small("Gates"), its.completedCheckpointLabel, Small("of"), its.totalCheckpointLabel }.Aligned(0.5f, 0.5f);
        Write(
            its.gatesParent,
            its.timeTrialTimerLabel = Figure(),
            new Row(26) { its.timeTrialLapParent, its.timeTrialNoLapParent, new GateDifference(menu) }.Aligned(0.5f, 0.5f));
        boosts.extraTimeTrialButton = new BoostLine(new Picture("Signs/time").Sized(40), boosts.extraTimeTimeLabel = BoostLine.Words(),
            boosts.extraTimeTrialDiamondLabel = BoostLine.Words(), boosts.ExtraTime);
        Offer(boosts.extraTimeTrialButton);
    }
}
