namespace Game.Cars;

// From page to page.
public sealed partial class MainGarageManager
{
    public GaragePage page { get; internal set; }

    /// <summary>The same in the words of old, in which the first page is one with that of the cars.</summary>
    public string currentMenu => page is GaragePage.Start or GaragePage.Cars ? "Garage" : $"{page}";

    /// <summary>What lies over the page.</summary>
    public string currentAltMenu => settings.settingsParent.IsShown ? "SettingsMenu" : "";

    internal void Show(GaragePage next)
    {
        tuning.CloseJob();
        page = next;
        ShowPage();
    }

    /// <summary>Also after something has lain over it: no panel has to remember what it hid.</summary>
    internal void ShowPage()
    {
        bool isWorkshop = page is GaragePage.Upgrade or GaragePage.Visual or GaragePage.Parts, isCars = page is GaragePage.Cars or GaragePage.LookCar;
        start.firstMenuParent.IsShown = page == GaragePage.Start;
        start.driveParent.IsShown = page is GaragePage.Start or GaragePage.Drive;
        roster.carsMenuParent.IsShown = isWorkshop || isCars;
        roster.selectCarParent.IsShown = roster.leftrightarrowbtn.IsShown = isCars;
        look.Follow(isFree: page == GaragePage.LookCar);
        upgrades.upgradeParent.IsShown = page == GaragePage.Upgrade;
        tuning.visualParent.IsShown = page == GaragePage.Visual && tuning.job == null;
        tuning.partsParent.IsShown = page == GaragePage.Parts && tuning.job == null;
        (bar.topLeftButtonsParent.IsShown, bar.backButtonObject.IsShown) = (!isWorkshop, isWorkshop);
        if (page == GaragePage.Maps) maps.BuildMapCards();
        maps.mapsMenuParent.IsShown = page == GaragePage.Maps;
        lineUp.carPosition.IsOn = rig.mainCamera.IsOn = page != GaragePage.Maps;
    }

    // ---- back ----------------------------------------------------------------------------------------------------------

    /// <summary>What the back key does: it also leaves the pages that `BackButton` knows nothing of.</summary>
    public void StepBack()
    {
        if (offer.HasJustClosed) return;
        if (settings.settingsParent.IsShown)
        {
            CloseSettings();
            return;
        }
        var (left, isInside) = (page, tuning.job != null);
        BackButton();
        if (isInside) return;
        switch (left)
        {
            case GaragePage.Start: messages.ExitGameButton(); break;
            case GaragePage.Cars: start.SelectCarButton(); break;
            case GaragePage.Upgrade or GaragePage.Parts: tuning.LeaveWorkshop(); break;
            case GaragePage.LookCar: look.LeaveLook(); break;
            case GaragePage.Maps: maps.BackToCarsButton(); break;
            case GaragePage.Drive: roster.OpenCars(); break;
        }
    }

    /// <summary>Closes the settings, and takes one step through the screens for looks.</summary>
    public void BackButton()
    {
        bar.SetActiveAllButtons(true);
        rig.cameraRotateAround.reset = true;
        if (settings.settingsParent.IsShown) CloseSettings();
        if (page == GaragePage.Visual || tuning.job != null) tuning.LeaveCustomisation();
    }

    /// <summary>They lie over the page from which they were opened.</summary>
    void CloseSettings()
    {
        settings.settingsParent.IsShown = false;
        ShowPage();
        settings.UpdateKMLabels();
    }
}
