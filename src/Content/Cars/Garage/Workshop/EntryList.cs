/*
 * Shows the entries of the list change that is open, as cards in two columns. Choosing goes
 * through the selector, by card or by arrow; its EntryShown then leads back to Show, which marks
 * the cards, writes the name and moves the focus. Cards are built anew only when another list or
 * background is due.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Rims, tyres or vinyls, one of which is on the car. The arrows beside its name step through them.</summary>
public sealed class EntryList : Column
{
    readonly MainGarageManager garage;
    readonly EntrySelector selector;
    readonly Grid cards = new(2, 16);
    readonly Text name = new("", TextStyle.Strong);
    readonly ScrollView view;
    (ListChange? List, string Background) shown;

    public EntryList(MainGarageManager garage) : base(16)
    {
        (this.garage, selector) = (garage, garage.selector);
        this.Named("Entries").Growing().Hidden();
        selector.selectorDotsParent = this;
        selector.selectorUpArrow = Button.Round("left", () => selector.Selectorarrowbutton("left"));
        selector.selectorDownArrow = Button.Round("right", () => selector.Selectorarrowbutton("right"));
        selector.selectorUpArrow.IsFocusable = selector.selectorDownArrow.IsFocusable = false;
        view = new ScrollView(cards) { Bleed = 10 }.Growing();
        Add(view, new Row(14) { selector.selectorUpArrow, new Space(), name, new Space(), selector.selectorDownArrow });
        selector.EntryShown += Show;
    }

    void Show()
    {
        // EntryShown must come only while a ListChange is open: another kind fails at this cast,
        // and none at all fails at the next line.
        var list = (ListChange)garage.tuning.change!;
        // The background counts too, since the same list can be shown before another one and then
        // needs new cards.
        if (shown != (list, list.Background)) Fill(list);
        int chosen = selector.currentArrayNumber;
        for (int i = 0; i < cards.Object.Children.Count; i++)
        {
            // Chosen is what is being tried on, own is what the car has: one card can be both, and
            // Own may match no card.
            var entry = cards.Object.Children[i].Get<EntryCard>();
            (entry.IsChosen, entry.IsOwn) = (i == chosen, i == list.Own);
        }
        var card = cards.Object.Children[chosen].Get<EntryCard>();
        name.Value = list.Tried = card.Title;
        After(0.05f, () => BringIntoView(card));              // new cards have no place yet
        // The focus stays put only if it is on something active in this list beside the cards.
        // Otherwise it goes to the chosen card, so that keys carry on from there.
        if (Screen.Focused is not { IsActive: true } focused || focused.IsWithin(cards) || !focused.IsWithin(this))
            Screen.FocusOn(card, Screen.UsesKeys);
    }

    /// <summary>Nothing moves away under the pointer that has just chosen it.</summary>
    void BringIntoView(EntryCard card)
    {
        if (card.IsActive && !view.ScreenRect.Contains(card.ScreenRect.Centre)) view.CentreOn(card);
    }

    void Fill(ListChange list)
    {
        // Noted before the cards are made, so that the next Show with the same pair keeps them.
        shown = (list, list.Background);
        cards.Object.Empty();
        for (int i = 0; i < list.Count; i++)
        {
            // A copy for each card: the actions run later, and with i itself they would all see
            // list.Count.
            int place = i;
            var (picture, title) = list.Card(place);
            cards.Add(new EntryCard(title, picture, () => selector.Choose(place), garage.offer.ConfirmationAskCustomization));
        }
    }
}
