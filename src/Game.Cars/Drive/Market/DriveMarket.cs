/*
 * Opens the market over the drive and, on closing, brings back what lay beneath. OpenMarket stops
 * the clock and the car, and hides the pause or the stakes page without clearing paused or
 * eventMenu. CloseMarket reads these two flags to choose what to show again, and only with neither
 * set does it let the drive go on, through CloseMarketAsk.
 */
namespace Game.Cars;

/// <summary>The market lies over whatever was there: the drive, its pause, or the page with the stakes.</summary>
public sealed class DriveMarket : DrivePart
{
    public void OpenMarket()
    {
        if (Drive.Pause.IsLeaving) return;  // it would lie over the next drive
        kervController.IsOn = false;
        Drive.Hud.gamePlayParent.IsShown = false;
        Drive.Controls.ResetCarInputs();
        Clock.Scale = 0;
        TheManager.ShowMarket(Transform.Position);
        Drive.Wallet.topBarParent.IsShown = false;
        if (Drive.Pause.paused) Drive.Pause.pauseParent.IsShown = false;
        if (Drive.Offer.eventMenu) Drive.Offer.eventTriggerParent.IsShown = false;
        // The stakes page has already called FreezeBehind when it opened, so only the bare drive
        // needs it here.
        if (!Drive.Pause.paused && !Drive.Offer.eventMenu) Drive.Pause.FreezeBehind(blur: 5);
    }

    public void CloseMarket()
    {
        var shop = TheManager.shopManager!;
        shop.background.IsOn = false;
        shop.background.SetParent(TheManager.marketParent);
        TheManager.marketParent!.IsOn = false;
        if (!Drive.Pause.paused && !Drive.Offer.eventMenu)
        {
            Drive.Hud.gamePlayParent.IsShown = true;
            CloseMarketAsk();
            kervController.IsOn = true;
            return;
        }
        // The pause or the stakes page is still open, so the car stays off and CloseMarketAsk,
        // which would set the clock going, isn't called.
        kervController.IsOn = false;
        Drive.Wallet.topBarParent.IsShown = true;
        if (Drive.Pause.paused) Drive.Pause.pauseParent.IsShown = true;
        else Drive.Pause.DisableBlur();
        if (!Drive.Offer.eventMenu) return;
        Drive.Offer.eventTriggerParent.IsShown = true;
        Drive.Offer.startEventButton.IsUsable = Drive.Offer.WhyNot == null;     // there may be enough now
    }

    public void CloseMarketAsk()
    {
        TheManager.EnableCarSounds(true);
        Clock.Scale = 1;
        Drive.Controls.ResetCarInputs();
        Drive.Start.SetActiveAllButtons(true);
        Drive.Pause.DisableBlur();
    }
}
