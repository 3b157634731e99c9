/*
 * Shows one weapon slot as a card and tells LookedAt when the player turns to it. Refresh reads
 * the slot and stores portrait, title and words, which the listener takes from the card instead of
 * asking the slot again. It runs on enabling, and once more when a locked slot opens; a change of
 * any other kind waits for the next enabling.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One slot: its key, the weapon in it and how many rounds that has.</summary>
sealed class WeaponCard : Card
{
    /// <summary>
    /// One for each slot, by index: 0 to 6 are valid, and a higher one throws when the card is
    /// built.
    /// </summary>
    static readonly Colour[] tints =
    [
        Colour.FromHex(0xF2CFB4), Colour.FromHex(0xF2DDA0), Colour.FromHex(0xD0E2DC), Colour.FromHex(0xD6DCE6),
        Colour.FromHex(0xE2DACB), Colour.FromHex(0xDDD8EA), Colour.FromHex(0xCFE0C4),
    ];

    /// <summary>
    /// Called with the card after its texts are up to date. A single listener is meant: the panel
    /// assigns it.
    /// </summary>
    public Action<WeaponCard>? LookedAt;

    readonly int index;
    readonly Picture picture = new("", Fit.Contain);
    readonly Icon sign = new("lock", 56, Palette.Steel);
    readonly Text name = new("", TextStyle.SmallStrong), amount = new("", TextStyle.Small, Palette.AsphaltLight);
    readonly Element mark = new Element("InHand").On(new Skin(3, Palette.Red)).Sized(44, 6).Bottom(0);
    readonly UIWeaponHelper slot;
    /// <summary>
    /// The lock as Refresh last saw it, so that Frame can notice the purchase.
    /// </summary>
    bool wasLocked;

    public WeaponCard(int index) : base($"Slot {index + 1}")
    {
        this.index = index;
        slot = new UIWeaponHelper { RelatedSlotIndex = index, Button = this, WeaponIcon = sign, EmptySlotIcon = "plus" };
        Add(slot);
        Add(new Column
        {
            new Element("Head") { sign.Centre(), picture.Fill(12, 10, 12, 10), new KeyCap(Key.One + index).TopLeft(12, 12), mark }
                .On(new Skin(0, Tint)).High(132),
            new Column(2) { name, amount }.Padded(16, 12),
        }.Fill());
        // Index 0 answers to key One, the same as the cap in the corner shows.
        this.Sized(196, 212).Clickable(slot.OnClick, Key.One + index);
    }

    public Colour Tint => tints[index];
    public Texture? Portrait { get; private set; }
    public string Sign => sign.Sign;
    public string Title { get; private set; } = "";
    public string Words { get; private set; } = "";

    /// <summary>
    /// An empty slot is never in hand, even if the hero holds nothing and both sides would be null.
    /// </summary>
    public bool IsInHand => slot.RelatedSlot.WeaponInstance is { } weapon && weapon == PlayerManager.Instance.WeaponController.CurrentWeapon;

    protected override void Enabled() => Refresh();

    /// <summary>What is in a slot changes while the panel is closed, except that a locked one may be bought here.</summary>
    protected override void Frame()
    {
        // Passes only in the frame where the lock has gone: Refresh then clears wasLocked, and the
        // next frame stops here.
        if (!wasLocked || slot.SlotIsLocked) return;
        Refresh();
        LookedAt?.Invoke(this);
    }

    void Refresh()
    {
        var weapon = slot.RelatedSlot.WeaponInstance;
        wasLocked = slot.SlotIsLocked;
        // A weapon without a prefab gets the picture of fists. If there is no portrait, the sign
        // takes its place.
        Portrait = weapon == null ? null : World.Assets.Find<Texture>($"Interface/Pictures/Weapons/{slot.RelatedSlot.WeaponPrefab?.Name ?? "Fists"}");
        picture.Texture = Portrait;
        (picture.IsShown, sign.IsShown) = (Portrait != null, Portrait == null);
        mark.IsShown = IsInHand;
        (Title, Words) = (SlotWords.Title(slot.RelatedSlot), SlotWords.About(slot.RelatedSlot));
        name.Value = Title;
        amount.Value = wasLocked ? SlotWords.Shut
            : weapon == null ? SlotWords.Taking(slot.RelatedSlot.WeaponSlotType) : Rounds(weapon);
    }

    /// <summary>
    /// The first arm that fits wins, so guns that don't use up rounds are answered before any are
    /// counted.
    /// </summary>
    static string Rounds(Weapon weapon) => weapon switch
    {
        EnergyAmmoRangedWeapon => "Costs breath",
        RangedWeapon { IsFiniteAmmo: false } => "Never empty",
        RangedWeapon gun => SlotWords.Rounds(gun) switch
        {
            0 => "Out of rounds",
            1 => "1 round",
            var count => $"{count} rounds",
        },
        _ => "At arm's length",
    };

    protected override void PointerEntered(Pointer pointer)
    {
        base.PointerEntered(pointer);
        if (pointer.Change != Vector2.Zero) LookedAt?.Invoke(this);         // or the card came up beneath a mouse at rest
    }

    protected override void FocusGained(bool byKeys)
    {
        base.FocusGained(byKeys);
        // Focus that comes otherwise is left out; the mouse reports through PointerEntered.
        if (byKeys) LookedAt?.Invoke(this);
    }
}
