/*
 * Previews paint and metal on six areas of the car. OpenPaint and OpenMetal without arguments
 * slide in the list of areas; the overloads with an area open a screen for it and point the colour
 * setter at its material. Colour, softness and metallic then wait in that setter until
 * StorePreview saves them, finding the area again by its title.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Six areas of the car, each in any colour or in metal.</summary>
public sealed partial class MainGarageManager
{
    public Slider softnessSlider = null!;
    public Element metalSelectorParent = null!;
    /// <summary>
    /// The area's price before the multiplier of a finish and before TheManager.paintPrice;
    /// ChooseMetal applies both.
    /// </summary>
    public int currentMetalPrice;

    public void OpenPaint() => OpenAreas("PaintMain", "PAINT", paintButtonsParent, paintButtonsPivot);
    public void OpenMetal() => OpenAreas("MetalMain", "METAL", metalButtonsParent, metalButtonsPivot);

    void OpenAreas(string menu, string title, Element list, Element pivot)
    {
        (currentTuningType, currentCustomizationMenu) = ("Visual", menu);
        ShowTitle(title);
        TweenCamera(-140, -4.5f, 0.2f, 0, 5);
        Hide(allVisualButtons);
        Move(visualButtonsPivot, Away, 0.4f);
        // Put away first, so that the move to 0 below slides the list in from there whatever its
        // last place was.
        pivot.Shift = new(0, Away);
        Move(pivot, 0, 0.6f);
        list.IsShown = true;
    }

    // ---- any colour ----------------------------------------------------------------------------------------------------

    public void OpenFullPaint() => OpenPaint(PaintArea.Body, new(-140, -4, 0.2f, 1, 5));
    public void OpenRimPaint() => OpenPaint(PaintArea.Rims, new(-120, -4, 0.2f, 1, 5));
    public void OpenCaliperPaint() => OpenPaint(PaintArea.Calipers, new(-100, -4.5f, 0.2f, 0.8f, 5));
    public void OpenHoodPaint() => OpenPaint(PaintArea.Hood, new(-155, -4, 0.45f, 0.6f, 5));
    public void OpenRoofPaint() => OpenPaint(PaintArea.Roof, new(-140, -2.5f, 1, 0, 5));
    public void OpenSpoilerPaint() => OpenPaint(PaintArea.Spoiler, new(-20, -4.5f, 0.5f, 0, 5));

    void OpenPaint(PaintArea area, View view)
    {
        OpenScreen("Paint", area.PaintTitle, "Visual", "PAINT");
        Hide(allPaintButtons);
        LookAt(view);
        // The body has a mode of its own in the setter; the other five areas share one. OpenMetal
        // divides them the same way.
        tuningColorSetter.Begin(area == PaintArea.Body ? "fullBody" : "singlePart", area.Material);
        BeginSoftness(area);
        // Paint is never metallic. StoreFinish saves this 0 too, so buying paint for a plated area
        // takes the metal off.
        tuningColorSetter.metallic = 0;
        Move(paintButtonsPivot, Away, 0.5f);
        colorSetterParent.IsShown = softnessSlider.IsShown = true;
        ShowAsOwned(paintedSprite);
        SetPrice(TheManager.paintPrice(area.PaintPrice));
    }

    void BeginSoftness(PaintArea area)
    {
        // The first part speaks for the whole area, since StoreFinish gives all its parts the same
        // finish. The stock value is for a car with nothing saved.
        tuningColorSetter.softness = TheManager.FinishOf($"Current{area.Parts[0]}Softness", scp.stockBodySoftness, least: 0.75f);
        // Spreads softness from 0.75 to 1 over the whole slider: 0.97, as SetCarPrefs stores it,
        // shows as 0.88.
        softnessSlider.Show((tuningColorSetter.softness - 0.75f) * 4);
    }

    // ---- metal -----------------------------------------------------------------------------------------------------------

    public void OpenFullMetal() => OpenMetal(PaintArea.Body, new(-140, -4, 0.2f, 0.7f, 5));
    public void OpenRimMetal() => OpenMetal(PaintArea.Rims, new(-120, -4, 0.2f, 0.6f, 5));
    public void OpenHoodMetal() => OpenMetal(PaintArea.Hood, new(-155, -3.7f, 0.45f, 0.6f, 5));
    public void OpenRoofMetal() => OpenMetal(PaintArea.Roof, new(-140, -3, 0.9f, 0, 5));
    public void OpenSpoilerMetal() => OpenMetal(PaintArea.Spoiler, new(-20, -4, 0.5f, 0, 5));
    public void OpenCaliperMetal() => OpenMetal(PaintArea.Calipers, new(-100, -4, 0.2f, 0.7f, 5));

    /// <summary>The car stays as it is until one of the finishes is chosen.</summary>
    void OpenMetal(PaintArea area, View view)
    {
        OpenScreen("Metal", area.MetalTitle, "Visual", "PLATE");
        Hide(allMetalButtons);
        LookAt(view);
        Move(metalButtonsPivot, Away, 0.5f);
        tuningColorSetter.Begin(area == PaintArea.Body ? "metallicFull" : "metallicSingle", area.Material);
        BeginSoftness(area);
        tuningColorSetter.metallic = TheManager.FinishOf($"Current{area.Parts[0]}Metallic", TheManager.paintMetallic);
        // Only remembered here; no price is offered before a finish is chosen.
        currentMetalPrice = area.MetalPrice;
        metalSelectorParent.IsShown = true;
        ShowAsOwned(paintedSprite);
    }

    /// <summary>
    /// The finish goes into colorToSet, which is the colour StorePreview takes for metal, whereas
    /// for paint it takes the picked one.
    /// </summary>
    public void ChooseMetal(MetallicButton finish)
    {
        (tuningColorSetter.colorToSet, tuningColorSetter.metallic) = (finish.metallicColor, finish.metallic);
        tuningColorSetter.ApplyColor();
        softnessSlider.IsShown = true;
        // The multiplier goes in before paintPrice, so whatever that does to a price acts on the
        // finish's full amount.
        SetPrice(TheManager.paintPrice(currentMetalPrice * finish.priceMultiplier));
        OfferInstall();
    }
}
