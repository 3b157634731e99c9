using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Where money comes from: a panel in the garage, and behind it the market that changes diamonds.</summary>
public sealed class GarageMarket(MainGarageManager garage) : GarageSection(garage)
{
    public Element StorePanel = null!;
    public Element mainMenuParent = null!;              // the garage's own pages, which make room for the market

    const float BehindMarket = 0.004f;                  // shares of the picture's height by which the hall is out of focus

    /// <summary>What the player couldn't pay. Nothing if he came by himself.</summary>
    public (int Price, bool InDiamonds) wanted { get; private set; }

    /// <summary>Too dear: says how much is missing, and where it comes from.</summary>
    public void Refuse(int price, bool inDiamonds = false)
    {
        wanted = (price, inDiamonds);
        NotEnoughCash();
    }

    public void NotEnoughCash()
    {
        OpenMarket();
        Garage.purchase.buyConfirmationParent.IsShown = false;
    }

    public void OpenMarket() => StorePanel.IsShown = true;

    /// <summary>From there to the market itself, which changes diamonds.</summary>
    public void ChangeDiamonds()
    {
        StorePanel.IsShown = mainMenuParent.IsShown = false;
        Rig.mainCamera.Blur = BehindMarket;
        Rig.freezeCo = StartRoutine(Rig.FreezeFrame());
        TheManager.ShowMarket(Garage.Transform.Position);
    }

    /// <summary>The market itself comes along from the road, if there has been one.</summary>
    public void CloseMarket()
    {
        if (TheManager.marketParent.IsAlive) TheManager.marketParent.IsOn = false;
        StorePanel.IsShown = false;
        wanted = default;
        Rig.DisableBlur();
        mainMenuParent.IsShown = true;
    }
}
