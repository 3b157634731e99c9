using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>In and out of the workshop, and what all its screens share. What each of them changes stands in the folder Changes.</summary>
public sealed partial class Tuning(MainGarageManager garage) : GarageSection(garage)
{
    /// <summary>The card that is open, and what is being changed. Between them one may have to choose a part of the car.</summary>
    public Job? job { get; private set; }
    public Change? change { get; private set; }

    public Element visualParent = null!, visualButtonsPivot = null!, partsParent = null!;
    public Element[] allVisualButtons => [visualParent, partsParent];
    public Element paintButtonsParent => Garage.workshop.Paint.Spots!.Value.Parent;
    public Element metalButtonsParent => Garage.workshop.Metal.Spots!.Value.Parent;
    public Element paintButtonsPivot => Garage.workshop.Paint.Spots!.Value.Pivot;
    public Element metalButtonsPivot => Garage.workshop.Metal.Spots!.Value.Pivot;
    public Element[] allPaintButtons => [paintButtonsParent];
    public Element[] allMetalButtons => [metalButtonsParent];

    const float Admired = 2.5f;                         // seconds
    const float Away = -200;                            // where lists of buttons wait, below their place

    /// <summary>One thing is being changed, in a panel beside the car.</summary>
    public bool IsAtWorkbench => Garage.page == GaragePage.Upgrade || change != null;

    bool IsCustomising => Garage.page is GaragePage.Visual or GaragePage.Parts;

    // ---- where one is, in words ----------------------------------------------------------------------------------------

    public string currentCustomizationName => change?.Title ?? "";
    public string currentCustomizationMenu => job == null ? "Main" : change == null ? job.Menu + "Main" : job.Menu;
    public string currentTuningType => change is { IsPart: true } ? "Parts" : "Visual";

    // ---- in ------------------------------------------------------------------------------------------------------------

    public void OpenVisual()
    {
        if (!Cars.IsOwn) return;
        EnterWorkshop("CUSTOMIZE", GaragePage.Visual);
        visualParent.FadeIn();
    }

    /// <summary>What is bolted on, without the colours.</summary>
    public void OpenParts()
    {
        if (!Cars.IsOwn) return;
        EnterWorkshop("PARTS", GaragePage.Parts);
        partsParent.FadeIn();
    }

    void EnterWorkshop(string title, GaragePage page)
    {
        StartRoutine(Garage.bar.ChangeTitle(title));
        Cars.TakeShownCar();
        Garage.Show(page);
        Rig.cameraCenter.Move(y: 1);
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
        Garage.bar.ShowTitle(next.Name.ToUpperInvariant());
        Rig.TweenCamera(-140, -4.5f, 0.2f, 0, 5);
        HideJobs();
        var (parent, pivot) = next.Spots!.Value;
        pivot.Shift = new(0, Away);
        pivot.Rise(0, 0.6f);
        parent.IsShown = true;
    }

    public void Open(Change next)
    {
        if (!IsCustomising) return;
        CloseJob();
        (job, change) = (Garage.workshop.Of(next), next);
        Garage.bar.ShowTitle(job.Spots == null ? job.Name.ToUpperInvariant() : next.Title);
        Rig.TweenCamera(next.View.Yaw, next.View.Back, next.View.Up, next.View.Right, next.View.Pitch);
        HideJobs();
        foreach (var tool in next.Tools) tool.IsShown = true;
        next.Open();
        Garage.offer.Begin(next);
        ChangeOpened.Raise();
        Garage.selector.DisableSelectorArrow();
    }

    /// <summary>Raised when its tools are there.</summary>
    public Action? ChangeOpened;

    void HideJobs()
    {
        visualParent.IsShown = partsParent.IsShown = false;
        visualButtonsPivot.Rise(Away, 0.4f);
    }

    // ---- out -----------------------------------------------------------------------------------------------------------

    /// <summary>One step: from the tools to the parts of the car, where one has chosen one, then to the cards, then to the cars.</summary>
    internal void LeaveCustomisation()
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
        Garage.ShowPage();
        Garage.bar.ShowTitle(Garage.page == GaragePage.Visual ? "CUSTOMIZE" : "PARTS");
        visualButtonsPivot.Rise(0, 0.6f);
        if (Garage.offer.IsPaid) StartRoutine(AdmireIt(left));
        else StepBackFrom(left);
    }

    /// <summary>Whoever has bought a spoiler wants to see it, and not the bonnet.</summary>
    IEnumerator<Wait> AdmireIt(Change? bought)
    {
        yield return Wait.ForRealSeconds(Admired);
        if (job == null && IsCustomising) StepBackFrom(bought);
    }

    void StepBackFrom(Change? left)
    {
        if (left is { IsPart: true }) Rig.TweenCamera(-140, Rig.cameraStartZ, 0, 0, 5);
        else ReturnCamera();
    }

    /// <summary>Whatever wasn't paid is undone.</summary>
    internal void CloseJob()
    {
        job?.Spots?.Parent.IsShown = false;
        var open = change;
        (job, change) = (null, null);
        if (open == null) return;
        foreach (var tool in open.Tools) tool.IsShown = false;
        Garage.offer.Hide();
        open.Leave();
    }

    /// <summary>To where one sees all that can be chosen.</summary>
    void ReturnCamera()
    {
        Rig.cameraCenter.Turn(x: 5, y: -140);
        Rig.myCamera.Move(0, 0, Rig.cameraStartZ, 2, Ease.OutCubic, isLocal: true);
        Rig.cameraCenter.Move(y: 1, ease: Ease.OutCubic);
    }

    internal void LeaveWorkshop()
    {
        StartRoutine(Garage.bar.ChangeTitle("GARAGE"));
        Rig.cameraRotateButton.Object.IsOn = true;
        Rig.TweenCamera(-140, Rig.cameraStartZ, 0, 0, 5);
        Garage.roster.OpenCars();
    }
}
