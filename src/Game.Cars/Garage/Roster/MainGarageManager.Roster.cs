using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Paging through the cars, and buying one.</summary>
public sealed partial class MainGarageManager
{
    public Element leftArrowCars = null!, rightArrowCars = null!;
    public Element carLockedParent = null!, customizationButtonsParent = null!, openMapsButton = null!, carDashboardParent = null!;
    public Text totalDriveLabel = null!;

    public Text priceLabel = null!, diamondPriceLabel = null!;
    public Element cashPriceParent = null!, diamondPriceParent = null!;

    public Element buyConfirmationParent = null!, buyConfirmationPivot = null!, purchasedCarParent = null!;
    public Element cashPriceConfirmationParent = null!, diamondPriceConfirmationParent = null!;
    public Text buyPriceLabel = null!, buyBankLabel = null!, diamondConfirmPriceLabel = null!, diamondConfirmBankLabel = null!;
    public Sound carPurchasedClip = null!;
}
