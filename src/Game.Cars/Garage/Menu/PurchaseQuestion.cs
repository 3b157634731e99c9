/*
 * Puts one question about a price on the screen and keeps the action that a yes will run. Ask
 * fills either the cash or the diamond labels and stores the action; ConfirmYes and BuyNo both end
 * the question through Close, which forgets it. No money moves here: the action handed to Ask has
 * to see to that.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The one question before money goes. Whoever asks says what a "yes" leads to.</summary>
public sealed class PurchaseQuestion(MainGarageManager garage) : GarageSection(garage)
{
    public Element buyConfirmationParent = null!, buyConfirmationPivot = null!;
    public Element cashPriceConfirmationParent = null!, diamondPriceConfirmationParent = null!;
    public Text buyBankLabel = null!, buyPriceLabel = null!, buyRestLabel = null!;
    public Text diamondConfirmBankLabel = null!, diamondConfirmPriceLabel = null!, diamondConfirmRestLabel = null!;

    /// <summary>
    /// Null until Ask and again after Close; a second Ask replaces it without running the first.
    /// </summary>
    Action? yes;

    public void Ask(int price, bool inDiamonds, Action yes)
    {
        this.yes = yes;
        var (cost, bank, restLabel) = inDiamonds ? (diamondConfirmPriceLabel, diamondConfirmBankLabel, diamondConfirmRestLabel)
            : (buyPriceLabel, buyBankLabel, buyRestLabel);
        // Read afresh for each question: with 5000 in hand and a price of 1200, the rest is 3800.
        // A price above the balance gives a negative rest.
        int has = Saved.Int(inDiamonds ? SavedKeys.Diamond : SavedKeys.Cash);
        (bank.Value, cost.Value, restLabel.Value) = ($"{has:N0}", $"{price:N0}", $"{has - price:N0}");
        (diamondPriceConfirmationParent.IsShown, cashPriceConfirmationParent.IsShown) = (inDiamonds, !inDiamonds);
        buyConfirmationParent.IsShown = true;
    }

    /// <summary>Whoever presses twice answers once.</summary>
    public void ConfirmYes()
    {
        // Taken aside because Close clears the field. Closing comes before the call, so a second
        // press finds null, and an action that asks a new question keeps its window open.
        var offered = yes;
        Close();
        offered?.Invoke();
    }

    public void BuyNo()
    {
        Close();
        Garage.bar.SetActiveAllButtons(true);
    }

    public void Close()
    {
        yes = null;
        buyConfirmationParent.IsShown = false;
    }
}
