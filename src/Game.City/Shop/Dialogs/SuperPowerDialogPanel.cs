/// <summary>Where an ability's slot is chosen.</summary>
public sealed class SuperPowerDialogPanel : ShopDialogPanel
{
    /// <summary>
    /// The row has to match as well, since SlotIndex counts from 0 in both and alone doesn't tell
    /// them apart.
    /// </summary>
    protected override bool CheckAvailable(DialogSlotHelper helper, GameItem item)
        => helper is DialogSuperpowerSlotHelper slot && item is GameItemAbility ability && ability.IsActive == slot.Active;

    protected override string? GetImage(DialogSlotHelper helper) => (helper as DialogSuperpowerSlotHelper)?.Ability?.ShopVariables.ItemIcon;

    public override void ProceedSlot(DialogSlotHelper helper)
    {
        if (currItem is not GameItemAbility ability) return;
        StuffManager.Instance!.EquipAbility(ability, helper.SlotIndex);
        // Unlike EquipWeapon, EquipAbility makes no such call itself.
        ShopManager.Instance!.UpdateInfo();
        Deinit();
    }
}
