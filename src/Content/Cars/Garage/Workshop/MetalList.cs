/*
 * Lists the metallic finishes of the showroom table as sheets with name and price. The sheets are
 * made once, in the constructor; the prices are written each time the list comes into view, since
 * they depend on the metal change that is open. Reaching a sheet by keys tries its metal on.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The finishes in metal, each with its price for the area that is being plated.</summary>
public sealed class MetalList : Grid
{
    readonly MainGarageManager garage;
    /// <summary>
    /// One pair for each finish, kept so that Enabled can write the price without building the
    /// sheet again.
    /// </summary>
    readonly List<(Text Price, int Multiplier)> prices = [];

    public MetalList(MainGarageManager garage) : base(2, 20, 14)
    {
        this.garage = garage;
        this.Hidden();
        foreach (var plan in ShowroomTable.Current.MetallicButtons) Add(Finish(plan));
    }

    Column Finish(MetalPlan plan)
    {
        var price = new Text("", TextStyle.Small, Palette.AsphaltLight);
        prices.Add((price, plan.PriceMultiplier));
        var sheet = new Sheet(plan.MetallicColor)
        {
            new MetallicButton { mgm = garage, metallicColor = plan.MetallicColor, metallic = plan.Metallic, priceMultiplier = plan.PriceMultiplier },
        }.High(60).Named(plan.Name);
        return new Column(6) { sheet, new Row(6) { new Text(plan.Name, TextStyle.SmallStrong), new Space(), price } };
    }

    protected override void Enabled()
    {
        // With any other change open the prices stay as they were, which is blank before the first
        // metal.
        if (garage.tuning.change is not MetalChange metal) return;
        foreach (var (price, multiplier) in prices) price.Value = $"{metal.PriceOf(multiplier):N0}";
    }

    /// <summary>A piece of metal with the light on it.</summary>
    sealed class Sheet : Element
    {
        public Sheet(Colour colour)
        {
            (Catches, IsFocusable, Clips, Skin) = (true, true, true, new Skin(Skin.Strip, colour));
            Add(new Shine(colour).Fill());
        }

        protected override void FocusGained(bool byKeys)
        {
            // Only keys try a metal on by focus alone. The MetallicButton found here is the one
            // Finish puts on the same sheet.
            if (byKeys) Object.Get<MetallicButton>().TryOn();
        }
    }

    sealed class Shine(Colour colour) : Element
    {
        protected override void Draw(Quads quads)
        {
            // The bands meet in the same tone, so no edge shows: light ends the first and starts
            // the second. Between 0.5 and 0.6 the bare metal is left.
            Colour clear = Palette.Pure.Fade(0), light = Palette.Pure.Fade(0.65f), less = Palette.Pure.Fade(0.3f);
            Band(0.05f, 0.33f, clear, light);
            Band(0.33f, 0.5f, light, clear);
            Band(0.6f, 0.8f, clear, less);
            Band(0.8f, 1, less, Blend.Linear(colour, Palette.Black, 0.35f).Fade(0.5f));
            quads.Box(Whole, Palette.Black.Fade(0.12f), 20, ring: 2);        // or white metal would be lost on the paper

            // Shares of the width become units: on a sheet 200 wide the first band starts at 10
            // and is 56 wide.
            void Band(float from, float to, Colour left, Colour right)
                => quads.Box(new(Rect.Width * from, 0, Rect.Width * (to - from), Rect.Height), Region.White, left, right, sideways: true);
        }
    }
}
