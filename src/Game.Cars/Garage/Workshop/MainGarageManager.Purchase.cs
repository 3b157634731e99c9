/*
 * Prices the open change and sells it. ShowOffer refreshes the price and the badges,
 * ConfirmationAskCustomization refuses for lack of cash or asks, and BuyCustomizationYes closes
 * the question and hands over to ApplyChanges, which stores and charges. They share
 * currentCustomizationPrice, so ShowOffer has to run after each touch for the right sum to be
 * taken.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What the preview costs, and paying for it.</summary>
public sealed partial class MainGarageManager
{
    public int currentCustomizationPrice;
    public Element buyConfirmationParent1 = null!;
    public Sound visualPaintClip = null!;
    public Sound[] installPartClips = [], wheelGunClips = [];

    /// <summary>After each touch of a tool: what one sees can be had, unless the car has it already.</summary>
    public void ShowOffer()
    {
        if (change == null) return;
        currentCustomizationPrice = change.Price;
        customizationCostLabel.Value = $"{currentCustomizationPrice:N0}";
        // Button and price come and go together. Once the car has the change, one badge takes
        // their place: painted for paint, installed for the rest.
        installButton.IsShown = customizationCostParent.IsShown = !change.IsOnCar;
        paintedSprite.IsShown = change is { IsOnCar: true, IsPaint: true };
        installedSprite.IsShown = change is { IsOnCar: true, IsPaint: false };
    }

    public void ConfirmationAskCustomization()
    {
        if (change is not { IsOnCar: false }) return;
        if (Saved.Int(SavedKeys.Cash) < currentCustomizationPrice)
        {
            Refuse(currentCustomizationPrice);
            return;
        }
        buyConfirmationParent1.IsShown = true;
        SetActiveAllButtons(false);
        AskFor(buyPriceLabel, buyBankLabel, currentCustomizationPrice, inDiamonds: false);
    }

    public void BuyCustomizationYes()
    {
        buyConfirmationParent1.IsShown = false;
        ApplyChanges();
    }

    /// <summary>Takes the money for what it stores, and nothing for anything else.</summary>
    public void ApplyChanges()
    {
        // Leaves when nothing is open, when the car has the change already, or when cash is short;
        // cash equal to the price is enough.
        if (change is not { IsOnCar: false } || Saved.Int(SavedKeys.Cash) < currentCustomizationPrice) return;
        change.Store();
        if (change.IsPaint) effectAudioSource.PlayOnce(visualPaintClip);
        else effectAudioSource.PlayOnce(World.Random.Pick(change is WheelChange ? wheelGunClips : installPartClips), 0.7f);
        Saved.Add(SavedKeys.Cash, -currentCustomizationPrice);
        TheManager.GetCurrentCarValues(true);
        BackButton();
        closedAt = Clock.RealTime;
    }
}
