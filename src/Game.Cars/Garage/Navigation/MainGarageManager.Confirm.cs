namespace Game.Cars;

public sealed partial class MainGarageManager
{
    /// <summary>The one "yes" of the garage: what was offered depends on where one is.</summary>
    public void ConfirmYes()
    {
        if (currentMenu == "Garage") BuyCarYes();
        else if (currentMenu is "Visual" or "Parts") ApplyChanges();
        else if (currentMenu == "Maps") UnlockMapYes();
        buyConfirmationParent.IsShown = false;
    }
}
