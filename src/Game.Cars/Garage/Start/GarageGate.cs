using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The ways out of the garage, and the paper before and after them.</summary>
public sealed class GarageGate(MainGarageManager garage) : GarageSection(garage)
{
    public Element fadeStart = null!, fadeLoading = null!, fadeClose = null!;

    /// <summary>Off until somebody leaves for the first time; it loads the tests, which go on to where he wanted to be.</summary>
    public SceneObject firstTrip = null!;

    public Sound? gateOpensClip, gateClosesClip;

    public const string CarGame = "Freeroam", OpenCity = "Game";

    const float LeavesAfter = 0.3f;                     // seconds

    static readonly PerWorld<bool> hasDriven = new();

    /// <summary>He comes back with his car, not from the city.</summary>
    public bool HasDriven => hasDriven.Value;

    bool IsReturn => TheManager.mainGarageOpenedCount > 1;

    internal void Open() => (fadeStart.IsShown, fadeLoading.IsShown) = (!IsReturn, IsReturn);

    internal void SoundReturn()
    {
        if (IsReturn) World.Audio.Play(gateClosesClip);
    }

    /// <summary>To drive freely, or to the open city.</summary>
    public void FreeModeButton(string scene)
    {
        Saved.Set(SavedKeys.ModeSelect, scene);
        Adverts.ShowInterstitialIfReady();
        Cars.TakeShownCar();
        TheManager.trafficMode = false;
        StartRoutine(DriveCo(scene));
    }

    public IEnumerator<Wait> DriveCo(string scene)
    {
        fadeClose.FadeIn();
        yield return Wait.Seconds(LeavesAfter);
        Leave(scene);
    }

    /// <summary>The first way out leads past a look at what this computer can do.</summary>
    void Leave(string scene)
    {
        SceneLoaderManager.sceneNameToLoad = scene;
        hasDriven.Value = scene != OpenCity;
        World.Audio.Play(gateOpensClip);
        if (scene != OpenCity) World.Audio.Play(TheManager.carObject.Find<CarVoice>()?.Starter);
        if (PerformanceDetectingManager.IsDue) firstTrip.IsOn = true;
        else World.Scenes.Load("SceneLoader");
    }

    /// <summary>To the open city's streets, without looking at maps.</summary>
    public void OpenMapsButton() => Leave(CarGame);
}
