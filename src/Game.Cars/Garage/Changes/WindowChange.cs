/*
 * Lets the player tint the panes of his car as one of the workshop's changes. Begin hands the
 * present colour to the mixer and sets the slider by its opacity, Store saves what was mixed, and
 * Wear puts the saved colour on both window materials alike.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Panes in any colour, from clear to dark.</summary>
public sealed class WindowChange : Change
{
    const float TintRange = 1.1f;                       // of the slider that sets the opacity of panes

    public WindowChange(MainGarageManager garage) : base(garage)
    {
        (Title, Install, View) = ("WINDOW TINT", "APPLY", new(-130, -4, 0.5f, 0.6f, 9));
        Help = "Dark panes hide who drives. From inside nothing changes.";
    }

    public override Element[] Tools => [Bench.colorSetterParent, Bench.tintSlider];
    public override bool IsPaint => true;
    public override int Price => Career.paintPrice(200);
    protected override object Look => CarMaterials.windowMat.Colour.Packed;

    protected override void Begin()
    {
        Mixed.Begin("windows", CarMaterials.windowMat);
        Mixed.transparency = Mixed.color.A;
        // The slider runs on a scale 1.1 times that of the opacity: panes at 0.5 put it at 0.55.
        Bench.tintSlider.Show(Mixed.transparency * TintRange);
    }

    public static void Wear(CarLook car) => CarMaterials.windowMat.Colour = CarMaterials.sideBackWindowMat.Colour
        = car.Colour(SavedKeys.CurrentWindowColor, car.Stock.stockWindowColor, mayBeClear: true);

    public override void Store() => Save(SavedKeys.CurrentWindowColor, Mixed.color);
}
