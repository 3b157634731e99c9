/*
 * Ties a dialog slot to one skin slot, whose item is looked up on each read.
 */
namespace Game.Shop;

public sealed class DialogSkinSlotHelper : DialogSlotHelper
{
    public SkinSlot SlotType;

    /// <summary>What he wears there.</summary>
    public GameItem? Worn => StuffManager.ItemInSkinSlot(SlotType);
}
