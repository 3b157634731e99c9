/// <summary>Where a weapon's slot is chosen.</summary>
public sealed class WeaponDialogPanel : Component
{
    /// <summary>Asks whether the player wants the slot. What is done then shows him that it is his.</summary>
    public static void BuyWeaponSlot(GameItem weaponSlot, Action? additionalAction)
    {
        var shop = ShopManager.Instance!;
        bool canBuy = shop.ItemAvailableForBuy(weaponSlot) && shop.EnoughMoneyToBuyItem(weaponSlot);
        string offer = $"Do you realy want to buy {weaponSlot.ShopVariables.Name} for {ShopManager.PriceOf(weaponSlot)} gems?";
        UniversalYesNoPanel.Instance.DisplayOffer("Buy slot?", offer, Buy, revertButtonsColor: true, onNoAction: null, disableYesBitton: !canBuy);

        void Buy()
        {
            shop.Buy(weaponSlot);
            additionalAction.Raise();
        }
    }
}
