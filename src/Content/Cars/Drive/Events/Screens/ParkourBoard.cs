using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gates of a parkour, and the way back after a fall.</summary>
sealed class ParkourBoard : RunBoard
{
    readonly ParkourDashboard its;

    public ParkourBoard(MenuController menu) : base("Parkour", 430, isBeside: true)
    {
        its = menu.Parkour;
        var boosts = menu.Boosts;
        its.parkourDashboardParent = this;
        (its.parkourCompleted, its.parkourTotal) = (Figure(), Figure());
        Write(
            new Row(16) { new EventName(menu), new TimeSpent(menu.Run) },
            new Row(2) { its.parkourCompleted, Figure("/"), its.parkourTotal }.Aligned(0.5f, 0.5f),
            new GateSteps(menu.Gates).Wide(362));
        boosts.nextCheckpointParkourButton = new BoostLine(new Icon("gate", 32, Palette.Sky), BoostLine.Words("Skip to the next gate"),
            boosts.nextCheckpointDiamondLabel = BoostLine.Words(), boosts.NextParkourCheckpoint);
        its.returnParkourButton = new Row(12) { new Icon("reset", 32), Strong("Back to the last gate"), new KeyCap(Key.R) }
            .On(Skin.Glass).Padded(new(14, 10, 22, 10)).Clickable(its.ReturnParkour, Key.R).Hidden().Named("Return");
        its.returnParkourAdvisorParent = new Row(10) { Strong("Off the course?"), new KeyCap(Key.R), Strong("brings you back.") }
            .On(new Skin(Skin.Strip, Palette.Red)).Padded(22, 12).Hidden();
        Tell(its.returnParkourAdvisorParent, its.returnParkourButton);
        Offer(boosts.nextCheckpointParkourButton);
    }

    /// <summary>Both name the same key, so the word for whoever has fallen takes the button's place.</summary>
    protected override void Frame() => its.returnParkourButton.CrossAlpha = its.returnParkourAdvisorParent.IsShown ? 0 : 1;
}
