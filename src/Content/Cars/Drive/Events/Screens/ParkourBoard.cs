using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gates of a parkour, and the way back after a fall.</summary>
sealed class ParkourBoard : RunBoard
{
    public ParkourBoard(MenuController menu) : base("Parkour", 430)
    {
        menu.Parkour.parkourDashboardParent = this;
        (menu.Parkour.parkourCompleted, menu.Parkour.parkourTotal) = (Figure(), Figure());
        Write(
            new EventName(menu),
            new Row(2) { menu.Parkour.parkourCompleted, Figure("/"), menu.Parkour.parkourTotal }.Aligned(0.5f, 0.5f),
            new GateSteps(menu).Wide(362));
        menu.Boosts.nextCheckpointParkourButton = new BoostLine(new Icon("gate", 32, Palette.Sky), BoostLine.Words("Skip to the next gate"),
            menu.Boosts.nextCheckpointDiamondLabel = BoostLine.Words(), menu.Boosts.NextParkourCheckpoint);
        menu.Parkour.returnParkourButton = new Row(12) { new Icon("reset", 32), Strong("Back to the last gate"), new KeyCap(Key.R) }
            .On(Skin.Glass).Padded(new(14, 10, 22, 10)).Clickable(menu.Parkour.ReturnParkour, Key.R).Hidden().Named("Return");
        menu.Parkour.returnParkourAdvisorParent = new Row { Strong("Off the course? R brings you back.") }
            .On(new Skin(20, Palette.Red)).Padded(22, 12).Hidden();
        Tell(menu.Parkour.returnParkourAdvisorParent);
        Offer(menu.Parkour.returnParkourButton, menu.Boosts.nextCheckpointParkourButton);
    }
}
