/*
 * Turns named calls without arguments into one of the two Open overloads: a whole card goes in as
 * a Job, a single tool as a Change. A Job with spots on the car shows those spots first, and one
 * without them goes straight to its first change. Either way nothing opens unless the page is
 * Visual or Parts.
 */
namespace Game.Cars;

/// <summary>Each screen of the workshop by a name of its own.</summary>
public sealed partial class MainGarageManager
{
    public void OpenPaint() => Open(workshop.Paint);
    public void OpenFullPaint() => OpenPaint(PaintArea.Body);
    public void OpenRimPaint() => OpenPaint(PaintArea.Rims);
    public void OpenCaliperPaint() => OpenPaint(PaintArea.Calipers);
    public void OpenHoodPaint() => OpenPaint(PaintArea.Hood);
    public void OpenRoofPaint() => OpenPaint(PaintArea.Roof);
    public void OpenSpoilerPaint() => OpenPaint(PaintArea.Spoiler);

    public void OpenMetal() => Open(workshop.Metal);
    public void OpenFullMetal() => OpenMetal(PaintArea.Body);
    public void OpenRimMetal() => OpenMetal(PaintArea.Rims);
    public void OpenCaliperMetal() => OpenMetal(PaintArea.Calipers);
    public void OpenHoodMetal() => OpenMetal(PaintArea.Hood);
    public void OpenRoofMetal() => OpenMetal(PaintArea.Roof);
    public void OpenSpoilerMetal() => OpenMetal(PaintArea.Spoiler);

    public void OpenVinyls() => Open(workshop.Vinyls);
    /// <summary>
    /// Position alone picks the group, 0 for camouflage, 1 for plain and 2 for colourful, so
    /// reordering Changes would open the wrong one.
    /// </summary>
    public void OpenCamouflageVinyls() => Open(workshop.Vinyls.Changes[0]);
    public void OpenPlainVinyls() => Open(workshop.Vinyls.Changes[1]);
    public void OpenColorfulVinyls() => Open(workshop.Vinyls.Changes[2]);

    public void OpenRims() => Open(workshop.Get<RimChange>());
    public void OpenTires() => Open(workshop.Get<TireChange>());
    public void OpenHoods() => Open(workshop.Get<HoodChange>());
    public void OpenSpoilers() => Open(workshop.Get<SpoilerChange>());
    public void OpenTuningStance() => Open(workshop.Get<StanceChange>());
    public void OpenWindowTint() => Open(workshop.Get<WindowChange>());

    public void OpenLeds() => Open(workshop.Lights);
    public void OpenHeadLamps() => Open(workshop.Lights.Changes[1]);
    public void OpenBrakeLamps() => Open(workshop.Lights.Changes[2]);

    /// <summary>
    /// The area's place in PaintArea.All is also its place in Changes, so both must keep the same
    /// order. An area missing from All gives index -1.
    /// </summary>
    void OpenPaint(PaintArea area) => Open(workshop.Paint.Changes[Array.IndexOf(PaintArea.All, area)]);
    void OpenMetal(PaintArea area) => Open(workshop.Metal.Changes[Array.IndexOf(PaintArea.All, area)]);
}
