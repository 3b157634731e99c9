/*
 * Ties a dialog slot to the default controller's weapon slot at the same index.
 */
namespace Game.Weapons;

public sealed class DialogWeaponSlotHelper : DialogSlotHelper
{
    public WeaponSlot RelatedSlot => PlayerManager.Instance.DefaultWeaponController.WeaponSet.Slots[SlotIndex];
}
