using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The game stands still behind one softened picture, which costs nothing to show.</summary>
public sealed class DrivePause : DrivePart
{
    public Element pauseParent = null!, mapPanel = null!;

    /// <summary>The page of the pause while driving about, and the one during a run.</summary>
    public Element pauseFreeroamParent = null!, pauseChallangeParent = null!;

    public FrozenFrame renderTexturePanel = null!;

    public bool paused;

    /// <summary>Another scene follows at once.</summary>
    public bool IsLeaving { get; private set; }

    const float PauseBlur = 5;
    const float LeavesAfter = 0.3f;         // real seconds

    public void PauseGame()
    {
        if (paused || Clock.Scale == 0) return;
        if (Drive.gpm.todSky is { } sky) TheManager.theGameHour = sky.Hour;
        paused = true;
        Saved.Set(SavedKeys.KnowsPause, 1);
        Rest(true);
        Drive.Totals.SaveCurrentValues();
        pauseParent.IsShown = Drive.Wallet.topBarParent.IsShown = true;
        Drive.Options.ShowSliders();
        Drive.Options.ShowWays();
        FreezeBehind(PauseBlur);
        Drive.musicAudioSource.IsOn = false;
        Adverts.ShowInterstitialIfReady();
    }

    public void PlayGame()
    {
        Drive.Wallet.topBarParent.IsShown = pauseParent.IsShown = false;
        Rest(false);
        Drive.Totals.UpdateDriveKM();
        DisableBlur();
        paused = false;
        TheManager.carObject.IsOn = true;
        Drive.Views.UseTPSCamera();
        Drive.musicAudioSource.IsOn = true;
    }

    /// <summary>The game stands still while one looks at the map.</summary>
    public void OpenMap() => LookAtMap(true);
    public void CloseMap() => LookAtMap(false);

    void LookAtMap(bool looks)
    {
        if (looks && Clock.Scale == 0) return;
        Saved.Set(SavedKeys.KnowsMap, 1);
        Rest(looks);
        mapPanel.IsShown = looks;
    }

    /// <summary>The drive stands still under whatever lies over it, or goes on.</summary>
    internal void Rest(bool rests)
    {
        kervController.IsOn = Drive.Hud.gamePlayParent.IsShown = !rests;
        TheManager.EnableCarSounds(!rests);
        Clock.Scale = rests ? 0 : 1;
        if (!rests) Drive.Controls.ResetCarInputs();
    }

    /// <summary>Shows the last picture, softened, in place of the world.</summary>
    public void FreezeBehind(float blur) => renderTexturePanel.Freeze(TheManager.mainGamePlayCam, blur);

    public void DisableBlur() => renderTexturePanel.Melt();

    internal void ShowPauseOf(bool anEvent)
    {
        pauseChallangeParent.IsShown = anEvent;
        pauseFreeroamParent.IsShown = !anEvent;
    }

    // ---- leaving -------------------------------------------------------------------------------------------------------

    public void BackToGarageButton() => StartRoutine(Leave("MainGarage"));

    public void RestartGameButton()
    {
        Drive.LastPlace.ForgetWay();
        StartRoutine(Leave(World.Scenes.Active.Name));
    }

    IEnumerator<Wait> Leave(string scene)
    {
        IsLeaving = true;
        Drive.Fades.faderpanel.IsShown = Drive.Fades.sceneLoadFade.IsShown = true;
        Stake.Settle();                     // whoever walks out of a run has left it
        yield return Wait.ForRealSeconds(LeavesAfter);
        SceneLoaderManager.sceneNameToLoad = scene;
        World.Scenes.Load("SceneLoader");
    }
}
