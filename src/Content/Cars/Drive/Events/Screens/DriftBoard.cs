using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Metres in a drift, against the time or on the way to the last gate.</summary>
sealed class DriftBoard : RunBoard
{
    const float LastCall = 4;           // seconds before the end

    readonly MenuController menu;
    readonly Element endIt;

    public DriftBoard(MenuController menu) : base("Drift", 520)
    {
        this.menu = menu;
        menu.DriftExtreme.driftExtremeDashboardParent = this;
        (menu.DriftExtreme.driftExtremeTimerLabel, menu.DriftExtreme.driftExtremeRequiredPointsLabel) = (Strong(), Strong());
        (menu.DriftExtreme.driftCurrentCheckpointLabel, menu.DriftExtreme.driftTotalCheckpointsLabel) = (Strong(), Strong());
        menu.DriftExtreme.driftExtremeTimeParent = new Row(8) { new Icon("timer", 28), menu.DriftExtreme.driftExtremeTimerLabel };
        menu.DriftExtreme.driftExtremeCheckpointParent = new Row(7)
        {
            Strong("Gates"), menu.DriftExtreme.driftCurrentCheckpointLabel, Strong("of"), menu.DriftExtreme.driftTotalCheckpointsLabel,
        };
        Write(
            new Row(8)
            {
                menu.DriftExtreme.driftExtremeTimeParent, menu.DriftExtreme.driftExtremeCheckpointParent, new Space(),
                Strong("of"), menu.DriftExtreme.driftExtremeRequiredPointsLabel, Strong("m"),
            }.FullWidth(),
            menu.DriftExtreme.driftExtremeCurrentPointsLabel = Figure(),
            menu.DriftExtreme.driftExtremeSlider = new Bar(Palette.Amber, 0).Wide(Inner));
        menu.Boosts.doubleDriftButton = new BoostLine(new Icon("drift", 32, Palette.Amber), BoostLine.Words("Everything counts twice"),
            menu.Boosts.doubleDriftDiamondLabel = BoostLine.Words(), menu.Boosts.DoubleDrift);
        menu.Boosts.doubleDriftSlider = new Bar(Palette.Sky).Wide(260);
        menu.Boosts.doubleDriftSliderDecrease = new SliderDecreaseValueOverTime { slider = menu.Boosts.doubleDriftSlider };
        menu.Boosts.doubleDriftParent = new Row(14) { Strong("Twice"), menu.Boosts.doubleDriftSlider, menu.Boosts.doubleDriftSliderDecrease }
            .On(Skin.Glass).Padded(22, 14).Hidden();
        endIt = new Row { Strong("Straighten up now, and it counts") }.On(new Skin(20, Palette.Red)).Padded(22, 12).Hidden().Named("End it");
        Tell(endIt);
        Offer(menu.Boosts.doubleDriftButton, menu.Boosts.doubleDriftParent);
    }

    /// <summary>A drift counts when it is over. Whoever slides on and on would never win.</summary>
    protected override void Frame()
    {
        base.Frame();
        bool isEnough = menu.DriftExtreme.currentDriftPoints + menu.Scores.scoreToShow >= menu.Run.requiredPointsToComplete;
        endIt.IsShown = menu is { Run.IsEventRunning: true, Run.timerClass: { } clock, eventProperties.driftCheckpointMode: false }
            && menu.Scores.scoreToShow > 0 && (isEnough || clock.time < LastCall);
    }
}
