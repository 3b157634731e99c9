using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One step back, wherever one is.</summary>
public sealed partial class MainGarageManager
{
    const float Hasty = 0.8f;                           // seconds after a screen has closed by itself in which somebody may still want to leave it

    double closedAt = double.NegativeInfinity;

    /// <summary>What the back key does: it also leaves the screens that `BackButton` knows nothing of.</summary>
    public void StepBack()
    {
        if (Clock.RealTime - closedAt < Hasty) return;
        if (currentAltMenu != "")
        {
            CloseSettings();
            return;
        }
        var (menu, isInside) = (currentMenu, currentMenu == "Parts" && job != null);
        BackButton();
        if (isInside) return;
        switch (menu)
        {
            case "Garage" when carsMenuParent.IsShown: ReturnToStart(); break;
            case "Garage": ExitGameButton(); break;
            case "Upgrade" or "Parts": LeaveWorkshop(); break;
            case "LookCar": LeaveLook(); break;
            case "Maps": BackToCarsButton(); break;
            case "Drive": OpenCars(); break;
        }
    }

    /// <summary>Closes the settings, and takes one step through the screens for looks.</summary>
    public void BackButton()
    {
        SetActiveAllButtons(true);
        cameraRotateAround.reset = true;
        if (currentAltMenu == "SettingsMenu") CloseSettings();
        if (currentMenu == "Visual" || currentMenu == "Parts" && job != null) LeaveCustomisation();
    }

    /// <summary>They lie over the page from which they were opened.</summary>
    void CloseSettings()
    {
        settingsParent.IsShown = false;
        carsMenuParent.IsShown = hidesCars;
        currentAltMenu = "";
        UpdateKMLabels();
    }

    static void Hide(params ReadOnlySpan<Element?> elements)
    {
        foreach (var element in elements) element?.IsShown = false;
    }

    void LeaveWorkshop()
    {
        Hide(upgradeParent, partsParent);
        ReturnToCars();
        cameraRotateButton.Object.IsOn = true;
        OpenCars();
    }

    /// <summary>What the workshops hide comes back.</summary>
    void ReturnToCars()
    {
        StartRoutine(ChangeTitle("GARAGE"));
        selectCarParent.IsShown = leftrightarrowbtn.IsShown = topLeftButtonsParent.IsShown = true;
        backButtonObject.IsShown = false;
    }
}
