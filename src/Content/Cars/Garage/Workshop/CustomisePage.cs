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
            new("Lights", "lights", garage.OpenLeds), new("Windows", "tint", garage.OpenWindowTint),
            new("Stance", "suspension", garage.OpenTuningStance));
        (garage.visualParent, garage.visualButtonsPivot, garage.allVisualButtons) = (main, main.Pivot, [main]);

        var paint = new AreaSpots("Paints", Area(PaintArea.Body, CarPart.Body, garage.OpenFullPaint),
            Area(PaintArea.Hood, CarPart.Hood, garage.OpenHoodPaint),
            Area(PaintArea.Roof, CarPart.Roof, garage.OpenRoofPaint), Area(PaintArea.Spoiler, CarPart.Spoiler, garage.OpenSpoilerPaint),
            Area(PaintArea.Rims, CarPart.Wheel, garage.OpenRimPaint), Area(PaintArea.Calipers, CarPart.RearWheel, garage.OpenCaliperPaint));
        var nothing = new Element("Nothing").Sized(0);          // the first of them stays hidden on the way back
        (garage.paintButtonsParent, garage.paintButtonsPivot, garage.allPaintButtons) = (paint, paint.Pivot, [nothing, paint]);

        var metal = new AreaSpots("Metals", Area(PaintArea.Body, CarPart.Body, garage.OpenFullMetal),
            Area(PaintArea.Hood, CarPart.Hood, garage.OpenHoodMetal),
            Area(PaintArea.Roof, CarPart.Roof, garage.OpenRoofMetal), Area(PaintArea.Spoiler, CarPart.Spoiler, garage.OpenSpoilerMetal),
            Area(PaintArea.Rims, CarPart.Wheel, garage.OpenRimMetal), Area(PaintArea.Calipers, CarPart.RearWheel, garage.OpenCaliperMetal));
        (garage.metalButtonsParent, garage.metalButtonsPivot, garage.allMetalButtons) = (metal, metal.Pivot, [metal]);

        garage.partsParent = new AreaList("Parts", new("Rims", "rims", garage.OpenRims), new("Tyres", "tyres", garage.OpenTires),
            new("Hoods", "hood", garage.OpenHoods), new("Spoilers", "wing", garage.OpenSpoilers),
            new("Stance", "suspension", garage.OpenTuningStance));
        Add(main, paint, metal, nothing, garage.partsParent, bench = new Workbench(garage));
    }

    AreaSpot Area(PaintArea area, CarPart part, Action open) => new(garage, area.Name, part, open);

    protected override void Frame() => bench.IsShown = garage.IsAtWorkbench && garage.currentMenu != "Upgrade";
}
