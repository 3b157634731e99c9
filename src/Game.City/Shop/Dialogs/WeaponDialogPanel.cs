/// <summary>Where a weapon's slot is chosen.</summary>
public sealed class WeaponDialogPanel : ShopDialogPanel
{
    /// <summary>A slot that still has to be bought can be chosen, too: that is how it is bought.</summary>
    protected override bool CheckAvailable(DialogSlotHelper helper, GameItem item)
    {
        if (helper is not DialogWeaponSlotHelper { RelatedSlot: var slot } || item is not GameItemWeapon weapon) return false;
        helper.BuyFirst = !slot.Available;
        return slot.WeaponSlotType == WeaponSlotTypes.Universal || slot.WeaponSlotType == WeaponController.GetTargetSlot(weapon.Model);
    }

    protected override string? GetImage(DialogSlotHelper helper)
        => helper.BuyFirst ? ShopManager.Instance!.ShopIcons.LockedSlotSprite
            : (helper as DialogWeaponSlotHelper)?.RelatedSlot.WeaponPrefab?.Prototype.Get<Weapon>().image;

    /// <summary>Whoever exchanges what he has in his hand wants to walk out with the new one in it.</summary>
    public override void ProceedSlot(DialogSlotHelper helper)
    {
        var weapons = PlayerManager.Instance.WeaponController;
        bool wasInHand = weapons.CurrentWeapon != null && weapons.CurrentWeapon == weapons.WeaponSet.Slots[helper.SlotIndex].WeaponInstance;
        StuffManager.Instance!.EquipWeapon(currItem as GameItemWeapon, helper.SlotIndex, equipOnly: false);
        if (wasInHand && !weapons.WeaponSlotIsEmpty(helper.SlotIndex)) weapons.ChooseSlot(helper.SlotIndex);
        Deinit();
    }

    public override void BuySlot(DialogSlotHelper helper)
    {
        if (helper is DialogWeaponSlotHelper { RelatedSlot.BuyToUnlock: { } slotItem }) BuyWeaponSlot(slotItem, additionalAction: null);
    }

    /// <summary>Asks whether the player wants the slot. What is done then shows him that it is his.</summary>
    public static void BuyWeaponSlot(GameItem weaponSlot, Action? additionalAction)
    {
        var shop = ShopManager.Instance!;
        bool canBuy = shop.ItemAvailableForBuy(weaponSlot) && shop.EnoughMoneyToBuyItem(weaponSlot);
        string offer = $"Do you realy want to buy {weaponSlot.ShopVariables.Name} for {ShopManager.PriceOf(weaponSlot)} gems?";
        if (!canBuy) offer += $" You have {PlayerInfoManager.Gems}.";
        UniversalYesNoPanel.Instance.DisplayOffer("Buy slot?", offer, Buy, revertButtonsColor: true, onNoAction: null, disableYesBitton: !canBuy);

        void Buy()
        {
            shop.Buy(weaponSlot);
            shop.UpdateDialogPanel(null);
            additionalAction.Raise();
        }
    }
}
