using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// The game stands still behind one softened picture, which costs nothing to show.
public sealed partial class MenuController
{
    public Element pauseParent = null!, mapPanel = null!;

    /// <summary>The page of the pause while driving about, and the one during a run.</summary>
    public Element pauseFreeroamParent = null!, pauseChallangeParent = null!;

    /// <summary>The wallet over menus.</summary>
    public Element topBarParent = null!;
    public Text cashLabel = null!, diamondLabel = null!;

    public FrozenFrame renderTexturePanel = null!;

    /// <summary>Dark over the whole screen, and clear again by itself.</summary>
    public Element faderpanel = null!, sceneLoadFade = null!;

    public bool paused;

    const float PauseBlur = 5;
    const float LeavesAfter = 0.3f;         // real seconds

    public void PauseGame()
    {
        if (paused || Clock.Scale == 0) return;
        if (gpm.todSky is { } sky) TheManager.theGameHour = sky.Hour;
        kervController.IsOn = false;
        paused = true;
        EnableCarSounds(false);
        gamePlayParent.IsShown = false;
        Clock.Scale = 0;
        SaveCurrentValues();
        pauseParent.IsShown = topBarParent.IsShown = true;
        ShowSliders();
        ShowWays();
        FreezeBehind(PauseBlur);
        musicAudioSource.IsOn = false;
        Adverts.ShowInterstitialIfReady();
    }

    public void PlayGame()
    {
        kervController.IsOn = true;
        topBarParent.IsShown = pauseParent.IsShown = false;
        Clock.Scale = 1;
        gamePlayParent.IsShown = true;
        EnableCarSounds(true);
        UpdateDriveKM();
        ResetCarInputs();
        DisableBlur();
        paused = false;
        TheManager.carObject.IsOn = true;
        UseTPSCamera();
        musicAudioSource.IsOn = true;
    }

    /// <summary>The game stands still while one looks at the map.</summary>
    public void OpenMap() => LookAtMap(true);
    public void CloseMap() => LookAtMap(false);

    void LookAtMap(bool looks)
    {
        if (looks && Clock.Scale == 0) return;
        kervController.IsOn = gamePlayParent.IsShown = !looks;
        EnableCarSounds(!looks);
        mapPanel.IsShown = looks;
        Clock.Scale = looks ? 0 : 1;
        if (!looks) ResetCarInputs();
    }

    /// <summary>Shows the last picture, softened, in place of the world.</summary>
    public void FreezeBehind(float blur) => renderTexturePanel.Freeze(TheManager.mainGamePlayCam, blur);

    public void DisableBlur() => renderTexturePanel.Melt();

    public void EnableCarSounds(bool enabledSources) => TheManager.EnableCarSounds(enabledSources);

    /// <summary>Shows money and diamonds. Nobody has to call it: it hears when one of them changes.</summary>
    public void UpdateTopBar()
    {
        cashLabel.Write($"{Saved.Int(SavedKeys.Cash):N0}");
        diamondLabel.Write($"{Saved.Int(SavedKeys.Diamond):N0}");
    }

    void ShowPurse(string key)
    {
        if (key is SavedKeys.Cash or SavedKeys.Diamond) UpdateTopBar();
    }

    // ---- leaving -------------------------------------------------------------------------------------------------------

    public void BackToGarageButton() => StartRoutine(Leave("MainGarage"));
    public void RestartGameButton() => StartRoutine(Leave(World.Scenes.Active.Name));

    internal bool isLeaving;

    IEnumerator<Wait> Leave(string scene)
    {
        isLeaving = true;
        faderpanel.IsShown = sceneLoadFade.IsShown = true;
        Stake.Settle();                     // whoever walks out of a run has left it
        yield return Wait.ForRealSeconds(LeavesAfter);
        SceneLoaderManager.sceneNameToLoad = scene;
        World.Scenes.Load("SceneLoader");
    }
}
