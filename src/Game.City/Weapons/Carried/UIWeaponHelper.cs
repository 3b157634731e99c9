using RooftopRedline.Engine.Ui;

namespace Game.Weapons;

/// <summary>Makes a button draw the weapon of one slot, or sell the slot. It belongs on the panel where the player chooses.</summary>
public sealed class UIWeaponHelper : Component
{
    public int RelatedSlotIndex;
    public Element? Button;                     // the element that carries it, if no other
    public required Icon WeaponIcon;
    public string EmptySlotIcon = "";

    public WeaponSlot RelatedSlot => PlayerManager.Instance.WeaponController.WeaponSet.Slots[RelatedSlotIndex];

    public bool SlotIsLocked => !RelatedSlot.Available;

    protected override void Created() => Button ??= Object.Get<Element>();

    protected override void Enabled() => UpdateImage();

    /// <summary>The fists have no template, yet they can be chosen.</summary>
    public void UpdateImage()
    {
        var weapon = RelatedSlot.WeaponInstance;
        Button!.IsUsable = weapon != null || SlotIsLocked;
        WeaponIcon.Sign = weapon?.image ?? (SlotIsLocked ? ShopManager.Instance!.ShopIcons.LockedSlotSprite : EmptySlotIcon);
    }

    public void OnClick()
    {
        if (SlotIsLocked)
        {
            WeaponDialogPanel.BuyWeaponSlot(RelatedSlot.BuyToUnlock!, UpdateImage);
            return;
        }
        PlayerManager.Instance.WeaponController.ChooseSlot(RelatedSlotIndex);
        WeaponManager.Instance?.CloseWeaponPanel();
    }
}
