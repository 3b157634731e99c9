/*
 * Pages through the garage's cars, shows whether the one on show is owned, and carries a purchase
 * from the price window to the stored result. UpdateShowingCar switches one car off and its
 * neighbour on, then refreshes what depends on it. BuyCar opens the confirmation or, when money is
 * short, the market; BuyCarYes checks again and then pays. Both paths end in ShowOwnership, which
 * sets the panels and raises CarShown, and both work on the shared scp and currentCarNumber.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Paging through the cars, and buying one.</summary>
public sealed partial class MainGarageManager
{
    public Element leftArrowCars = null!, rightArrowCars = null!;
    public Element carLockedParent = null!, customizationButtonsParent = null!, openMapsButton = null!, carDashboardParent = null!;
    public Text totalDriveLabel = null!;

    public Element buyConfirmationParent = null!, buyConfirmationPivot = null!, purchasedCarParent = null!;
    public Element cashPriceConfirmationParent = null!, diamondPriceConfirmationParent = null!;
    public Text buyPriceLabel = null!, buyBankLabel = null!, diamondConfirmPriceLabel = null!, diamondConfirmBankLabel = null!;
    public Sound carPurchasedClip = null!;
    public Sound[] carShownClips = [];

    /// <summary>Raised whenever another car is on show, or this one has become the player's.</summary>
    public Action? CarShown;

    // ---- paging --------------------------------------------------------------------------------------------------------

    public void LeftRightcar(bool leftright)
    {
        currentDirection = leftright ? 1 : -1;
        UpdateShowingCar();
    }

    /// <summary>Beyond either end nothing happens.</summary>
    public void UpdateShowingCar()
    {
        // The cars are made on the first step if they aren't there yet, so that the bounds below
        // are tested against a filled list.
        if (!garageLoaded) InstantiateCars();
        int next = currentCarNumber + currentDirection;
        // Tested before anything is switched, so the present car stays on show. With five cars, a
        // step of 1 from number 4 gives 5 and stops here.
        if (next < 0 || next >= cars.Length) return;
        cars[currentCarNumber].IsOn = false;
        currentCarNumber = next;
        var car = cars[next];
        // Showpiece puts only the two flat coordinates back on the spot and keeps the height, so
        // the height is reset here.
        car.Transform.LocalPosition = Vector3.Zero;
        // Set before the car is switched on, because switching it on starts the turn, and Side
        // decides from where it comes.
        car.Get<Showpiece>().Side = currentDirection;
        car.IsOn = true;
        Face(car);
        UpdateCarValues();
        SetActiveArrows();
        ShowOwnership();
        UpdateCarLeds();
        StartRoutine(KeepCarSamePlace());
        if (carShownClips.Length > 0) clickAudioSource.PlayOnce(World.Random.Pick(carShownClips), 0.5f);
    }

    void ShowOwnership()
    {
        bool isOwned = IsOwned(scp.carID);
        // The stock finish comes first, so that the owner's colours below can go over it.
        UpdateMaterials();
        if (isOwned)
        {
            TheManager.GetCurrentCarValues(false);
            TheManager.SetPartColors();
            ShowTotalDrive();
        }
        // The panel's old state is read before the next line overwrites it; two locked cars in a
        // row bring no second fade.
        if (!isOwned && !carLockedParent.IsShown) FadeIn(carLockedParent);
        carLockedParent.IsShown = !isOwned;
        customizationButtonsParent.IsShown = openMapsButton.IsShown = carDashboardParent.IsShown = isOwned;
        // Raised last, so listeners find materials and panels already settled.
        CarShown.Raise();
    }

    void ShowTotalDrive() => totalDriveLabel.Value = $"{Saved.Float(currentCarID + SavedKeys.TotalDrive) * mileMultiplier:N0}";

    public void SetActiveArrows()
    {
        rightArrowCars.IsShown = currentCarNumber < cars.Length - 1;
        leftArrowCars.IsShown = currentCarNumber > 0;
    }

    // ---- buying --------------------------------------------------------------------------------------------------------

    string Currency => scp.diamondPrice ? SavedKeys.Diamond : SavedKeys.Cash;

    public void BuyCar()
    {
        // A balance equal to the price is enough.
        if (Saved.Int(Currency) < currentPrice) Refuse(currentPrice, scp.diamondPrice);
        else CarBuy();
    }

    /// <summary>
    /// Only asks: nothing is paid until BuyCarYes.
    /// </summary>
    public void CarBuy()
    {
        buyConfirmationParent.IsShown = true;
        var (price, bank) = scp.diamondPrice ? (diamondConfirmPriceLabel, diamondConfirmBankLabel) : (buyPriceLabel, buyBankLabel);
        AskFor(price, bank, currentPrice, scp.diamondPrice);
    }

    /// <summary>
    /// Shows the price beside the stored balance in the same currency, and leaves only that
    /// currency's half of the window visible.
    /// </summary>
    void AskFor(Text price, Text bank, int amount, bool inDiamonds)
    {
        price.Value = $"{amount:N0}";
        bank.Value = $"{Saved.Int(inDiamonds ? SavedKeys.Diamond : SavedKeys.Cash):N0}";
        diamondPriceConfirmationParent.IsShown = inDiamonds;
        cashPriceConfirmationParent.IsShown = !inDiamonds;
    }

    /// <summary>Too dear: says how much is missing, and where it comes from.</summary>
    void Refuse(int price, bool inDiamonds = false)
    {
        // NotEnoughCash takes no arguments, so the price and its currency are left in this field
        // before it opens the market.
        wanted = (price, inDiamonds);
        NotEnoughCash();
    }

    public void NotEnoughCash()
    {
        OpenMarket();
        buyConfirmationParent.IsShown = false;
    }

    /// <summary>Whoever presses twice pays once.</summary>
    public void BuyCarYes()
    {
        // Taken afresh from the car on show, so the car that is paid for is the one the player
        // sees.
        scp = cars[currentCarNumber].Get<StockCarProperties>();
        // Closed before the checks, so that the early returns below don't leave the window open.
        buyConfirmationParent.IsShown = false;
        if (IsOwned(scp.carID)) return;
        // The balance is read again, as it may have changed since the window opened.
        if (Saved.Int(Currency) < scp.price)
        {
            Refuse(scp.price, scp.diamondPrice);
            return;
        }
        Saved.Add(Currency, -scp.price);
        // A 1 under the bare car ID marks it as owned. It must be stored before ShowOwnership,
        // which would otherwise still show the car as locked.
        Saved.Set(scp.carID, 1);
        Saved.Set(SavedKeys.CurrentCarID, scp.carID);
        // Set before SetCarPrefs, which is handed no car to work on.
        currentCarID = scp.carID;
        SetCarPrefs();
        TheManager.GetCurrentCarValues(true);
        ShowOwnership();
        effectAudioSource.PlayOnce(carPurchasedClip);
        purchasedCarParent.IsShown = true;
    }

    public void BuyNo()
    {
        buyConfirmationParent.IsShown = false;
        SetActiveAllButtons(true);
    }

    public void ClosePurchased()
    {
        purchasedCarParent.IsShown = false;
        SetActiveAllButtons(true);
    }
}
