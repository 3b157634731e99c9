/*
 * Brings the garage up in two steps. Created restores the hour and the saved status, gives a new
 * player his first car, and only then makes the cars and fills in labels, settings and arrows.
 * Started relies on all that: it settles the mode and the way of shifting gears, starts the
 * routines and goes to a page. The count of openings in TheManager ties both steps together,
 * because it tells a first arrival from a return.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Opening the garage.</summary>
public sealed partial class MainGarageManager
{
    /// <summary>
    /// Created shows fadeStart for the first opening and fadeLoading for later ones, never both.
    /// fadeClose belongs to the way out, in DriveCo.
    /// </summary>
    public Element fadeStart = null!, fadeLoading = null!, fadeClose = null!;
    public HallSky todSky = null!;
    public string AdvertsKey = "";                      // by which the service that brings adverts knows the garage

    public int currentGameStatus, currentCareerStatus;

    const int FrameRate = 60;
    const float NarrowWindow = 1.5f;                    // width by height
    const float Noon = 12;

    static readonly PerWorld<MainGarageManager?> shared = new();
    static readonly PerWorld<bool> wasHourSet = new();

    /// <summary>
    /// A garage that is no longer alive counts as null here, so the next one can take its place in
    /// Created.
    /// </summary>
    public static MainGarageManager? instance => shared.Value.IsAlive ? shared.Value : null;
    public static bool hourSet { get => wasHourSet.Value; private set => wasHourSet.Value = value; }

    /// <summary>Everything that others look for in their own first step is there after this one: the cars, the purse, the settings.</summary>
    protected override void Created()
    {
        backgroundMusicSource = musicAudioSource = BackgroundMusic.Instance.GetAudioSource();
        // A garage created while another is still alive leaves that one as the shared instance.
        if (instance == null) shared.Value = this;
        GameplayUtils.BeginRunning();
        Rate.IsShown = Saved.Int(SavedKeys.RateTheGamePack) == 0;
        SetHour();
        (TheManager.menu, garageLoaded) = (true, false);
        // Both places are noted before the camera is moved, as later moves are measured from them;
        // DriveButton, for one, takes its height from the second. This one is local, the next is
        // in the world.
        cameraStartZ = myCamera.Transform.LocalPosition.Z;
        startedCameraCenterPos = cameraCenter.Transform.Position;
        (TheManager.currentPlayerName, TheManager.currentScene) = ("", "MainGarage");
        TheManager.GetMaterials();
        (currentGameStatus, currentCareerStatus) = (Saved.Int(SavedKeys.GameStatus), Saved.Int(SavedKeys.CareerStatus));
        Saved.Add(SavedKeys.MainGarageOpenedNew, 1);
        // The limit itself counts as narrow: a window of 1200 by 800 gives 1.5, and the pivot goes
        // back by half a unit.
        if (World.Screen.Size.X / World.Screen.Size.Y <= NarrowWindow) screenRatioPivot.Transform.LocalPosition -= new Vector3(0, 0, 0.5f);
        // Has to come before InstantiateCars, so that a new player's car and its looks are already
        // saved when the cars are made.
        if (currentGameStatus == 0) BeginFirstRun();

        // Counted before it is compared, so the first opening sees 1. Started reads the same count
        // to decide whether the gate is heard closing.
        TheManager.mainGarageOpenedCount++;
        fadeStart.IsShown = TheManager.mainGarageOpenedCount == 1;
        fadeLoading.IsShown = !fadeStart.IsShown;
        InstantiateCars();
        camAnimStartPosition = cameraAnimPivot.Transform.LocalPosition;
        ShowSettings();
        PlayerInfoManager.Instance.AddOnValueChangedEvent(PlayerInfoType.Money, ShowMoney);
        UpdateMainLabels();
        TheManager.SetBrakeMaterial(TheManager.brakeLightsOnDefaultEmmision);
        SetActiveArrows();
        ShowTitle("GARAGE");
        TheManager.cameraPosition = myCamera.Transform;
        ShowTotalDrive();
        SetGraphicsQuality();
    }

    /// <summary>It is noon when the game starts; later the hour comes along from the road.</summary>
    void SetHour()
    {
        // Noon is set once per world. Later openings find hourSet true and keep the hour that
        // TheManager holds.
        if (!hourSet) TheManager.theGameHour = Noon;
        // Setting Hour raises Changed even if the value is the same, so those who listen by now
        // light the hall for this hour.
        todSky.Hour = TheManager.theGameHour;
        hourSet = true;
    }

    /// <summary>Whoever has the first car was here before: his status alone is damaged, and what he has made of his car stays.</summary>
    void BeginFirstRun()
    {
        // Status 0 with the first car already owned skips this block, so neither settings nor
        // looks are overwritten; only the status is mended below.
        if (Saved.Int(TheManager.FirstCar) == 0)
        {
            SetFirstTimeSettings();
            scp = TheManager.StockOf(TheManager.FirstCar)!;
            Saved.Set(SavedKeys.CurrentCarID, TheManager.FirstCar);
            Saved.Set(TheManager.FirstCar, 1);
            currentCarID = TheManager.FirstCar;
            // Needs the two fields set above: the values come from scp, and the keys begin with
            // currentCarID.
            SetCarPrefs();
        }
        Saved.Set(SavedKeys.GameStatus, 1);
        currentGameStatus = 1;
    }

    public void SetFirstTimeSettings()
    {
        Saved.Set(SavedKeys.CurrentGraphicsLevel, 1);
        Saved.Set(SavedKeys.DistanceUnit, "KM");
        Saved.Set(SavedKeys.AudioVolume, 1f);
        Saved.Set(SavedKeys.CarViewDistanceMultiplier, 1f);
    }

    /// <summary>The current car looks as the shop sells it.</summary>
    public void SetCarPrefs()
    {
        var white = new Colour(1, 1, 1);
        // Each car has its own set of keys, made by putting its ID in front: for a car "A1", the
        // key "CurrentBodySoftness" becomes "A1CurrentBodySoftness".
        void Text(string key, string value) => Saved.Set(currentCarID + key, value);
        void Number(string key, float value) => Saved.Set(currentCarID + key, value);
        void Paint(string key, Colour value) => Saved.Set(currentCarID + key, value);

        Text(SavedKeys.CurrentSpoilerID, "010");
        Text(SavedKeys.CurrentRoofScoopID, "010");
        Text(SavedKeys.CurrentTireSizeID, scp.stockTireSizeID);
        Text(SavedKeys.CurrentTireType, "Standard");
        Text(SavedKeys.CurrentRimID, scp.stockRimID);
        Paint(SavedKeys.CurrentBodyColor, scp.stockColor);
        Paint(SavedKeys.CurrentHoodColor, scp.stockColor);
        Paint(SavedKeys.CurrentRoofColor, scp.stockColor);
        Paint(SavedKeys.CurrentSpoilerColor, scp.stockColor);
        Paint(SavedKeys.CurrentCaliperColor, scp.stockCaliperColor);
        Text(SavedKeys.CurrentVinylType, "Camouflage");
        Text(SavedKeys.CurrentVinylName, "000");
        Paint(SavedKeys.CurrentVinylColor, white);
        Paint(SavedKeys.CurrentWindowStickerColor, white);
        Text(SavedKeys.CurrentWindowStickerID, "000");
        Text(SavedKeys.CurrentWindowStickerType, "First");
        Paint(SavedKeys.CurrentRimColor, scp.stockRimColor);
        Text(SavedKeys.CurrentTireSideID, "010");
        // These names build the same keys that StoreFinish writes and BeginSoftness reads, so a
        // part renamed here alone would lose its finish. Rims are left out because they take their
        // stock finish below.
        foreach (string part in (ReadOnlySpan<string>)["Body", "Spoiler", "Hood", "Roof", "Caliper"])
        {
            Number($"Current{part}Softness", 0.97f);
            Number($"Current{part}Metallic", 0);
        }
        Number(SavedKeys.CurrentRimSoftness, scp.stockRimSoftness);
        Number(SavedKeys.CurrentRimMetallic, scp.stockRimMetallic);
        Paint(SavedKeys.CurrentWindowColor, scp.stockWindowColor);
        Text(SavedKeys.CurrentBuildType, "Street");
        Number(SavedKeys.CurrentWeight, scp.weight);
        Number(SavedKeys.CurrentSuspensionHeightValue, scp.stockSuspensionHeight);
        Number(SavedKeys.CurrentCamberValue, scp.stockCamber);
        Number(SavedKeys.StockCarViewDistance, scp.stockCarViewDistance);
        Number(SavedKeys.CurrentCarPointMultiplier, scp.stockLevelPointMultiplier);
    }

    protected override void Started()
    {
        // The car game is the choice only until Mode is 1; after that the player's own saved
        // choice stands.
        if (Saved.Int(SavedKeys.Mode) == 0)
        {
            Saved.Set(SavedKeys.Mode, 1);
            Saved.Set(SavedKeys.ModeSelect, CarGame);
        }
        // Reads the choice back from what is saved, so it has to follow the default above.
        ShowMode();
        if (TheManager.currentGearShiftingType == 1) ManualShiftingButton();
        else AutomaticShiftingButton();
        StartRoutine(uirootopen());
        StartRoutine(PlayLoop());
        if (TheManager.mainGarageOpenedCount > 1) World.Audio.Play(gateClosesClip);         // he comes home
        renderedTextureObject.IsShown = false;
        ReturnToPage();
        AppServices.Begin(AdvertsKey);
    }
}
