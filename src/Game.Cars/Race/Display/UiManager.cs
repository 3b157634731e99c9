using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>
/// Runs a race: holds the cars on the grid until the lights are green, tells the player how he does, changes cameras and shows how it
/// ended. The player's car is the first in its list.
/// </summary>
[Order(-50)]
public sealed partial class UiManager : Component
{
    public const string DriverCamera = "Driver Camera";

    public CarEngine[] car = [];
    public int totalLaps = 3;

    // ---- what stands in the scene --------------------------------------------------------------------------------------

    public Template? menuTemplate;                      // the menu during the race
    public SceneObject[] cameras = [];                  // one of them is on
    public SceneObject finalCam = null!;
    public SceneObject[] startLights = [];              // three lamps
    public Material? lightTextureG, lightTextureR;
    public MovingModel? rendStartLight;                 // the body that carries them

    // ---- the display ---------------------------------------------------------------------------------------------------

    public Element interiorHi = null!, interiorLow = null!;     // for the driver's own view, and for all others
    public Element speedometer = null!, btoCams = null!, finalMenu = null!;
    public Text txtCamName = null!, txtSpeed = null!, txtKm = null!, txtSpeedPainel = null!, txtRPMPainel = null!, pos1 = null!, txtLap = null!,
        txtFinal = null!;
    public Text imgGear = null!;
    public Dial rpmSlider = null!;

    const float TopRpm = 5500;              // at the end of the scale
    const string BodyMaterial = "lamp_body";

    static readonly PerWorld<bool> wantsMore = new();

    SceneObject? instMenuUi;
    int currentActiveCam;

    /// <summary>Of the same cars, in the same order.</summary>
    public TrackManager[] carControl { get; private set; } = [];
    public bool running { get; private set; }

    /// <summary>Whoever races again has seen the grid, and wants the lights.</summary>
    public bool StartsAgain { get; private set; }
    public int lap { get; private set; }

    protected override void Created()
    {
        (StartsAgain, wantsMore.Value) = (wantsMore.Value, false);
        if (menuTemplate != null) instMenuUi = World.Instantiate(menuTemplate);
        (speedometer.IsShown, btoCams.IsShown, interiorLow.IsShown, interiorHi.IsShown) = (false, false, true, false);
        txtCamName.Value = "Change camera";
        foreach (var racer in car) racer._start = false;
        carControl = [.. car.Select(static racer => racer.Object.Get<TrackManager>())];
        StartRoutine(StartWait());
        PaintLights(lightTextureR);
        foreach (var lamp in startLights) lamp.IsOn = false;
    }

    protected override void Frame()
    {
        ShowSpeed();
        if (running && !HasFinished) Posicao();
        lap = carControl[0].CurrentLap;
        txtLap.Write($"{Math.Min(lap, totalLaps)}");
        if (lap > totalLaps && !HasFinished) Finish();
    }

    /// <summary>The opening film is over.</summary>
    public bool IsOnDisplay => speedometer.IsShown || interiorHi.IsShown;

    /// <summary>In the unit of the player's car.</summary>
    public int ShownSpeed => (int)(car[0].speedTypeMPH ? car[0].GetCurrentMPH() : car[0].GetCurrentKPH());

    /// <summary>Which the dial doesn't know; 0 ahead.</summary>
    public int SpeedBackwards => (int)(MathF.Max(0, -car[0].GetCurrentMPS()) * 3.6f * (car[0].speedTypeMPH ? DriveOptions.Mile : 1));

    void ShowSpeed()
    {
        var mine = car[0];
        bool isMiles = mine.speedTypeMPH;
        int speed = ShownSpeed;
        if (mine.GetCurrentMPS() > 0)
        {
            txtKm.Value = isMiles ? "mph" : "Km/h";
            if (isMiles) txtSpeed.Write($"{speed}");
            else txtSpeed.Write($"{speed:000}");
            if (isMiles) txtSpeedPainel.Write($"{speed} mph");
            else txtSpeedPainel.Write($"{speed:000} Km/h");
        }
        else txtSpeed.Value = "000";
        imgGear.Write($"{mine.GetCurrentGear() + 1}");
        rpmSlider.Revs = mine.GetCurrentRPM() / TopRpm;
        txtRPMPainel.Write($"{(int)mine.GetCurrentRPM()}");
    }

    // ---- cameras -------------------------------------------------------------------------------------------------------

    public void NextCamera()
    {
        if (HasFinished) return;
        currentActiveCam = (currentActiveCam + 1) % cameras.Length;
        for (int i = 0; i < cameras.Length; i++) cameras[i].IsOn = i == currentActiveCam;
        txtCamName.Value = cameras[currentActiveCam].Name;
        bool isInside = cameras[currentActiveCam].Name == DriverCamera;
        car[0].interiorActive = isInside ? 1 : 0;
        speedometer.IsShown = interiorLow.IsShown = !isInside;
        interiorHi.IsShown = isInside;
    }

    // ---- leaving -------------------------------------------------------------------------------------------------------

    public void SceneLoad()
    {
        wantsMore.Value = true;
        World.Scenes.Load(World.Scenes.Active.Name);
    }

    public void Quit() => World.Quit();
}
