using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Time, points and how many are wanted; what was just smashed flies up beside it.</summary>
sealed class StreetShowBoard : RunBoard
{
    const float Flies = 0.9f, Height = 130;             // seconds, units

    readonly MenuController menu;
    readonly Element hits = new Element("Hits").Sized(1).Top(170);
    int known;

    public StreetShowBoard(MenuController menu) : base("StreetShow", 520)
    {
        this.menu = menu;
        menu.StreetShow.streetShowDashboardParent = this;
        (menu.StreetShow.streetShowTimerLabel, menu.StreetShow.streetShowRequiredPointsLabel) = (Strong(), Strong());
        Write(
            new Row(8)
            {
                new Icon("timer", 28), menu.StreetShow.streetShowTimerLabel, new Space(), Strong("of"), menu.StreetShow.streetShowRequiredPointsLabel,
            }.FullWidth(),
            menu.StreetShow.streetShowCurrentPointsLabel = Figure(),
            menu.StreetShow.streetShowSlider = new Bar(Palette.Amber, 0).Wide(Inner));
        menu.Boosts.extraTimeSmashButton = new BoostLine(new Picture("Signs/time").Sized(40), menu.Boosts.extraTimeSmashLabel = BoostLine.Words(),
            menu.Boosts.extraTimeSmashDiamondLabel = BoostLine.Words(), menu.Boosts.ExtraTimeSmash);
        menu.StreetShow.smashPointLabel = new Text("", new TextStyle(54, Weight.Bold, 1, -0.03f)) { Haze = 4 };
        menu.StreetShow.smashPointParent = new Row { menu.StreetShow.smashPointLabel, new ElementTween(Motion.Scale, 1.3f, 1, 0.25f) { Ease = Ease.OutBack } }.Hidden();
        menu.StreetShow.streetShowFinishParent = new Row { Strong("That will do!") }.Hidden();
        Tell(menu.StreetShow.smashPointParent, menu.StreetShow.streetShowFinishParent, hits);
        Offer(menu.Boosts.extraTimeSmashButton);
    }

    protected override void Enabled() => known = 0;

    protected override void Frame()
    {
        base.Frame();
        if (menu.StreetShow.smashPoints == known) return;
        ShowHit(menu.StreetShow.smashPoints - known);
        known = menu.StreetShow.smashPoints;
    }

    /// <summary>Each box sends its points up, and they fade on their way.</summary>
    void ShowHit(int points)
    {
        if (points == 0 || menu.StreetShow.smashPoints == 0) return;
        var words = new Text($"{points:+0;−0}", TextStyle.Heading, points > 0 ? Palette.Green : Palette.Alarm);
        words.Add(new ElementTween(Motion.Up, 0, Height, Flies));
        words.Add(new StartAlphaFaderUpdate { duration = Flies });
        hits.Add(words.Centre());
    }
}
