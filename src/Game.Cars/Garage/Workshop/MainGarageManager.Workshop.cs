using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>In and out of the workshop, and what all its screens share. What each of them changes stands in the folder Changes.</summary>
public sealed partial class MainGarageManager
{
    public readonly Workshop workshop;

    /// <summary>The card that is open, and what is being changed. Between them one may have to choose a part of the car.</summary>
    public Job? job { get; private set; }
    public Change? change { get; private set; }

    public TuningColorSetter tuningColorSetter = null!;

    public Element visualParent = null!, visualButtonsPivot = null!, partsParent = null!;
    public Element[] allVisualButtons => [visualParent, partsParent];
    public Element paintButtonsParent => workshop.Paint.Spots!.Value.Parent;
    public Element metalButtonsParent => workshop.Metal.Spots!.Value.Parent;
    public Element paintButtonsPivot => workshop.Paint.Spots!.Value.Pivot;
    public Element metalButtonsPivot => workshop.Metal.Spots!.Value.Pivot;
    public Element[] allPaintButtons => [paintButtonsParent];
    public Element[] allMetalButtons => [metalButtonsParent];

    public Element colorSetterParent = null!, installButton = null!, installedSprite = null!, paintedSprite = null!, customizationCostParent = null!;
    public Element metalSelectorParent = null!;
    public Slider softnessSlider = null!, tintSlider = null!, brightnessSlider = null!;
    public Element tuningStanceParent = null!;
    public TuningStanceSetter tuningStanceSetter = null!;
    public Text installTextLabel = null!, customizationCostLabel = null!;

    const float Away = -200;                            // where lists of buttons wait, below their place

    public MainGarageManager() => workshop = new(this);

    /// <summary>One thing is being changed, in a panel beside the car.</summary>
    public bool IsAtWorkbench => page == GaragePage.Upgrade || change != null;

    bool IsCustomising => page is GaragePage.Visual or GaragePage.Parts;

    // ---- where one is, in words ----------------------------------------------------------------------------------------

    public string currentCustomizationName => change?.Title ?? "";
    public string currentCustomizationMenu => job == null ? "Main" : change == null ? job.Menu + "Main" : job.Menu;
    public string currentTuningType => change is { IsPart: true } ? "Parts" : "Visual";

    // ---- in ------------------------------------------------------------------------------------------------------------

    public void OpenVisual()
    {
        if (!IsOwned(scp.carID)) return;
        EnterWorkshop("CUSTOMIZE", GaragePage.Visual);
        FadeIn(visualParent);
    }

    /// <summary>What is bolted on, without the colours.</summary>
    public void OpenParts()
    {
        if (!IsOwned(scp.carID)) return;
        EnterWorkshop("PARTS", GaragePage.Parts);
        FadeIn(partsParent);
    }

    void EnterWorkshop(string title, GaragePage page)
    {
        StartRoutine(ChangeTitle(title));
        TakeShownCar();
        Show(page);
        Move(cameraCenter, y: 1);
    }

    public void Open(Job next)
    {
        if (next.Spots == null) Open(next.Changes[0]);
        else if (IsCustomising) ShowSpots(next);
    }

    /// <summary>One chooses a part of the car, at the car.</summary>
    void ShowSpots(Job next)
    {
        CloseJob();
        job = next;
        ShowTitle(next.Name.ToUpperInvariant());
        TweenCamera(-140, -4.5f, 0.2f, 0, 5);
        HideJobs();
        var (parent, pivot) = next.Spots!.Value;
        pivot.Shift = new(0, Away);
        Move(pivot, 0, 0.6f);
        parent.IsShown = true;
    }

    public void Open(Change next)
    {
        if (!IsCustomising) return;
        CloseJob();
        (job, change) = (workshop.Of(next), next);
        ShowTitle(job.Spots == null ? job.Name.ToUpperInvariant() : next.Title);
        TweenCamera(next.View.Yaw, next.View.Back, next.View.Up, next.View.Right, next.View.Pitch);
        HideJobs();
        foreach (var tool in next.Tools) tool.IsShown = true;
        installTextLabel.Value = next.Install;
        closedAt = double.NegativeInfinity;
        next.Open();
        ShowOffer();
        ChangeOpened.Raise();
        DisableSelectorArrow();
    }

    /// <summary>Raised when its tools are there.</summary>
    public Action? ChangeOpened;

    void HideJobs()
    {
        Hide(allVisualButtons);
        Move(visualButtonsPivot, Away, 0.4f);
    }

    // ---- out -----------------------------------------------------------------------------------------------------------

    /// <summary>One step: from the tools to the parts of the car, where one has chosen one, then to the cards, then to the cars.</summary>
    void LeaveCustomisation()
    {
        if (job == null)
        {
            LeaveWorkshop();
            return;
        }
        var (leftJob, left) = (job, change);
        CloseJob();
        if (left != null && leftJob.Spots != null)
        {
            ShowSpots(leftJob);
            ReturnCamera();
            return;
        }
        ShowPage();
        ShowTitle(page == GaragePage.Visual ? "CUSTOMIZE" : "PARTS");
        Move(visualButtonsPivot, 0, 0.6f);
        if (left is { IsPart: true }) TweenCamera(-140, cameraStartZ, 0, 0, 5);
        else ReturnCamera();
    }

    /// <summary>Whatever wasn't paid is undone.</summary>
    void CloseJob()
    {
        job?.Spots?.Parent.IsShown = false;
        var open = change;
        (job, change) = (null, null);
        if (open == null) return;
        Hide(open.Tools);
        Hide(installButton, customizationCostParent, paintedSprite, installedSprite);
        open.Leave();
    }

    /// <summary>To where one sees all that can be chosen.</summary>
    void ReturnCamera()
    {
        Turn(cameraCenter, x: 5, y: -140);
        Move(myCamera, 0, 0, cameraStartZ, 2, Ease.OutCubic, isLocal: true);
        Move(cameraCenter, y: 1, ease: Ease.OutCubic);
    }

    void LeaveWorkshop()
    {
        StartRoutine(ChangeTitle("GARAGE"));
        cameraRotateButton.Object.IsOn = true;
        TweenCamera(-140, cameraStartZ, 0, 0, 5);
        OpenCars();
    }
}
