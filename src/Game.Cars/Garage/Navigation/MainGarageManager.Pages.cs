namespace Game.Cars;

public sealed partial class MainGarageManager
{
    public GaragePage page { get; private set; }

    /// <summary>The same in the words of old, in which the first page is one with that of the cars.</summary>
    public string currentMenu => page is GaragePage.Start or GaragePage.Cars ? "Garage" : $"{page}";

    /// <summary>What lies over the page.</summary>
    public string currentAltMenu => settingsParent.IsShown ? "SettingsMenu" : "";

    static readonly PerWorld<GaragePage> leftFrom = new();

    void Show(GaragePage next)
    {
        CloseJob();
        page = next;
        ShowPage();
    }

    /// <summary>Also after something has lain over it: no panel has to remember what it hid.</summary>
    void ShowPage()
    {
        bool isWorkshop = page is GaragePage.Upgrade or GaragePage.Visual or GaragePage.Parts, isCars = page is GaragePage.Cars or GaragePage.LookCar;
        firstMenuParent.IsShown = page == GaragePage.Start;
        driveParent.IsShown = page is GaragePage.Start or GaragePage.Drive;
        carsMenuParent.IsShown = isWorkshop || isCars;
        selectCarParent.IsShown = leftrightarrowbtn.IsShown = isCars;
        lookMenuParent.IsShown = page == GaragePage.LookCar;
        upgradeParent.IsShown = page == GaragePage.Upgrade;
        visualParent.IsShown = page == GaragePage.Visual && job == null;
        partsParent.IsShown = page == GaragePage.Parts && job == null;
        (topLeftButtonsParent.IsShown, backButtonObject.IsShown) = (!isWorkshop, isWorkshop);
        if (page == GaragePage.Maps && mapKeepers.Length == 0) BuildMapCards();
        mapsMenuParent.IsShown = page == GaragePage.Maps;
        carPosition.IsOn = mainCamera.IsOn = page != GaragePage.Maps;
    }

    /// <summary>Whoever comes back from the street finds the page from which he left.</summary>
    void ReturnToPage()
    {
        switch (leftFrom.Value)
        {
            case GaragePage.Cars or GaragePage.Drive: OpenCars(); break;
            case GaragePage.Maps: ShowMaps(); break;
        }
    }
}
