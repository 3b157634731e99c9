/*
 * Lets the player try the hoods and spoilers made for his current car. Each opener collects the
 * parts of its kind and hands them to OpenBodyParts, which sets up screen, camera and list.
 * UpdateShowingPart then puts the part on show on the car through TheManager's current IDs, and
 * StorePreview saves those IDs when he buys.
 */
namespace Game.Cars;

/// <summary>Hoods and spoilers.</summary>
public sealed partial class MainGarageManager
{
    public SceneObject[] hoods = [], spoilers = [];     // for the car on show

    const string HoodScreen = "HOODS", SpoilerScreen = "SPOILERS";

    public void OpenHoods()
    {
        hoods = BodyParts("Hoods");
        OpenBodyParts(HoodScreen, hoods, TheManager.currentHoodID, new(-155, -3.7f, 0.45f, 0.6f, 5));
    }

    public void OpenSpoilers()
    {
        spoilers = BodyParts("Spoilers");
        OpenBodyParts(SpoilerScreen, spoilers, TheManager.currentSpoilerID, new(-20, -4, 0.5f, 0, 5));
    }

    SceneObject[] BodyParts(string kind)
    {
        TheManager.GetCurrentCarValues(false);
        return [.. World.Assets.FindAll<Template>(TheManager.BodyPartsOf(currentCarID, kind)).Select(static part => part.Prototype)];
    }

    void OpenBodyParts(string name, SceneObject[] parts, string fitted, View view)
    {
        OpenScreen("BodyParts", name, "Parts", "INSTALL");
        LookAt(view);
        ListParts(parts, fitted);
        // Comes last, because it hides the price that ListParts has just filled in: the fitted
        // part costs nothing.
        ShowAsOwned(installedSprite);
    }

    /// <summary>Shows what is on the car, and everything else that would fit.</summary>
    void ListParts(SceneObject[] parts, string fitted)
    {
        (currentShowingArray, fittedPart) = (parts, fitted);
        // FindIndex gives -1 if the fitted part is not in the list; Max turns that into 0, the
        // first part.
        currentArrayNumber = Math.Max(0, Array.FindIndex(parts, part => part.Get<PartProperties>().partNo == fitted));
        selectorDotsParent.IsShown = true;
        SetPrice(ShownPart.price);
        DisableSelectorArrow();
    }

    void UpdateShowingPart()
    {
        if (currentCustomizationName == HoodScreen) TheManager.currentHoodID = ShownPart.partNo;
        else TheManager.currentSpoilerID = ShownPart.partNo;
        TheManager.InstantiateCarParts(currentCarID, currentPartKeeper);
    }
}
