using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One weapon on the wheel.</summary>
sealed class WheelSlot : Column
{
    readonly Icon sign = new("plus", 62);
    readonly Text words = new("", TextStyle.SmallStrong) { Side = 0.5f };

    public WheelSlot() : base(4)
    {
        Aside = 0.5f;
        Add(sign, words);
    }

    /// <summary>Guns say how many rounds there are, everything else its name.</summary>
    public void Show(WeaponSlot slot)
    {
        var weapon = slot.WeaponInstance;
        sign.Sign = weapon?.image ?? (slot.Available ? "plus" : ShopManager.Instance!.ShopIcons.LockedSlotSprite);
        Alpha = weapon == null ? 0.55f : 1;
        words.Value = weapon is RangedWeapon { IsFiniteAmmo: true } gun and not EnergyAmmoRangedWeapon ? $"{SlotWords.Rounds(gun)}"
            : weapon?.Name ?? "";
    }
}
