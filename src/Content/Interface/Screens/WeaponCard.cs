/*
 * Shows one weapon slot as a card that is chosen by click or number key. UIWeaponHelper ties the
 * card to its slot and handles the click; the card itself writes name, mark and dimming whenever
 * it is enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One slot with the weapon in it, its name and its number.</summary>
sealed class WeaponCard : Card
{
    const float Empty = 0.4f;                   // how much is seen of it

    readonly Text name = new("", TextStyle.SmallStrong) { Side = 0.5f };
    readonly Element mark = new Element("InHand").On(new Skin(3, Palette.Red)).Sized(44, 6).Bottom(12);
    readonly UIWeaponHelper slot;

    public WeaponCard(int index) : base($"Slot {index + 1}")
    {
        var icon = new Icon("fists", 84);
        slot = new UIWeaponHelper { RelatedSlotIndex = index, Button = this, WeaponIcon = icon, EmptySlotIcon = "minus" };
        Add(slot);
        // Index 0 gets key 1, as in WeaponBar.
        Add(new KeyCap(Key.One + index).TopLeft(14, 14), icon.Centre(0, 8), name.Bottom(28), mark);
        this.Sized(176, 220).Clickable(slot.OnClick, Key.One + index);
    }

    /// <summary>
    /// An empty slot is never in hand, even if there is no current weapon: the pattern asks for an
    /// instance first.
    /// </summary>
    public bool IsInHand => slot.RelatedSlot.WeaponInstance is { } weapon && weapon == PlayerManager.Instance.WeaponController.CurrentWeapon;

    /// <summary>
    /// Runs on enabling, not in each frame, so a change made while the card is shown waits until
    /// the next time.
    /// </summary>
    protected override void Enabled()
    {
        name.Write($"{slot.RelatedSlot.WeaponInstance?.Name ?? "Empty"}");
        mark.IsShown = IsInHand;
        Alpha = slot.RelatedSlot.WeaponInstance == null ? Empty : 1;
    }
}
