/*
 * Builds three dialogs in its constructor: one for weapon slots, one for ability slots, one for
 * the outfit. Make pairs a slot helper with a SlotCard: a click on the card runs the helper's
 * OnClick, and the helper's Updated writes fresh words on the card. Open then ties the helpers to
 * their dialog, puts the dialog into its sheet and lists it in Panels. DialogPanelTypes says which
 * kinds of item a dialog is for.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks into which slot a weapon or an ability shall go, and shows what is worn.</summary>
sealed class SlotDialogs : ShopPopup
{
    const float Width = 172, Height = 164;
    const string Question = "Which slot?";
    const int FirstWeapon = 1;                              // the fists have no slot to give

    /// <summary>
    /// Open appends here, so the order is weapons, abilities, outfit.
    /// </summary>
    public readonly List<ShopDialogPanel> Panels = [];

    public SlotDialogs() : base("SlotDialogs", static () => ShopManager.Instance!.CloseDialogPanel())
    {
        // The second argument of Range is a count, not an end: with 6 slots it would be 5, which
        // gives the slots 1 to 5.
        var weapons = Enumerable.Range(FirstWeapon, WeaponBar.Slots - FirstWeapon)
            .Select(static slot => Make<DialogWeaponSlotHelper>(slot, Tell)).ToArray();
        foreach (var slot in weapons)                       // the keys that will draw them
        {
            // Counted from the slot's index, so slot 1 gets the key after Key.One, and Key.One
            // itself stays with index 0, which has no card here.
            slot.Button.Key = Key.One + slot.SlotIndex;
            slot.Button.Add(new KeyCap(slot.Button.Key).TopLeft(10, 10));
        }
        Open(new WeaponDialogPanel
        {
            Panel = Sheet(Question, "Weapons", Line(weapons, "Slots"), Keys()), DialogPanelTypes = [ItemsTypes.Weapon], DialogHelpers = weapons,
        });

        // Both groups count from 0, so an index alone doesn't tell which ability slot is meant.
        // The Active flag that Power sets has to be read with it.
        var used = Enumerable.Range(0, 3).Select(static slot => Power(slot, isActive: true)).ToArray();
        var silent = Enumerable.Range(0, 5).Select(static slot => Power(slot, isActive: false)).ToArray();
        Open(new SuperPowerDialogPanel
        {
            Panel = Sheet(Question, "Abilities", Said("At the press of a button"), Line(used, "Used"), Said("Always"), Line(silent, "Silent"), Keys()),
            DialogPanelTypes = [ItemsTypes.Ability], DialogHelpers = [.. used, .. silent],
        });
        Open(Outfit());
    }

    static SkinDialogPanel Outfit()
    {
        WornCard[] above =
        [
            new(SkinSlot.Hat, "Head"), new(SkinSlot.Glass, "Eyes"), new(SkinSlot.Mask, "Face"),
            new(SkinSlot.Body, "Jacket"), new(SkinSlot.ExternalBody, "Over it"),
        ];
        WornCard[] below =
        [
            new(SkinSlot.Hands, "Hands"), new(SkinSlot.LeftBracelet, "Left wrist"), new(SkinSlot.RightBracelet, "Right wrist"),
            new(SkinSlot.Thighs, "Legs"), new(SkinSlot.Foots, "Feet"), new(SkinSlot.LeftHuckle, "Ankle"),
        ];
        var (first, second) = (new Row(16), new Row(16));
        first.Add(above);
        second.Add(below);
        // Each WornCard has made its own helper already, so the dialog collects them from the
        // cards instead of calling Make.
        return new()
        {
            Panel = Sheet("What you wear", "Outfit", first, second, new Hints { { Key.Escape, "Back" } }), DialogPanelTypes = [ItemsTypes.Clothes, ItemsTypes.Accessory],
            DialogHelpers = [.. above.Concat(below).Select(static card => card.Slot)],
        };
    }

    /// <summary>
    /// Panel and DialogHelpers must be set before this is called, as it reads both. A helper left
    /// out of DialogHelpers would never learn here which dialog it belongs to.
    /// </summary>
    void Open(ShopDialogPanel dialog)
    {
        foreach (var slot in dialog.DialogHelpers) slot.DialogPanel = dialog;
        dialog.Panel.Add(dialog);
        Add(dialog.Panel);
        Panels.Add(dialog);
    }

    static DialogSuperpowerSlotHelper Power(int index, bool isActive)
    {
        // The words are "Free" when the slot holds no ability.
        var slot = Make<DialogSuperpowerSlotHelper>(index, static slot => slot.Ability?.ShopVariables.Name ?? "Free");
        slot.Active = isActive;
        return slot;
    }

    static string Tell(DialogWeaponSlotHelper helper)
    {
        // The order of the cases matters: a slot that has to be bought first says so whatever else
        // is true of it, then comes the name of the weapon in it, and only an empty one tells what
        // type it takes.
        var slot = helper.RelatedSlot;
        return helper.BuyFirst ? SlotWords.Shut
            : slot.WeaponInstance?.Name ?? SlotWords.Taking(slot.WeaponSlotType);
    }

    static T Make<T>(int index, Func<T, string> tells) where T : DialogSlotHelper, new()
    {
        var icon = new Icon("", 72);
        var slot = new T { SlotIndex = index, ItemIcon = icon };
        // The helper needs the card as its button and the card needs the helper's words, so both
        // are made first and joined afterwards. The words are worked out anew at each Updated, not
        // once here.
        var card = new SlotCard($"Slot {index}", icon);
        (slot.Button, slot.Updated) = (card, () => card.Tell(tells(slot)));
        card.Add(slot);
        card.Sized(Width, Height).Clickable(slot.OnClick);
        return slot;
    }

    static Element Line(IEnumerable<DialogSlotHelper> slots, string name)
    {
        var row = new Row(16).Named(name);
        foreach (var slot in slots) row.Add(slot.Button);
        return row;
    }

    static Hints Keys() => new() { { Key.MouseLeft, Key.Enter, "Choose" }, { Key.Escape, "Back" } };

    static Text Said(string words) => new(words, TextStyle.Small, Palette.AsphaltLight);

    static Element Sheet(string heading, string name, params ReadOnlySpan<Element> content)
    {
        var sheet = new Column(18) { new Text(heading, TextStyle.Heading) }.Named(name);
        sheet.Add(content);
        // Hidden from the start, so that building the dialogs shows none of them.
        return sheet.On(Skin.Floating).Padded(44, 40).Centre().Hidden();
    }
}
