/*
 * Shows the cars of the line-up one at a time and sells them. Paging runs through
 * UpdateShowingCar: the line-up switches cars, then price, arrows and the locked or owned panels
 * are refreshed. A purchase goes from BuyCar through the confirmation to BuyCarYes, which takes
 * the money and stores the car. Prices and ownership are read from Cars.scp, so the line-up must
 * have a car on show first.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The page of cars: going from one to the next, and buying one.</summary>
public sealed class CarRoster(MainGarageManager garage) : GarageSection(garage)
{
    public Element carsMenuParent = null!, selectCarParent = null!;
    public Element leftrightarrowbtn = null!, leftArrowCars = null!, rightArrowCars = null!;
    public Element carLockedParent = null!;             // there as long as the car isn't one's own;
    public Element customizationButtonsParent = null!, openMapsButton = null!, carDashboardParent = null!;     // these are there afterwards
    public Element cashPriceParent = null!, diamondPriceParent = null!, purchasedCarParent = null!;
    public Text priceLabel = null!, diamondPriceLabel = null!, totalDriveLabel = null!;
    public Sound carPurchasedClip = null!;
    public Sound[] carShownClips = [];

    /// <summary>
    /// Kept between steps because an arrow button without a side repeats it. While it is still 0, a
    /// step finds the same car and nothing changes.
    /// </summary>
    public int currentDirection;                        // of the last step: -1 or 1

    public int currentPrice => Cars.scp.price;

    string Currency => Cars.scp.diamondPrice ? SavedKeys.Diamond : SavedKeys.Cash;

    public void OpenCars()
    {
        Garage.Show(GaragePage.Cars);
        Rig.cameraCenter.Turn(y: -145, z: 0);
        Rig.cameraCenter.Move(-0.818f, 1.25f, 0.5f);
        Rig.RestOrbit();
        SetActiveArrows();
    }

    // ---- from car to car -----------------------------------------------------------------------------------------------

    public void LeftRightcar(bool leftright)
    {
        currentDirection = leftright ? 1 : -1;
        UpdateShowingCar();
    }

    public void UpdateShowingCar()
    {
        // Step comes first because it points Cars.scp at the new car, which the refreshes below
        // read. It returns false when it lands on the same car, as with a line-up of one.
        if (!Cars.Step(currentDirection)) return;
        UpdateCarValues();
        SetActiveArrows();
        ShowOwnership();
        if (carShownClips.Length > 0) Garage.clickAudioSource.PlayOnce(World.Random.Pick(carShownClips), 0.5f);
    }

    public void SetActiveArrows()
    {
        // With five cars the right arrow goes at number 4 and the left one at 0; an empty line-up
        // shows neither.
        rightArrowCars.IsShown = Cars.currentCarNumber < Cars.cars.Length - 1;
        leftArrowCars.IsShown = Cars.currentCarNumber > 0;
    }

    public void UpdateCarValues()
    {
        bool inDiamonds = Cars.scp.diamondPrice;
        (inDiamonds ? diamondPriceLabel : priceLabel).Value = $"{currentPrice:N0}";
        (diamondPriceParent.IsShown, cashPriceParent.IsShown) = (inDiamonds, !inDiamonds);
    }

    internal void ShowOwnership()
    {
        bool isOwned = Cars.IsOwn;
        // The stock finish goes on first and the owner's colours over it; the other way round an
        // owned car would look like the shop's.
        Cars.UpdateMaterials();
        if (isOwned)
        {
            CarAssembly.GetCurrentCarValues(false);
            CarAssembly.SetPartColors();
            ShowTotalDrive();
        }
        // Asked before the panel is switched, so it fades in after an owned car but not again
        // between two locked ones.
        if (!isOwned && !carLockedParent.IsShown) carLockedParent.FadeIn();
        carLockedParent.IsShown = !isOwned;
        customizationButtonsParent.IsShown = openMapsButton.IsShown = carDashboardParent.IsShown = isOwned;
        Cars.UpdateCarLeds();
        Cars.CarShown.Raise();
    }

    internal void ShowTotalDrive()
        => totalDriveLabel.Value = $"{Saved.Float(Cars.currentCarID + SavedKeys.TotalDrive) * Garage.settings.mileMultiplier:N0}";

    // ---- buying --------------------------------------------------------------------------------------------------------

    public bool CanPay => Missing <= 0;
    /// <summary>
    /// A price of 5,000 with 4,200 stored gives 800; zero or less means that the player can pay.
    /// </summary>
    public int Missing => currentPrice - Saved.Int(Currency);

    public void BuyCar()
    {
        if (!CanPay) Garage.market.Refuse(currentPrice, Cars.scp.diamondPrice);
        else CarBuy();
    }

    public void CarBuy() => Garage.purchase.Ask(currentPrice, Cars.scp.diamondPrice, BuyCarYes);

    /// <summary>Whoever presses twice pays once.</summary>
    public void BuyCarYes()
    {
        if (Cars.IsOwn) return;
        // The balance is read again, because BuyCar checked it before the confirmation was
        // answered.
        if (!CanPay)
        {
            Garage.market.Refuse(currentPrice, Cars.scp.diamondPrice);
            return;
        }
        Saved.Add(Currency, -currentPrice);
        // This 1 is what IsOwn looks for, so it must be stored before TakeShownCar, which
        // otherwise does nothing, and before ShowOwnership.
        Saved.Set(Cars.scp.carID, 1);
        CarPrefs.SetCarPrefs(Cars.scp.carID, Cars.scp);
        Cars.TakeShownCar();
        CarAssembly.GetCurrentCarValues(true);
        ShowOwnership();
        Garage.effectAudioSource.PlayOnce(carPurchasedClip);
        purchasedCarParent.IsShown = true;
    }

    public void ClosePurchased()
    {
        purchasedCarParent.IsShown = false;
        Garage.bar.SetActiveAllButtons(true);
    }
}
