/*
 * Previews vinyls and window tint on the car's materials and stores the chosen vinyl. Opening a
 * vinyl list loads its textures, finds the worn one among them and draws it, or the bare body if
 * none is worn here. Moving through the list comes back to UpdateShowingTexture, which changes the
 * materials but not Saved; StoreVinyl writes the choice. Window tint uses the same
 * tuningColorSetter, with a slider for opacity in place of a list.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Pictures over the paint, and darker panes.</summary>
public sealed partial class MainGarageManager
{
    public Slider tintSlider = null!;
    public string currentVinylFolder = "";              // the open list: Camouflage, Plain or Colorful

    /// <summary>
    /// An opacity of 0.5 puts the slider at 0.55.
    /// </summary>
    const float TintRange = 1.1f;                       // of the slider that sets the opacity of panes

    public void OpenVinyls() => OpenCamouflageVinyls();

    public void OpenCamouflageVinyls() => OpenVinylList("Camouflage", "CAMOUFLAGE VINYLS", 700);
    public void OpenPlainVinyls() => OpenVinylList("Plain", "PLAIN VINYLS", 600);
    public void OpenColorfulVinyls() => OpenVinylList("Colorful", "COLORFUL VINYLS", 700);

    void OpenVinylList(string folder, string title, int price)
    {
        OpenScreen("Vinyls", title, "Visual", "PAINT");
        LookAt(new(-130, -5, 0.2f, 1.1f, 9));
        // Folder and textures must both be set before WornVinyl runs, since it searches them.
        currentVinylFolder = folder;
        currentShowingTextures = [.. World.Assets.FindAll<Texture>("Showroom/Vinyls/" + folder)];
        SetPrice(TheManager.paintPrice(price));
        (tuningColorSetter.paintingType, tuningColorSetter.transparency) = ("vinyl", 1);
        currentArrayNumberToRemember = WornVinyl();
        // NoEntry is -1000, so a list without the worn vinyl starts at entry 0, the bare body. The
        // remembered number itself stays -1000 and can't match an entry.
        currentArrayNumber = Math.Max(0, currentArrayNumberToRemember);
        selectorDotsParent.IsShown = true;
        UpdateShowingTexture();
        if (currentArrayNumberToRemember == NoEntry) OfferInstall();
        else ShowAsOwned(paintedSprite);
        DisableSelectorArrow();
    }

    /// <summary>A bare body is the same in every list.</summary>
    int WornVinyl()
    {
        var (type, name) = (Saved.Text(currentCarID + SavedKeys.CurrentVinylType), Saved.Text(currentCarID + SavedKeys.CurrentVinylName));
        // The folder must match because a name is looked up only within its own list; "000" is
        // exempt, so a bare car finds its entry whichever list was stored with it. FindIndex gives
        // -1 for no match, which becomes NoEntry.
        int worn = type == currentVinylFolder || name == Bare ? Array.FindIndex(currentShowingTextures, picture => NameOf(picture) == name) : -1;
        return worn < 0 ? NoEntry : worn;
    }

    const string Bare = "000";

    /// <summary>
    /// "Plain/012" gives "012". Without a slash LastIndexOf is -1, the slice starts at 0 and the
    /// whole name remains.
    /// </summary>
    static string NameOf(Texture picture) => picture.Name[(picture.Name.LastIndexOf('/') + 1)..];

    /// <summary>The first of each list is the bare body, which has no colour to choose.</summary>
    public void UpdateShowingTexture()
    {
        // Entry 0 is drawn as no texture at all and doesn't index the array, so an empty list
        // shows a bare body too.
        bool isBare = currentArrayNumber == 0;
        colorSetterParent.IsShown = !isBare;
        foreach (var part in (ReadOnlySpan<Material>)[TheManager.carMainMaterial, TheManager.hoodMat, TheManager.roofMat, TheManager.spoilerMat])
            part.Vinyl = isBare ? null : currentShowingTextures[currentArrayNumber];
        bool isWorn = !isBare && currentArrayNumber == currentArrayNumberToRemember;
        // Only the worn vinyl comes back in its saved colour; another one starts white.
        tuningColorSetter.colorToSet = isWorn ? Saved.Colour(currentCarID + SavedKeys.CurrentVinylColor) : new(1, 1, 1);
        tuningColorSetter.SetThumpPositions();
        tuningColorSetter.ApplyColor();
    }

    void StoreVinyl(Colour colour)
    {
        Saved.Set(currentCarID + SavedKeys.CurrentVinylType, currentVinylFolder);
        Saved.Set(currentCarID + SavedKeys.CurrentVinylName, NameOf(currentShowingTextures[currentArrayNumber]));
        Store(SavedKeys.CurrentVinylColor, colour);
    }

    // ---- panes -----------------------------------------------------------------------------------------------------------

    public void OpenWindowTint()
    {
        OpenScreen("WindowTint", "WINDOW TINT", "Visual", "APPLY");
        LookAt(new(-130, -4, 0.5f, 0.6f, 9));
        tuningColorSetter.Begin("windows", TheManager.windowMat);
        // Begin comes first, because the opacity is read from the colour that the setter then
        // holds.
        tuningColorSetter.transparency = tuningColorSetter.color.A;
        tintSlider.Show(tuningColorSetter.transparency * TintRange);
        colorSetterParent.IsShown = tintSlider.IsShown = true;
        SetPrice(TheManager.paintPrice(200));
        ShowAsOwned(installedSprite);
    }
}
