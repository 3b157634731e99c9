namespace Game.Cars;

// Opening the garage.
public sealed partial class MainGarageManager
{
    public HallSky todSky = null!;
    public string AdvertsKey = "";                      // by which the service that brings adverts knows the garage

    public int currentGameStatus, currentCareerStatus;

    const float Noon = 12;
    const float ScreensAfter = 1;                       // seconds

    static readonly PerWorld<MainGarageManager?> shared = new();
    static readonly PerWorld<bool> wasHourSet = new();

    public static MainGarageManager? instance => shared.Value.IsAlive ? shared.Value : null;
    public static bool hourSet { get => wasHourSet.Value; private set => wasHourSet.Value = value; }

    /// <summary>Everything that others look for in their own first step is there after this one: the cars, the purse, the settings.</summary>
    protected override void Created()
    {
        if (instance == null) shared.Value = this;
        GameplayUtils.BeginRunning();
        rewards.Rate.IsShown = Saved.Int(SavedKeys.RateTheGamePack) == 0;
        SetHour();
        (TheManager.currentPlayerName, TheManager.currentScene) = ("", "MainGarage");
        CarMaterials.GetMaterials();
        (currentGameStatus, currentCareerStatus) = (Saved.Int(SavedKeys.GameStatus), Saved.Int(SavedKeys.CareerStatus));
        Saved.Add(SavedKeys.MainGarageOpenedNew, 1);
        rig.Begin();
        if (currentGameStatus == 0) BeginFirstRun();
        TheManager.mainGarageOpenedCount++;
        gate.Open();
        lineUp.InstantiateCars();
        music.Begin();
        settings.ShowSettings();
        bar.Begin();
        settings.SetGraphicsQuality();
    }

    /// <summary>It is noon when the game starts; later the hour comes along from the road.</summary>
    void SetHour()
    {
        if (!hourSet) TheManager.theGameHour = Noon;
        todSky.Hour = TheManager.theGameHour;
        hourSet = true;
    }

    /// <summary>Whoever has the first car was here before: his status alone is damaged, and what he has made of his car stays.</summary>
    void BeginFirstRun()
    {
        if (Saved.Int(CarAssembly.FirstCar) == 0)
        {
            settings.SetFirstTimeSettings();
            Saved.Set(SavedKeys.CurrentCarID, CarAssembly.FirstCar);
            Saved.Set(CarAssembly.FirstCar, 1);
            CarPrefs.SetCarPrefs(CarAssembly.FirstCar, TheManager.StockOf(CarAssembly.FirstCar)!);
        }
        Saved.Set(SavedKeys.GameStatus, 1);
        currentGameStatus = 1;
    }

    protected override void Started()
    {
        start.Begin();
        StartRoutine(uirootopen());
        StartRoutine(music.PlayLoop());
        gate.SoundReturn();
        rig.renderedTextureObject.IsShown = false;
        if (gate.HasDriven) roster.OpenCars();
        AppServices.Begin(AdvertsKey);
    }

    public IEnumerator<Wait> uirootopen()
    {
        yield return Wait.Seconds(ScreensAfter);
        if (page != GaragePage.Start) UIroot.Unasked = StartMenu.SecondPress;       // of the key that led through the door
        UIroot.IsShown = true;
    }

    protected override void Destroyed() => bar.End();
}
