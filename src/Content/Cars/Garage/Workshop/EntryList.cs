using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Rims, tyres or vinyls, one of which is on the car. The arrows beside its name step through them.</summary>
public sealed class EntryList : Column
{
    static readonly string[] kinds = ["Camouflage", "Plain", "Colorful"];

    readonly MainGarageManager garage;
    readonly Tabs tabs = new Tabs(gap: 26).Turning(Key.Q, Key.E);
    readonly Grid cards = new(2, 16);
    readonly Text name = new("", TextStyle.Strong);
    readonly ScrollView view;
    string shown = "";

    public EntryList(MainGarageManager garage) : base(16)
    {
        this.garage = garage;
        this.Named("Entries").Growing().Hidden();
        garage.selectorDotsParent = this;
        tabs.Add("Camouflage");
        tabs.Add("Plain");
        tabs.Add("Colourful");
        tabs.Changed = Open;
        garage.selectorUpArrow = Button.Round("left", () => garage.Selectorarrowbutton("left"));
        garage.selectorDownArrow = Button.Round("right", () => garage.Selectorarrowbutton("right"));
        garage.selectorUpArrow.IsFocusable = garage.selectorDownArrow.IsFocusable = false;
        view = new ScrollView(cards) { Bleed = 10 }.Growing();
        Add(tabs, view, new Row(14) { garage.selectorUpArrow, new Space(), name, new Space(), garage.selectorDownArrow });
        garage.EntryShown += Show;
    }

    bool ListsVinyls => garage.currentCustomizationMenu == "Vinyls";

    void Open(int kind)
    {
        if (kinds[kind] == garage.currentVinylFolder) return;
        ((Action)(kind switch { 0 => garage.OpenCamouflageVinyls, 1 => garage.OpenPlainVinyls, _ => garage.OpenColorfulVinyls }))();
    }

    void Show()
    {
        // Parts are shown on the car, and tyres around the rims, that one has now.
        string list = ListsVinyls ? garage.currentVinylFolder : garage.currentCustomizationName switch
        {
            "TYRES" => "Tyres around " + TheManager.currentRimID,
            "RIMS" => "Rims",
            var parts => parts + " of " + garage.currentCarID,
        };
        if (list != shown) Fill(list);
        int chosen = garage.currentArrayNumber;
        for (int i = 0; i < cards.Object.Children.Count; i++) cards.Object.Children[i].Get<EntryCard>().IsChosen = i == chosen;
        var card = cards.Object.Children[chosen].Get<EntryCard>();
        name.Value = card.Title;
        After(0.05f, () => view.CentreOn(card));              // new cards have no place yet
        if (Screen.Focused is not { IsActive: true } focused || focused.IsWithin(cards) || !focused.IsWithin(this))
            Screen.FocusOn(card, Screen.FocusByKeys);
    }

    PartPortrait PortraitOf(string part) => garage.currentCustomizationName switch
    {
        "TYRES" => new RimPortrait(TheManager.currentRimID, part),
        "HOODS" => new BodyPartPortrait(garage.currentCarID, hood: part),
        "SPOILERS" => new BodyPartPortrait(garage.currentCarID, spoiler: part),
        _ => new RimPortrait(part),
    };

    void Fill(string list)
    {
        shown = list;
        tabs.IsShown = ListsVinyls;
        cards.Object.Empty();
        if (!ListsVinyls)
        {
            foreach (var part in garage.currentShowingArray)
            {
                var properties = part.Get<PartProperties>();
                Add(PortraitOf(properties.partNo), properties.name);
            }
            return;
        }
        tabs.Choose(Array.IndexOf(kinds, list));
        foreach (var vinyl in ShowroomTable.Current.Vinyls[list]) Add(new VinylSample($"Showroom/Vinyls/{list}/{vinyl.Name}"), vinyl.Title);

        void Add(Element picture, string title)
        {
            int place = cards.Object.Children.Count;
            cards.Add(new EntryCard(title, picture, () => garage.Choose(place), garage.ConfirmationAskCustomization));
        }
    }
}
