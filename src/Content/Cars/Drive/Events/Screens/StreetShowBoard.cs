using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Time, points and how many are wanted; what was just smashed flies up beside it.</summary>
sealed class StreetShowBoard : RunBoard
{
    public StreetShowBoard(MenuController menu) : base("StreetShow", 520)
    {
        menu.streetShowDashboardParent = this;
        (menu.streetShowTimerLabel, menu.streetShowRequiredPointsLabel) = (Strong(), Strong());
        Write(
            new Row(8)
            {
                new Icon("timer", 28), menu.streetShowTimerLabel, new Space(), Strong("of"), menu.streetShowRequiredPointsLabel,
            }.FullWidth(),
            menu.streetShowCurrentPointsLabel = Figure(),
            menu.streetShowSlider = new Bar(Palette.Amber, 0).Wide(Inner));
        menu.extraTimeSmashButton = new BoostLine(new Picture("Signs/time").Sized(40), menu.extraTimeSmashLabel = BoostLine.Words(),
            menu.extraTimeSmashDiamondLabel = BoostLine.Words(), menu.ExtraTimeSmash);
        menu.smashPointLabel = new Text("", new TextStyle(54, Weight.Bold, 1, -0.03f)) { Haze = 4 };
        menu.smashPointParent = new Row { menu.smashPointLabel, new ElementTween(Motion.Scale, 1.3f, 1, 0.25f) { Ease = Ease.OutBack } }.Hidden();
        menu.streetShowFinishParent = new Row { Strong("That will do!") }.Hidden();
        Add(menu.extraTimeSmashButton, menu.smashPointParent, menu.streetShowFinishParent);
    }
}
