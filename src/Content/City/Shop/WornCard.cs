/*
 * Shows one slot of the outfit: the place, a portrait of what is worn there and its name. The
 * slot's helper holds the state and calls Show through Updated, which draws the portrait and name
 * afresh.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A part of the body and what is on it.</summary>
sealed class WornCard : Element
{
    const float Face = 130;

    readonly Element portrait = new("Portrait");
    readonly Text name = new("", TextStyle.SmallStrong) { Side = 0.5f };
    readonly DialogSkinSlotHelper slot;

    public WornCard(SkinSlot type, string place) : base(place)
    {
        // The helper still gets an icon to work with, but at size 0 it takes no room.
        var sign = new Icon("", 0);                         // a portrait says more
        slot = new DialogSkinSlotHelper { SlotType = type, Button = this, ItemIcon = sign, Updated = Show };
        Add(portrait.High(Face).Top(0).FullWidth(), sign);
        Add(slot);
        Add(new Column(2) { new Text(place, TextStyle.Small, Palette.AsphaltLight) { Side = 0.5f }, name }.Bottom(12).FullWidth(8, 8));
        this.On(Skin.Card).Clipped().Sized(172, Face + 68);
    }

    public DialogSlotHelper Slot => slot;

    void Show()
    {
        // Emptied before anything else, or the old portrait would stay under a new one, or remain
        // when nothing is worn any more.
        portrait.Object.Empty();
        var worn = slot.Worn;
        name.Value = worn?.ShopVariables.Name ?? "Nothing";
        if (worn == null) return;
        var face = new Portrait();
        portrait.Add(face.Fill());
        face.Show(worn);
    }
}
