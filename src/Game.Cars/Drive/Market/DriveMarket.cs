namespace Game.Cars;

/// <summary>The market lies over whatever was there: the drive, its pause, or the page with the stakes.</summary>
public sealed class DriveMarket : DrivePart
{
    public void OpenMarket()
    {
        if (Drive.isLeaving) return;              // it would lie over the next drive
        kervController.IsOn = false;
        Drive.gamePlayParent.IsShown = false;
        Drive.ResetCarInputs();
        Clock.Scale = 0;
        TheManager.ShowMarket(Transform.Position);
        Drive.topBarParent.IsShown = false;
        if (Drive.paused) Drive.pauseParent.IsShown = false;
        if (Drive.eventMenu) Drive.eventTriggerParent.IsShown = false;
        if (!Drive.paused && !Drive.eventMenu) Drive.FreezeBehind(blur: 5);
    }

    public void CloseMarket()
    {
        var shop = TheManager.shopManager!;
        shop.background.IsOn = false;
        shop.background.SetParent(TheManager.marketParent);
        TheManager.marketParent!.IsOn = false;
        if (!Drive.paused && !Drive.eventMenu)
        {
            Drive.gamePlayParent.IsShown = true;
            CloseMarketAsk();
            kervController.IsOn = true;
            return;
        }
        kervController.IsOn = false;
        Drive.topBarParent.IsShown = true;
        if (Drive.paused) Drive.pauseParent.IsShown = true;
        else Drive.DisableBlur();
        if (!Drive.eventMenu) return;
        Drive.eventTriggerParent.IsShown = true;
        Drive.startEventButton.IsUsable = Drive.WhyNot == null;         // there may be enough now
    }

    public void CloseMarketAsk()
    {
        Drive.EnableCarSounds(true);
        Clock.Scale = 1;
        Drive.ResetCarInputs();
        Drive.SetActiveAllButtons(true);
        Drive.DisableBlur();
    }
}
