using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Rims, tyres or vinyls, one of which is on the car. The arrows beside its name step through them.</summary>
public sealed class EntryList : Column
{
    readonly MainGarageManager garage;
    readonly Grid cards = new(2, 16);
    readonly Text name = new("", TextStyle.Strong);
    readonly ScrollView view;
    (ListChange? List, string Background) shown;

    public EntryList(MainGarageManager garage) : base(16)
    {
        this.garage = garage;
        this.Named("Entries").Growing().Hidden();
        garage.selectorDotsParent = this;
        garage.selectorUpArrow = Button.Round("left", () => garage.Selectorarrowbutton("left"));
        garage.selectorDownArrow = Button.Round("right", () => garage.Selectorarrowbutton("right"));
        garage.selectorUpArrow.IsFocusable = garage.selectorDownArrow.IsFocusable = false;
        view = new ScrollView(cards) { Bleed = 10 }.Growing();
        Add(view, new Row(14) { garage.selectorUpArrow, new Space(), name, new Space(), garage.selectorDownArrow });
        garage.EntryShown += Show;
    }

    void Show()
    {
        var list = (ListChange)garage.change!;
        if (shown != (list, list.Background)) Fill(list);
        int chosen = garage.currentArrayNumber;
        for (int i = 0; i < cards.Object.Children.Count; i++)
        {
            var entry = cards.Object.Children[i].Get<EntryCard>();
            (entry.IsChosen, entry.IsOwn) = (i == chosen, i == list.Own);
        }
        var card = cards.Object.Children[chosen].Get<EntryCard>();
        name.Value = card.Title;
        After(0.05f, () => BringIntoView(card));              // new cards have no place yet
        if (Screen.Focused is not { IsActive: true } focused || focused.IsWithin(cards) || !focused.IsWithin(this))
            Screen.FocusOn(card, Screen.FocusByKeys);
    }

    /// <summary>Nothing moves away under the pointer that has just chosen it.</summary>
    void BringIntoView(EntryCard card)
    {
        if (card.IsActive && !view.ScreenRect.Contains(card.ScreenRect.Centre)) view.CentreOn(card);
    }

    void Fill(ListChange list)
    {
        shown = (list, list.Background);
        cards.Object.Empty();
        for (int i = 0; i < list.Count; i++)
        {
            int place = i;
            var (picture, title) = list.Card(place);
            cards.Add(new EntryCard(title, picture, () => garage.Choose(place), garage.ConfirmationAskCustomization));
        }
    }
}
