using RooftopRedline.Engine.Ui;

namespace Game.Weapons;

/// <summary>Makes a button draw the weapon of one slot. It belongs on the panel where the player chooses.</summary>
public sealed class UIWeaponHelper : Component
{
    public int RelatedSlotIndex;
    public Element Button = null!;
    public Icon WeaponIcon = null!;
    public string EmptySlotIcon = "";

    public WeaponSlot RelatedSlot => PlayerManager.Instance.WeaponController.WeaponSet.Slots[RelatedSlotIndex];

    protected override void Enabled() => UpdateImage();

    /// <summary>The fists have no template, yet they can be chosen.</summary>
    public void UpdateImage()
    {
        var weapon = RelatedSlot.WeaponInstance;
        Button.IsUsable = weapon != null;
        WeaponIcon.Sign = weapon?.image ?? EmptySlotIcon;
    }

    public void OnClick()
    {
        PlayerManager.Instance.WeaponController.ChooseSlot(RelatedSlotIndex);
        WeaponManager.Instance?.CloseWeaponPanel();
    }
}
