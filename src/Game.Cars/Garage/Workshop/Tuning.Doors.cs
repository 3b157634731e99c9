/*
 * Gives the workshop's screens named entry points that fetch a Job or a Change from
 * Garage.workshop and pass it to the matching Open overload. A Job leads to its spots on the car,
 * or to its first change if it has none; a Change opens its tools directly. Both need the garage
 * to be on the Visual or Parts page, and otherwise the call has no effect.
 */
namespace Game.Cars;

/// <summary>Each screen of the workshop by a name of its own.</summary>
public sealed partial class Tuning
{
    public void OpenPaint() => Open(Garage.workshop.Paint);
    public void OpenFullPaint() => OpenPaint(PaintArea.Body);
    public void OpenRimPaint() => OpenPaint(PaintArea.Rims);
    public void OpenCaliperPaint() => OpenPaint(PaintArea.Calipers);
    public void OpenHoodPaint() => OpenPaint(PaintArea.Hood);
    public void OpenRoofPaint() => OpenPaint(PaintArea.Roof);
    public void OpenSpoilerPaint() => OpenPaint(PaintArea.Spoiler);

    public void OpenMetal() => Open(Garage.workshop.Metal);
    public void OpenFullMetal() => OpenMetal(PaintArea.Body);
    public void OpenRimMetal() => OpenMetal(PaintArea.Rims);
    public void OpenCaliperMetal() => OpenMetal(PaintArea.Calipers);
    public void OpenHoodMetal() => OpenMetal(PaintArea.Hood);
    public void OpenRoofMetal() => OpenMetal(PaintArea.Roof);
    public void OpenSpoilerMetal() => OpenMetal(PaintArea.Spoiler);

    public void OpenVinyls() => Open(Garage.workshop.Vinyls);
    public void OpenCamouflageVinyls() => Open(Garage.workshop.Vinyls.Changes[0]);
    public void OpenPlainVinyls() => Open(Garage.workshop.Vinyls.Changes[1]);
    public void OpenColorfulVinyls() => Open(Garage.workshop.Vinyls.Changes[2]);

    public void OpenRims() => Open(Garage.workshop.Get<RimChange>());
    public void OpenTires() => Open(Garage.workshop.Get<TireChange>());
    public void OpenHoods() => Open(Garage.workshop.Get<HoodChange>());
    public void OpenSpoilers() => Open(Garage.workshop.Get<SpoilerChange>());
    public void OpenTuningStance() => Open(Garage.workshop.Get<StanceChange>());
    public void OpenWindowTint() => Open(Garage.workshop.Get<WindowChange>());

    public void OpenLeds() => Open(Garage.workshop.Lights);
    /// <summary>
    /// Head lamps are entry 1 and brake lamps entry 2 of the lights, so the order of Changes there
    /// must stay as it is.
    /// </summary>
    public void OpenHeadLamps() => Open(Garage.workshop.Lights.Changes[1]);
    public void OpenBrakeLamps() => Open(Garage.workshop.Lights.Changes[2]);

    /// <summary>
    /// Finds the change by the area's index in PaintArea.All, so Paint.Changes has to hold one
    /// entry for each area in that same order.
    /// </summary>
    void OpenPaint(PaintArea area) => Open(Garage.workshop.Paint.Changes[Array.IndexOf(PaintArea.All, area)]);
    void OpenMetal(PaintArea area) => Open(Garage.workshop.Metal.Changes[Array.IndexOf(PaintArea.All, area)]);
}
