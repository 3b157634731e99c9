using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The choice between the car game and the open city, and the ways out of the garage.</summary>
public sealed partial class MainGarageManager
{
    public Element stuntbutton = null!, openworldbutton = null!;
    public Skin?[] selectedsprite = [], Unslselectedsprite = [];       // of the first and the second of them
    public Element driveParent = null!, selectcar = null!, leftrightarrowbtn = null!;

    /// <summary>Off until somebody leaves for the first time; it loads the tests, which go on to where he wanted to be.</summary>
    public SceneObject firstTrip = null!;

    public Sound? gateOpensClip, gateClosesClip;

    const string CarGame = "Freeroam", OpenCity = "Game";
    const float LeavesAfter = 0.3f;                     // seconds

    static string Mode => Saved.Text(SavedKeys.ModeSelect);

    public void selectmode(string mode)
    {
        Saved.Set(SavedKeys.ModeSelect, mode);
        ShowMode();
    }

    void ShowMode()
    {
        bool drives = Mode == CarGame;
        stuntbutton.Skin = drives ? selectedsprite[0] : Unslselectedsprite[0];
        openworldbutton.Skin = drives ? Unslselectedsprite[1] : selectedsprite[1];
    }

    /// <summary>Into the city, or on to the choice of cars.</summary>
    public void next()
    {
        if (Mode == OpenCity)
        {
            FreeModeButton(OpenCity);
            return;
        }
        Show(GaragePage.Cars);
    }

    /// <summary>To drive freely, or to the open city.</summary>
    public void FreeModeButton(string scene)
    {
        Saved.Set(SavedKeys.ModeSelect, scene);
        Adverts.ShowInterstitialIfReady();
        TakeShownCar();
        TheManager.trafficMode = false;
        StartRoutine(DriveCo(scene));
    }

    public IEnumerator<Wait> DriveCo(string scene)
    {
        FadeIn(fadeClose);
        yield return Wait.Seconds(LeavesAfter);
        Leave(scene);
    }

    /// <summary>The first way out leads past a look at what this computer can do.</summary>
    void Leave(string scene)
    {
        SceneLoaderManager.sceneNameToLoad = scene;
        leftFrom.Value = page;
        World.Audio.Play(gateOpensClip);
        if (scene != OpenCity) World.Audio.Play(TheManager.carObject.Find<CarVoice>()?.Starter);
        if (PerformanceDetectingManager.IsDue) firstTrip.IsOn = true;
        else World.Scenes.Load("SceneLoader");
    }

    public void SelectCarButton()
    {
        TakeShownCar();
        OpenFirstMenu();
    }

    public void DriveButton()
    {
        TakeShownCar();
        Show(GaragePage.Drive);
        leftArrow.IsShown = rightArrow.IsShown = false;
        Turn(cameraCenter, y: 40, z: 0);
        Move(cameraCenter, x: 0, y: startedCameraCenterPos.Y, z: 0.1f);
        RestOrbit();
    }

    /// <summary>The car on show becomes the player's car, if he owns it.</summary>
    void TakeShownCar()
    {
        scp = cars[currentCarNumber].Get<StockCarProperties>();
        if (!IsOwned(scp.carID)) return;
        Saved.Set(SavedKeys.CurrentCarID, scp.carID);
        currentCarID = scp.carID;
    }

    static bool IsOwned(string carID) => Saved.Int(carID) == 1;
}
