using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// What the screens for looks share. Each puts a preview on the car at once; a confirmed purchase stores it, and leaving without one brings
/// back what was stored.
/// </summary>
public sealed partial class MainGarageManager
{
    public string currentCustomizationName = "";        // the title of the open screen says what a purchase stores
    public int currentCustomizationPrice;
    public TuningColorSetter tuningColorSetter = null!;

    public Element visualParent = null!, partsParent = null!, paintButtonsParent = null!, metalButtonsParent = null!;
    public Element visualButtonsPivot = null!, paintButtonsPivot = null!, metalButtonsPivot = null!;
    public Element[] allVisualButtons = [], allPaintButtons = [], allMetalButtons = [];

    public Element colorSetterParent = null!, installButton = null!, installedSprite = null!, paintedSprite = null!, customizationCostParent = null!;
    public Text installTextLabel = null!, customizationCostLabel = null!;
    public Element buyConfirmationParent1 = null!;

    public Sound visualPaintClip = null!;
    public Sound[] installPartClips = [];

    /// <summary>One thing is being changed, in a panel beside the car.</summary>
    public bool IsAtWorkbench => currentMenu == "Upgrade" || IsCustomising && currentCustomizationMenu is not ("Main" or "PaintMain" or "MetalMain");

    bool IsCustomising => currentMenu is "Visual" or "Parts";

    /// <summary>Places of the camera around a part, as `TweenCamera` takes them.</summary>
    readonly record struct View(float Yaw, float Back, float Up, float Right, float Pitch);

    void LookAt(View view) => TweenCamera(view.Yaw, view.Back, view.Up, view.Right, view.Pitch);

    void OpenScreen(string menu, string name, string type, string install)
    {
        (currentCustomizationMenu, currentCustomizationName, currentTuningType) = (menu, name, type);
        installTextLabel.Value = install;
        closedAt = double.NegativeInfinity;
        ShowTitle(menu switch { "Vinyls" => "VINYLS", "Leds" => "LIGHTS", "WindowTint" => "WINDOWS", "TuningStance" => "STANCE", _ => name });
        Hide(allVisualButtons);
        Hide(partsParent);
        Hide(paintedSprite, installedSprite);
        Move(visualButtonsPivot, Away, 0.4f);
    }

    void SetPrice(int price)
    {
        currentCustomizationPrice = price;
        customizationCostLabel.Value = $"{price:N0}";
    }

    /// <summary>The preview differs from what is on the car, and can be had for this.</summary>
    public void OfferInstall()
    {
        Hide(paintedSprite, installedSprite);
        installButton.IsShown = customizationCostParent.IsShown = true;
    }

    /// <summary>What one sees is what one has.</summary>
    void ShowAsOwned(Element mark)
    {
        Hide(installButton, customizationCostParent, paintedSprite, installedSprite);
        mark.IsShown = true;
    }
}
