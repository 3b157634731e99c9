using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gates, time, laps, and how one lies at the last gate.</summary>
sealed class TimeTrialBoard : RunBoard
{
    public TimeTrialBoard(MenuController menu) : base("TimeTrial", 430)
    {
        menu.timeTrialDashboardParent = this;
        (menu.completedCheckpointLabel, menu.totalCheckpointLabel) = (Small(), Small());
        (menu.currentLapLabel, menu.totalLapLabel) = (Strong(), Strong());
        menu.timeTrialLapParent = new Row(7) { Strong("Laps done"), menu.currentLapLabel, Strong("of"), menu.totalLapLabel };
        menu.timeTrialNoLapParent = new Row { new EventName(menu) };
        Write(
            new Row(7) { Small("Gates"), menu.completedCheckpointLabel, Small("of"), menu.totalCheckpointLabel }.Aligned(0.5f, 0.5f),
            menu.timeTrialTimerLabel = Figure(),
            new Row(26) { menu.timeTrialLapParent, menu.timeTrialNoLapParent, new GateDifference(menu) }.Aligned(0.5f, 0.5f));
        menu.Boosts.extraTimeTrialButton = new BoostLine(new Picture("Signs/time").Sized(40), menu.Boosts.extraTimeTimeLabel = BoostLine.Words(),
            menu.Boosts.extraTimeTrialDiamondLabel = BoostLine.Words(), menu.Boosts.ExtraTime);
        Offer(menu.Boosts.extraTimeTrialButton);
    }
}
