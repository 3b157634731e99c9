using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The one question before money goes. Whoever asks says what a "yes" leads to.</summary>
public sealed class PurchaseQuestion(MainGarageManager garage) : GarageSection(garage)
{
    public Element buyConfirmationParent = null!, buyConfirmationPivot = null!;
    public Element cashPriceConfirmationParent = null!, diamondPriceConfirmationParent = null!;
    public Text buyPriceLabel = null!, buyBankLabel = null!, diamondConfirmPriceLabel = null!, diamondConfirmBankLabel = null!;

    Action? yes;

    public void Ask(int price, bool inDiamonds, Action yes)
    {
        this.yes = yes;
        var (cost, bank) = inDiamonds ? (diamondConfirmPriceLabel, diamondConfirmBankLabel) : (buyPriceLabel, buyBankLabel);
        cost.Value = $"{price:N0}";
        bank.Value = $"{Saved.Int(inDiamonds ? SavedKeys.Diamond : SavedKeys.Cash):N0}";
        (diamondPriceConfirmationParent.IsShown, cashPriceConfirmationParent.IsShown) = (inDiamonds, !inDiamonds);
        buyConfirmationParent.IsShown = true;
    }

    /// <summary>Whoever presses twice answers once.</summary>
    public void ConfirmYes()
    {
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
