/*
 * Previews and stores rims and tyre sizes for the car on show. The rim and tyre screens both pass
 * through OpenWheels, which reads the car's size from TheManager before it lists the parts. After
 * that each choice goes into TheManager at once and ShowWheels has the wheels put on anew, while
 * Saved changes only in StoreWheels. The size is held as an id in selectedTireSizeID and as a
 * level in currentRimSizeLevel, and the size buttons set both.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Rims, and how large they are: the larger the rim, the flatter its tyre.</summary>
public sealed partial class MainGarageManager
{
    public SceneObject[] showingRims = [];
    public string selectedTireSizeID = "", fittedTireSizeID = "";
    public int currentRimSizeLevel;
    public Element rimSizeSetterParent = null!, smallerRimButton = null!, largerRimButton = null!;
    public Gauge rimSizeBar = null!;

    const int LargestRim = 6, MiddleRim = 3;
    const float SettlingSpeed = 0.55f;                  // metres per second by which the car drops onto its new wheels

    public void OpenRims()
    {
        if (showingRims.Length == 0) showingRims = [.. World.Assets.FindAll<Template>("Wheels/Rims").Select(static rim => rim.Prototype)];
        TheManager.GetCurrentCarValues(false);
        OpenWheels("RIMS", showingRims, TheManager.currentRimID);
        rimSizeSetterParent.IsShown = true;
    }

    void OpenWheels(string name, SceneObject[] parts, string fitted)
    {
        OpenScreen("Rims", name, "Parts", "INSTALL");
        LookAt(new(-130, -4.5f, 0.2f, 0, 5));
        selectedTireSizeID = TheManager.currentTireSizeID;
        currentRimSizeLevel = getRimSizeLevel(selectedTireSizeID);
        ShowRimSize();
        // On the rims screen IsFitted compares each later size with this one, so stepping away and
        // back shows the rim as installed again.
        fittedTireSizeID = selectedTireSizeID;
        ListParts(parts, fitted);
        ShowAsOwned(installedSprite);
    }

    public void LargerRimButton() => StepRimSize(1);
    public void SmallerRimButton() => StepRimSize(-1);

    void StepRimSize(int by)
    {
        // From level 6 a step of 1 would give 7, so it is dropped before anything changes.
        if (currentRimSizeLevel + by is < 0 or > LargestRim) return;
        currentRimSizeLevel += by;
        SetRimSize(getTireSizeID(currentRimSizeLevel));
        ShowOffer();
    }

    public void SetRimSize(string tireSizeID)
    {
        selectedTireSizeID = TheManager.currentTireSizeID = tireSizeID;
        ShowRimSize();
        ShowWheels();
    }

    /// <summary>Back to the size that the shop sold.</summary>
    public void UpdateTireSizeButton()
    {
        currentRimSizeLevel = getRimSizeLevel(scp.stockTireSizeID);
        SetRimSize(scp.stockTireSizeID);
        ShowOffer();
    }

    void ShowRimSize()
    {
        // One is added so that the smallest rim still fills a part of the bar: level 0 gives 1/7,
        // level 6 gives 7/7.
        rimSizeBar.Share = (currentRimSizeLevel + 1f) / (LargestRim + 1);
        (smallerRimButton.IsUsable, largerRimButton.IsUsable) = (currentRimSizeLevel > 0, currentRimSizeLevel < LargestRim);
    }

    /// <summary>
    /// "040" has no arm of its own: like an unknown id it falls through to level 3.
    /// </summary>
    public int getRimSizeLevel(string tireSizeID) => tireSizeID switch
    {
        "070" => 0, "060" => 1, "050" => 2, "030" => 4, "020" => 5, "010" => 6, _ => MiddleRim,
    };

    /// <summary>
    /// Turns a level back into its id: level 1 gives 7 - 1 = 6 and so "060", while a level outside
    /// 0 to 6 gives the middle size.
    /// </summary>
    public string getTireSizeID(int rimSizeLevel) => rimSizeLevel is < 0 or > LargestRim ? "040" : $"0{LargestRim + 1 - rimSizeLevel}0";

    public void UpdateShowingRim()
    {
        TheManager.currentRimID = ShownPart.partNo;
        ShowWheels();
    }

    /// <summary>They come with a turn, and the springs feel them.</summary>
    void ShowWheels()
    {
        var car = TheManager.carObject;
        TheManager.InstantiateWheels(car);
        car.Get<WheelsInView>().Turn();
        car.Get<Body>().Velocity -= Vector3.UnitY * SettlingSpeed;
    }

    void StoreWheels()
    {
        Saved.Set(currentCarID + SavedKeys.CurrentRimID, TheManager.currentRimID);
        // The inner assignment also hands the stored size to TheManager.
        Saved.Set(currentCarID + SavedKeys.CurrentTireSizeID, TheManager.currentTireSizeID = selectedTireSizeID);
    }
}
