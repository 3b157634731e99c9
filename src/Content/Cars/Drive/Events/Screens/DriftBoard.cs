using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Metres in a drift, against the time or on the way to the last gate.</summary>
sealed class DriftBoard : RunBoard
{
    public DriftBoard(MenuController menu) : base("Drift", 520)
    {
        menu.driftExtremeDashboardParent = this;
        (menu.driftExtremeTimerLabel, menu.driftExtremeRequiredPointsLabel) = (Strong(), Strong());
        (menu.driftCurrentCheckpointLabel, menu.driftTotalCheckpointsLabel) = (Strong(), Strong());
        menu.driftExtremeTimeParent = new Row(8) { new Icon("timer", 28), menu.driftExtremeTimerLabel };
        menu.driftExtremeCheckpointParent = new Row(7)
        {
            Strong("Gates"), menu.driftCurrentCheckpointLabel, Strong("of"), menu.driftTotalCheckpointsLabel,
        };
        Write(
            new Row(8)
            {
                menu.driftExtremeTimeParent, menu.driftExtremeCheckpointParent, new Space(),
                Strong("of"), menu.driftExtremeRequiredPointsLabel, Strong("m"),
            }.FullWidth(),
            menu.driftExtremeCurrentPointsLabel = Figure(),
            menu.driftExtremeSlider = new Bar(Palette.Amber, 0).Wide(Inner));
        menu.doubleDriftButton = new BoostLine(new Icon("drift", 32, Palette.Amber), BoostLine.Words("Everything counts twice"),
            menu.doubleDriftDiamondLabel = BoostLine.Words(), menu.DoubleDrift);
        menu.doubleDriftSlider = new Bar(Palette.Sky).Wide(260);
        menu.doubleDriftSliderDecrease = new SliderDecreaseValueOverTime { slider = menu.doubleDriftSlider };
        menu.doubleDriftParent = new Row(14) { Strong("Twice"), menu.doubleDriftSlider, menu.doubleDriftSliderDecrease }
            .On(Skin.Glass).Padded(22, 14).Hidden();
        Add(menu.doubleDriftButton, menu.doubleDriftParent);
    }
}
