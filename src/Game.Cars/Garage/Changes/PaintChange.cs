/*
 * Paints an area in any mixed colour at one price per area; loading, comparing and storing come
 * from FinishChange, which asks Chosen for the colour.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Any colour, with or without gloss.</summary>
public sealed class PaintChange : FinishChange
{
    public PaintChange(MainGarageManager garage, PaintArea area) : base(garage, area)
    {
        (Title, Install) = (area.Title + " PAINT", "PAINT");
        Help = "Gloss says how clearly lamps show in the paint: like water on the right, like chalk on the left.";
        (View, CloseUp) = (area.PaintView, area.CloseUp);
    }

    public override Element[] Tools => [Bench.colorSetterParent, Bench.softnessSlider];
    public override int Price => Career.paintPrice(Area.PaintPrice);
    protected override Colour Chosen => Mixed.color;

    /// <summary>Whoever paints over metal doesn't see it any more.</summary>
    protected override void Begin()
    {
        Begin("fullBody", "singlePart");
        // Store saves this value along with the colour, so a purchase also replaces the metal that
        // was stored.
        Mixed.metallic = 0;
    }
}
