namespace Game.Cars;

// The market lies over whatever was there: the drive, its pause, or the page with the stakes.
public sealed partial class MenuController
{
    public void OpenMarket()
    {
        if (isLeaving) return;              // it would lie over the next drive
        kervController.IsOn = false;
        gamePlayParent.IsShown = false;
        ResetCarInputs();
        Clock.Scale = 0;
        TheManager.ShowMarket(Transform.Position);
        topBarParent.IsShown = false;
        if (paused) pauseParent.IsShown = false;
        if (eventMenu) eventTriggerParent.IsShown = false;
        if (!paused && !eventMenu) FreezeBehind(blur: 5);
    }

    public void CloseMarket()
    {
        var shop = TheManager.shopManager!;
        shop.background.IsOn = false;
        shop.background.SetParent(TheManager.marketParent);
        TheManager.marketParent!.IsOn = false;
        if (!paused && !eventMenu)
        {
            gamePlayParent.IsShown = true;
            CloseMarketAsk();
            kervController.IsOn = true;
            return;
        }
        kervController.IsOn = false;
        topBarParent.IsShown = true;
        if (paused) pauseParent.IsShown = true;
        else DisableBlur();
        if (!eventMenu) return;
        eventTriggerParent.IsShown = true;
        startEventButton.IsUsable = WhyNot == null;         // there may be enough now
    }

    public void CloseMarketAsk()
    {
        EnableCarSounds(true);
        Clock.Scale = 1;
        ResetCarInputs();
        SetActiveAllButtons(true);
        DisableBlur();
    }
}
