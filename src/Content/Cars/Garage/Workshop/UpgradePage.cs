/*
 * Builds the page where one of six parts is chosen and bought up a level. The page makes the
 * labels, rings and buttons, then leaves them in the fields of each UpgradePart. Choose is the one
 * place where the choice changes, and it keeps card, ring, offer and figures on the same index. An
 * upgrade goes out through garage.upgrades.Ask, and CarImproved brings the answer back, upon which
 * the same part is chosen again.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Six parts to improve, and what the next level of the chosen one brings.</summary>
public sealed class UpgradePage : Element
{
    readonly MainGarageManager garage;
    readonly Grid cards = new(2, 18);
    readonly Element offers = new Element("Offers").High(81);
    /// <summary>
    /// AddPart fills this in step with the children of cards, so one index means the same part in
    /// both.
    /// </summary>
    readonly List<(RingGauge Ring, Element Offer)> parts = [];
    readonly AbilityFigures figures;
    /// <summary>
    /// Isn't reset when the page closes, so opening it again returns to the part chosen last. At
    /// first that is 0, the engine.
    /// </summary>
    int chosen;

    public UpgradePage(MainGarageManager garage) : base("Upgrade")
    {
        this.garage = garage;
        this.Fill().Hidden();
        var upgrades = garage.upgrades;
        upgrades.upgradeParent = this;
        figures = new AbilityFigures(garage).BottomLeft(56, 56);
        // The order of these calls gives each part its index, which Choose also passes to
        // figures.Show. Whoever reorders them changes which figures belong to which part.
        AddPart("Engine", "engine", upgrades.engine, upgrades.UpgradeEngine);
        AddPart("Turbo", "turbo", upgrades.turbo, upgrades.UpgradeTurbo);
        AddPart("Tyres", "tyres", upgrades.tires, upgrades.UpgradeTires);
        AddPart("Gearbox", "transmission", upgrades.transmission, upgrades.UpgradeTransmission);
        AddPart("Chassis", "chassis", upgrades.chassis, upgrades.UpgradeChassis);
        AddPart("Suspension", "suspension", upgrades.suspension, upgrades.UpgradeSuspension);
        upgrades.upgradeEffectArrow = new Icon("up", 72,
            Palette.Teal) { new ElementTween(Motion.Up, 0, 90, 0.8f) { Finished = upgrades.DisableUpgradeVisual } };
        upgrades.upgradeEffectParent = new Element("Better") { upgrades.upgradeEffectArrow }.Sized(0).Hidden();
        upgrades.upgradeEffectParent.IsTouchable = false;
        Add(figures, new Parts(cards, offers), upgrades.upgradeEffectParent);
        upgrades.CarImproved += () =>
        {
            // Choosing the same index again isn't idle: Choose has no early way out, so the
            // figures are shown anew.
            Choose(chosen);
            World.Audio.Play(SoundKit.Any("stats_rise"));
        };
    }

    void AddPart(string name, string icon, UpgradePart part, Action upgrade)
    {
        // Taken before the part joins the list, so it is the index that the part is about to get:
        // 0 for the engine, 5 for the suspension. The card's action keeps it.
        int place = parts.Count;
        void Ask() => garage.upgrades.Ask(part, upgrade);
        Text level = new("0", TextStyle.Small, Palette.AsphaltLight), price = new("", TextStyle.Button);
        var best = new Text("As good as it gets", TextStyle.SmallStrong, Palette.Teal);
        var ring = new RingGauge(icon);
        var tuned = new Row(5) { new Text("Times tuned", TextStyle.Small, Palette.AsphaltLight), level };
        var card = new PartCard(name, () => Choose(place), Ask) { EndsAtTop = true }.High(236);
        card.Add(new Column(6) { ring, new Text(name, TextStyle.Strong), new Either(best, tuned) }.Aligned(0.5f, 0.5f).Fill());
        cards.Add(card);
        var button = new Button("Upgrade", Ask) { Look = Button.Act }.With(new Icon("money", 26), price, new KeyCap(Key.Enter)).Fill();
        // All offers fill the same place and start hidden; Choose shows one of them.
        var offer = new Element(name) { button }.Fill().Hidden();
        offers.Add(offer);
        parts.Add((ring, offer));
        (part.levelLabel, part.priceLabel, part.maxObject, part.button, part.fillCircle) = (level, price, best, button, ring);
    }

    protected override void Enabled()
    {
        Choose(chosen);
        Screen.FocusOn(cards.Object.Children[chosen].Get<Element>(), Screen.UsesKeys);
    }

    void Choose(int part)
    {
        chosen = part;
        for (int i = 0; i < parts.Count; i++)
        {
            parts[i].Offer.IsShown = parts[i].Ring.IsRed = i == part;
            cards.Object.Children[i].Get<PartCard>().IsChosen = i == part;
        }
        figures.Show(part);
    }

    /// <summary>Shows the second one only while the first isn't there.</summary>
    sealed class Either : Element
    {
        readonly Element first, second;

        public Either(Element first, Element second)
        {
            (this.first, this.second) = (first, second);
            this.High(26);
            Add(first.Centre(), second.Centre());
        }

        /// <summary>
        /// Looked at in every frame because the first is switched from elsewhere: AddPart hands it
        /// out as maxObject.
        /// </summary>
        protected override void Frame() => second.IsShown = !first.IsShown;
    }

    sealed class Parts : SidePanel
    {
        public Parts(Element cards, Element offers) : base("Parts")
        {
            Heading.Value = "Upgrades";
            Add(cards, new Space(), offers);
        }
    }
}
