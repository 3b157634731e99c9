using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What the screens for looks share.</summary>
public sealed partial class MainGarageManager
{
    public int dotDistance = 80;                        // between the marks of a list

    public string currentCustomizationName = "";        // the title of the open screen says what a purchase stores
    public int currentCustomizationPrice, currentMetalPrice;
    public int currentArrayNumber, currentDirection;
    public int currentArrayNumberToRemember = -1000;    // the entry that the car wears already
    public SceneObject[] currentShowingArray = [];
    public Texture[] currentShowingTextures = [];
    public SceneObject[] selectorDots = [];

    public Element visualParent = null!, partsParent = null!, paintButtonsParent = null!, metalButtonsParent = null!;
    public Element visualButtonsPivot = null!, paintButtonsPivot = null!, metalButtonsPivot = null!, vinylButtonsPivot = null!;
    public Element[] allVisualButtons = [], allPaintButtons = [], allMetalButtons = [], allVinylButtons = [];

    public Element colorSetterParent = null!, metalSelectorParent = null!, rimSizeSetterParent = null!, tuningStanceParent = null!;
    public Slider softnessSlider = null!, tintSlider = null!, rimSizeBar = null!;
    public Element smallerRimButton = null!, largerRimButton = null!;

    public Element selectorDotsParent = null!, partSelectorDots = null!, selectorUpArrow = null!, selectorDownArrow = null!;
    public Template selectorDot = null!;

    public Element installButton = null!, installedSprite = null!, paintedSprite = null!, customizationCostParent = null!;
    public Text installTextLabel = null!, customizationCostLabel = null!;
    public Element buyConfirmationParent1 = null!;

    public Sound visualPaintClip = null!, bodyPartsSelectorClip = null!, visualSelectorClip = null!;
    public Sound[] installPartClips = [];

    // ---- rims, tyres and vinyls --------------------------------------------------------------------------------------

    public SceneObject[] showingRims = [], showingRimsFL = [], showingRimsFR = [], showingRimsRL = [], showingRimsRR = [];
    public SceneObject[] tires = [], tiresFL = [], tiresFR = [], tiresRL = [], tiresRR = [];
    public string[] tireIDs = [];
    public string selectedTireSizeID = "";
    public int currentTireSizeArrayNumber, currentRimSizeLevel;
    public bool rimEditing;
    public SceneObject[] hoods = [], spoilers = [];
    public Texture[] camouflageVinyls = [], plainVinyls = [], colorfulVinyls = [];
}
