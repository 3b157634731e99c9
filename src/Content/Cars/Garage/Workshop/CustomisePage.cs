using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that can be changed about the look of a car: first what, then how.</summary>
public sealed class CustomisePage : Element
{
    readonly MainGarageManager garage;
    readonly Workbench bench;

    public CustomisePage(MainGarageManager garage) : base("Customise")
    {
        this.garage = garage;
        this.Fill();
        var main = new AreaList("Areas", new("Paint", "paint", garage.OpenPaint), new("Metal", "metal", garage.OpenMetal),
            new("Vinyls", "vinyl", garage.OpenVinyls), new("Rims", "rims", garage.OpenRims), new("Tyres", "tyres", garage.OpenTires),
            new("Lights", "lights", garage.OpenLeds), new("Windows", "tint", garage.OpenWindowTint), new("Stance", "suspension", garage.OpenTuningStance));
        (garage.visualParent, garage.visualButtonsPivot, garage.allVisualButtons) = (main, main.Pivot, [main]);

        var paint = new AreaList("Paints", Area(PaintArea.Body, "car", garage.OpenFullPaint), Area(PaintArea.Hood, "paint", garage.OpenHoodPaint),
            Area(PaintArea.Roof, "paint", garage.OpenRoofPaint), Area(PaintArea.Spoiler, "paint", garage.OpenSpoilerPaint),
            Area(PaintArea.Rims, "rims", garage.OpenRimPaint), Area(PaintArea.Calipers, "wrench", garage.OpenCaliperPaint));
        var nothing = new Element("Nothing").Sized(0);          // the first of them stays hidden on the way back
        (garage.paintButtonsParent, garage.paintButtonsPivot, garage.allPaintButtons) = (paint, paint.Pivot, [nothing, paint]);

        var metal = new AreaList("Metals", Area(PaintArea.Body, "car", garage.OpenFullMetal), Area(PaintArea.Hood, "metal", garage.OpenHoodMetal),
            Area(PaintArea.Roof, "metal", garage.OpenRoofMetal), Area(PaintArea.Spoiler, "metal", garage.OpenSpoilerMetal),
            Area(PaintArea.Rims, "rims", garage.OpenRimMetal), Area(PaintArea.Calipers, "wrench", garage.OpenCaliperMetal));
        (garage.metalButtonsParent, garage.metalButtonsPivot, garage.allMetalButtons) = (metal, metal.Pivot, [metal]);

        garage.partsParent = new AreaList("Parts", new("Rims", "rims", garage.OpenRims), new("Tyres", "tyres", garage.OpenTires),
            new("Stance", "suspension", garage.OpenTuningStance));
        Add(main, paint, metal, nothing, garage.partsParent, bench = new Workbench(garage));
    }

    static AreaCard Area(PaintArea area, string icon, Action open) => new(area.Name, icon, open);

    protected override void Frame() => bench.IsShown = garage.IsAtWorkbench && garage.currentMenu != "Upgrade";
}
