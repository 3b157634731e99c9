namespace Game.Cars;

public sealed partial class MainGarageManager
{
    /// <summary>The one "yes" of the garage: what was offered depends on where one is.</summary>
    public void ConfirmYes()
    {
        if (change != null) ApplyChanges();
        else if (page == GaragePage.Maps) UnlockMapYes();
        else if (page is GaragePage.Start or GaragePage.Cars) BuyCarYes();
        buyConfirmationParent.IsShown = false;
    }
}
