/*
 * Builds the board for a parkour run and leaves its changing parts in the fields of menu.Parkour
 * and menu.Boosts, through which they are filled, shown and hidden. Only two things are kept up to
 * date here, in Frame: how visible the return button is, and what the skip offer promises.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gates of a parkour, and the way back after a fall.</summary>
sealed class ParkourBoard : RunBoard
{
    readonly MenuController menu;
    readonly Text skips = BoostLine.Words();

    public ParkourBoard(MenuController menu) : base("Parkour", 430)
    {
        var (its, boosts) = (menu.Parkour, menu.Boosts);
        this.menu = menu;
        its.parkourDashboardParent = this;
        (its.parkourCompleted, its.parkourTotal) = (Figure(), Figure());
        Write(
            new Row(16) { new EventName(menu), new TimeSpent(menu.Run) },
            new Row(2) { its.parkourCompleted, Figure("/"), its.parkourTotal }.Aligned(0.5f, 0.5f),
            new GateSteps(menu.Gates).Wide(362));
        boosts.nextCheckpointParkourButton = new BoostLine(new Icon("gate", 32, Palette.Sky), skips,
            boosts.nextCheckpointDiamondLabel = BoostLine.Words(), boosts.NextParkourCheckpoint);
        // A click and R do the same, and the button starts hidden.
        its.returnParkourButton = new Row(12) { new Icon("reset", 32), Strong("Back to the last gate"), new KeyCap(Key.R) }
            .On(Skin.Glass).Padded(new(14, 10, 22, 10)).Clickable(its.ReturnParkour, Key.R).Hidden().Named("Return");
        its.returnParkourAdvisorParent = new Row(10) { Strong("Off the course?"), new KeyCap(Key.R), Strong("brings you back.") }
            .On(new Skin(Skin.Strip, Palette.Red)).Padded(22, 12).Hidden();
        Tell(its.returnParkourAdvisorParent, its.returnParkourButton);
        Offer(boosts.nextCheckpointParkourButton);
    }

    /// <summary>
    /// Only CrossAlpha is touched, not IsShown, so this doesn't overrule whoever shows or hides the
    /// button.
    /// </summary>
    protected override void Frame()
    {
        // Whoever has fallen, or missed a gate, reads of the same key elsewhere.
        menu.Parkour.returnParkourButton.CrossAlpha = menu.Parkour.returnParkourAdvisorParent.IsShown || menu.Hud.NamesWayBack ? 0 : 1;
        // Gates are numbered from 0: with 8 of them, the offer turns into the finish at number 7.
        skips.Value = menu.Gates.currentCheckpointNumber == menu.Gates.checkpoints.Count - 1 ? "Skip to the finish, and win" : "Skip to the next gate";
    }
}
