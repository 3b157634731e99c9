using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The first menu, the menu of cars, and the free look.</summary>
public sealed partial class MainGarageManager
{
    public Element firstMenuParent = null!, carsMenuParent = null!, mainMenuParent = null!;
    public Text cashLabel1 = null!;
    public Element settingsButton = null!, openMarketButton = null!, leftArrow = null!, rightArrow = null!;
    public Element lookMenuParent = null!, cameraAroundButton = null!, mainButtonsPivot = null!, mainButtonsParent = null!;

    const float TitleAfter = 0.25f, ScreensAfter = 1;   // seconds

    /// <summary>Shows the cash. Nobody has to call it: it hears when that changes.</summary>
    public void UpdateMainLabels()
    {
        World.Log.Message("AmountUpdate");
        cashLabel1.Value = $"{PlayerInfoManager.Money:N0}";
    }

    void ShowMoney(int money) => UpdateMainLabels();

    protected override void Destroyed() => PlayerInfoManager.Instance.RemoveOnValueChangedEvent(PlayerInfoType.Money, ShowMoney);

    public void SetActiveAllButtons(bool active)
    {
        rightArrow.IsShown = leftArrow.IsShown = settingsButton.IsShown = active;
        openMarketButton.IsUsable = active;
        SetActiveArrows();
    }

    /// <summary>The player's own car on its stand.</summary>
    public void OpenFirstMenu()
    {
        Show(GaragePage.Start);
        Turn(cameraCenter, y: -140, z: 0);
        Move(cameraCenter, startedCameraCenterPos.X, startedCameraCenterPos.Y, startedCameraCenterPos.Z);
        RestOrbit();
        ShowCurrentCar();
    }

    public void OpenCars()
    {
        Show(GaragePage.Cars);
        LookFromCarMenu();
        RestOrbit();
        SetActiveArrows();
    }

    void LookFromCarMenu()
    {
        Turn(cameraCenter, y: -145, z: 0);
        Move(cameraCenter, -0.818f, 1.25f, 0.5f);
    }

    /// <summary>Nothing but the car, and the camera in the player's hand.</summary>
    public void LookButton()
    {
        cameraAroundButton.IsShown = true;
        Show(GaragePage.LookCar);
        SetActiveAllButtons(false);
        Move(mainButtonsPivot, -300, 0.5f);
        FadeMainButtons(from: 1, to: 0);
        Move(cameraAnimPivot, 0, 0.1f, -4.5f, isLocal: true);
        Move(cameraCenter, x: 0, z: 0);     // one walks around the car, not around a place beside it
    }

    public void LeaveLook()
    {
        SetActiveAllButtons(true);
        Move(mainButtonsPivot, 0, 0.5f);
        FadeMainButtons(from: 0, to: 1);
        Move(cameraAnimPivot, camAnimStartPosition.X, camAnimStartPosition.Y, camAnimStartPosition.Z, isLocal: true);
        OpenCars();
    }

    void FadeMainButtons(float from, float to)
    {
        var fade = mainButtonsParent.Object.Get<ElementTween>();
        (fade.From, fade.To) = (from, to);
        mainButtonsParent.IsTouchable = to > 0;
        TheManager.AlphaTweener(mainButtonsParent);
    }

    string title = "";

    /// <summary>Whoever is already further on when it is over keeps his own.</summary>
    public IEnumerator<Wait> ChangeTitle(string text)
    {
        title = text;
        TheManager.AlphaTweener(mainTitleLabel);
        yield return Wait.ForRealSeconds(TitleAfter);
        mainTitleLabel.Value = title;
    }

    void ShowTitle(string text) => mainTitleLabel.Value = title = text;

    public IEnumerator<Wait> uirootopen()
    {
        yield return Wait.Seconds(ScreensAfter);
        UIroot.IsShown = true;
    }
}
