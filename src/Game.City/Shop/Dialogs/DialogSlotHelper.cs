/*
 * Passes a click on a slot to its panel, as a purchase or a choice depending on BuyFirst, and
 * shows what the panel's UpdatePanel finds out about the slot.
 */
using RooftopRedline.Engine.Ui;

/// <summary>One slot of a dialog.</summary>
public class DialogSlotHelper : Component
{
    public ShopDialogPanel DialogPanel = null!;
    public bool BuyFirst;
    public int SlotIndex;
    public Element Button = null!;
    public Icon ItemIcon = null!;                           // what is in the slot now
    public Action? Updated;

    public void OnClick()
    {
        if (BuyFirst) DialogPanel.BuySlot(this);
        else DialogPanel.ProceedSlot(this);
    }

    public void UpdateSlot(bool IsAvailable, string? sprite)
    {
        Button.IsUsable = IsAvailable;
        // BestSlot takes a hidden icon for an empty slot.
        ItemIcon.IsShown = sprite != null;
        if (sprite != null) ItemIcon.Sign = sprite;
        Updated.Raise();
    }
}
