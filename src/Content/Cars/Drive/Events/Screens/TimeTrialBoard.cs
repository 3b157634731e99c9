using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gates, time, laps, and how one lies at the last gate.</summary>
sealed class TimeTrialBoard : RunBoard
{
    public TimeTrialBoard(MenuController menu) : base("TimeTrial", 430)
    {
        menu.TimeTrial.timeTrialDashboardParent = this;
        (menu.TimeTrial.completedCheckpointLabel, menu.TimeTrial.totalCheckpointLabel) = (Small(), Small());
        (menu.TimeTrial.currentLapLabel, menu.TimeTrial.totalLapLabel) = (Strong(), Strong());
        menu.TimeTrial.timeTrialLapParent = new Row(7) { Strong("Laps done"), menu.TimeTrial.currentLapLabel, Strong("of"), menu.TimeTrial.totalLapLabel };
        menu.TimeTrial.timeTrialNoLapParent = new Row { new EventName(menu) };
        Write(
            new Row(7) { Small("Gates"), menu.TimeTrial.completedCheckpointLabel, Small("of"), menu.TimeTrial.totalCheckpointLabel }.Aligned(0.5f, 0.5f),
            menu.TimeTrial.timeTrialTimerLabel = Figure(),
            new Row(26) { menu.TimeTrial.timeTrialLapParent, menu.TimeTrial.timeTrialNoLapParent, new GateDifference(menu) }.Aligned(0.5f, 0.5f));
        menu.Boosts.extraTimeTrialButton = new BoostLine(new Picture("Signs/time").Sized(40), menu.Boosts.extraTimeTimeLabel = BoostLine.Words(),
            menu.Boosts.extraTimeTrialDiamondLabel = BoostLine.Words(), menu.Boosts.ExtraTime);
        Offer(menu.Boosts.extraTimeTrialButton);
    }
}
