using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One step back, wherever one is.</summary>
public sealed partial class MainGarageManager
{
    const float Hasty = 0.8f;                           // seconds after a screen has closed by itself in which somebody may still want to leave it

    double closedAt = double.NegativeInfinity;

    /// <summary>What the back key does: it also leaves the pages that `BackButton` knows nothing of.</summary>
    public void StepBack()
    {
        if (Clock.RealTime - closedAt < Hasty) return;
        if (settingsParent.IsShown)
        {
            CloseSettings();
            return;
        }
        var (left, isInside) = (page, job != null);
        BackButton();
        if (isInside) return;
        switch (left)
        {
            case GaragePage.Start: ExitGameButton(); break;
            case GaragePage.Cars: SelectCarButton(); break;
            case GaragePage.Upgrade or GaragePage.Parts: LeaveWorkshop(); break;
            case GaragePage.LookCar: LeaveLook(); break;
            case GaragePage.Maps: BackToCarsButton(); break;
            case GaragePage.Drive: OpenCars(); break;
        }
    }

    /// <summary>Closes the settings, and takes one step through the screens for looks.</summary>
    public void BackButton()
    {
        SetActiveAllButtons(true);
        cameraRotateAround.reset = true;
        if (settingsParent.IsShown) CloseSettings();
        if (page == GaragePage.Visual || job != null) LeaveCustomisation();
    }

    /// <summary>They lie over the page from which they were opened.</summary>
    void CloseSettings()
    {
        settingsParent.IsShown = false;
        ShowPage();
        UpdateKMLabels();
    }

    static void Hide(params ReadOnlySpan<Element?> elements)
    {
        foreach (var element in elements) element?.IsShown = false;
    }
}
