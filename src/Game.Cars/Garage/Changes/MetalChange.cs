/*
 * Offers finishes in metal for one PaintArea. Begin loads the mixer with the car's finish and
 * leaves Tried empty, so the price is worked out with a multiplier of 0. Choose copies the
 * button's colour and metal into the mixer, applies them and refreshes the offer.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One of the finishes in metal. The car stays as it is until one is chosen.</summary>
public sealed class MetalChange : FinishChange
{
    /// <summary>Which finish the car wears to be looked at.</summary>
    public MetallicButton? Tried { get; private set; }

    public MetalChange(MainGarageManager garage, PaintArea area) : base(garage, area)
    {
        (Title, Install) = (area.Title + " METAL", "PLATE");
        Help = "Metal has flakes in it that catch the light. A finish costs more for a larger part.";
        (View, CloseUp) = (area.MetalView, area.CloseUp);
    }

    public override Element[] Tools => [Bench.metalSelectorParent];
    public override int Price => PriceOf(Tried?.priceMultiplier ?? 0);
    protected override Colour Chosen => Mixed.colorToSet;

    public int currentMetalPrice => Area.MetalPrice;
    /// <summary>
    /// A hood has a metal price of 10, so a multiplier of 5 hands 50 to Career.paintPrice.
    /// </summary>
    public int PriceOf(int multiplier) => Career.paintPrice(currentMetalPrice * multiplier);

    protected override void Begin()
    {
        Begin("metallicFull", "metallicSingle");
        Mixed.metallic = CarAssembly.FinishOf($"Current{Area.Parts[0]}Metallic", CarMaterials.paintMetallic);
        Tried = null;
    }

    public void Choose(MetallicButton finish)
    {
        (Mixed.colorToSet, Mixed.metallic, Tried) = (finish.metallicColor, finish.metallic, finish);
        Mixed.ApplyColor();
        // Not among Tools, so it is shown here once there is a finish to adjust, and Leave hides
        // it.
        Bench.softnessSlider.IsShown = true;
        Garage.offer.ShowOffer();
    }

    public override void Leave()
    {
        base.Leave();
        Bench.softnessSlider.IsShown = false;
    }
}
