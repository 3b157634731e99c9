/*
 * Sells cash for diamonds in the market, with both balances kept in Saved. AskConfirmation opens
 * either the question or the dialog for too few diamonds, and Confirm then makes the exchange and
 * writes the labels anew. Opening a dialog switches allButtons off and closing it switches them
 * on, so each way out has to do the latter.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One offer of the market: some diamonds for some cash, after a question.</summary>
public sealed class ShopManager1 : Component
{
    public int requiredDiamond = 1, cashToBuy = 600;
    public Element[] allButtons = [];           // dead while a dialog is open; the dialogs' own buttons aren't among them
    public required Text cashLabel, diamondLabel;
    public required Element confirmationParent;
    public required Text confirmationLabel;
    public required Element notEnoughDiamondParent, notEnoughDiamondPivot;
    public required Element transactionCompletedParent, transactionVortex;
    public required SceneObject background;

    int currentCash, currentDiamond;

    /// <summary>
    /// CloseMarket reaches the background through TheManager.shopManager, so this has to be set
    /// before the market can be closed.
    /// </summary>
    protected override void Created() => TheManager.shopManager = this;

    /// <summary>
    /// Boosts and event wins change the saved balances elsewhere, so the labels are read afresh
    /// whenever this is enabled.
    /// </summary>
    protected override void Enabled() => SetWalletValues();

    public void SetWalletValues()
    {
        cashLabel.Write($"{Saved.Int(SavedKeys.Cash):N0}");
        diamondLabel.Write($"{Saved.Int(SavedKeys.Diamond):N0}");
    }

    public void AskConfirmation()
    {
        // Confirm subtracts from the count stored here, so this has to run before it.
        currentDiamond = Saved.Int(SavedKeys.Diamond);
        SetActiveAllButtons(false);
        if (currentDiamond < requiredDiamond)
        {
            notEnoughDiamondParent.IsShown = true;
            Tweeners.ScaleTweener(notEnoughDiamondPivot);
            return;
        }
        confirmationLabel.Write($"Are you sure you wish to get {cashToBuy:N0} Cash in exchange for {requiredDiamond:N0} Diamonds?");
        confirmationParent.IsShown = true;
    }

    public void Confirm()
    {
        currentCash = Saved.Int(SavedKeys.Cash);
        Saved.Set(SavedKeys.Cash, currentCash + cashToBuy);
        Saved.Set(SavedKeys.Diamond, currentDiamond - requiredDiamond);
        CloseConfirmation();
        SetWalletValues();
    }

    public void CloseNotEnoughDiamonds()
    {
        SetActiveAllButtons(true);
        notEnoughDiamondParent.IsShown = false;
    }

    public void CloseConfirmation()
    {
        SetActiveAllButtons(true);
        confirmationParent.IsShown = false;
    }

    public void TransactionCompleted()
    {
        SetActiveAllButtons(false);
        transactionCompletedParent.Alpha = 0;
        transactionCompletedParent.IsShown = true;
        Tweeners.ScaleTweener(transactionVortex);
        Tweeners.RotationTweener(transactionVortex);
    }

    public void ContinueButton()
    {
        transactionCompletedParent.IsShown = false;
        SetActiveAllButtons(true);
    }

    public void SetActiveAllButtons(bool enabled)
    {
        foreach (var button in allButtons) button.IsUsable = enabled;
    }
}
