namespace Game.Cars;

/// <summary>Sets the stage of every drive scene before anybody else wakes up: the car, the events that wait, prizes, traffic, light.</summary>
[Order(-90)]
public sealed class GamePlayManager : Component
{
    public SceneObject carStartPositionMain = null!;        // here the player's car stands at the beginning, looking ahead
    public MenuController menuController = null!;
    public Daylight todSky = null!;

    /// <summary>By which the garage knows this map.</summary>
    public string mapID = "";

    /// <summary>Of the day, on a map that is always driven at the same hour; others go on with the hour of the last drive.</summary>
    public float? ownHour;

    /// <summary>Which events there are, by kind and number. Each waits at the level that is stored for it.</summary>
    public IReadOnlyList<(string Type, string Number)> events =
        [.. Numbered("TimeTrial", 7), .. Numbered("Parkour", 5), .. Numbered("SpeedCamera", 10), .. Numbered("DriftExtreme", 4)];

    public SceneObject eventsParent = null!;                // where all event starters hang
    public string cashSet = "0";                            // which money lies about,
    public SceneObject? cashParent;                         // hidden during a run
    public SceneObject? rampsParent;                        // hidden while somebody drifts there: their sides are walls
    public bool hasTraffic = true;
    public SceneObject? trafficSpawnerObject;

    /// <summary>Places whose details are only there while the car is near. The first child of each holds them.</summary>
    public List<SceneObject> detailAreas = [];
    public SceneObject? detailAreasParent;

    // Areas of the map and the roads between them; a small map has only the city.
    public SceneObject? cityParent, cityDetailsParent, portParent, airportParent, offroadParent;
    public SceneObject? cityOffroadConnection, cityAirportConnection, portCityConnection, airportOffroadConnection;

    const string OnlyByNight = "no";                        // the tag of such things

    /// <summary>By graphics level: metres that one sees, whether the sun throws shadows, whether the car has one of its own below it.</summary>
    static readonly (float Far, bool HasShadows, bool HasProjector)[] levels = [(250, false, false), (350, true, false), (400, true, true)];

    /// <summary>Wears another picture by night, and shines by itself then.</summary>
    public WorldSprite? mainBuildingMaterial;
    public Texture? mainBuildingAtlasDay, mainBuildingAtlasNight;       // looked up when they are needed first
    public SunFlare? directinalLightLensFlare;

    const float FlareByDay = 0.5f, FlareByNight = 0.2f;

    readonly List<SceneObject> nightObjects = [];
    bool nightTime;

    protected override void Created()
    {
        World.FindAllTagged(OnlyByNight, nightObjects);
        SetActiveAllDetailAreas(false);
        (TheManager.currentScene, TheManager.currentMapID) = ("Gameplay", mapID);
        TheManager.menu = TheManager.driftExtremeMode = TheManager.driftMode = TheManager.dontApplyDownforce = false;
        GameplayUtils.BeginRunning();
        if (LastPlace.Of(mapID) is var (place, heading)) carStartPositionMain.Transform.Place(place, Rotations.About(Vector3.UnitY, heading));
        CarAssembly.CreateCarForGamePlay(carStartPositionMain.Transform);
        TheManager.EnableCarSounds(true);
        EventIconRotator.ct = TheManager.kerv_camera.Transform;
        TheManager.currentEventParent = eventsParent;
        foreach (var (type, number) in events) SpawnStarter(type, number);
        cashParent = World.Instantiate(World.Assets.Get<Template>("CashParents/" + cashSet), Vector3.Zero, Quaternion.Identity);
        HandOver(TheManager.mainGamePlayCam);
        if (hasTraffic) SpawnTraffic();
    }

    void HandOver(Camera eye)
    {
        ApplyGraphics(eye);
        (TheManager.mainGamePlayCam, TheManager.cameraPosition, TheManager.menuController) = (eye, eye.Transform, menuController);
        (menuController.Areas.defaultCameraFar, menuController.gpm) = (eye.Far, this);
    }

    /// <summary>Where the last level is won nobody waits any more.</summary>
    void SpawnStarter(string type, string number)
    {
        int level = Saved.Int(SavedKeys.EventLevel(type, number));
        if (World.Assets.Find<Template>($"Events/EventStarters/{level}/{type}/{number}") is { } starter)
            World.Instantiate(starter, parent: eventsParent);
    }

    void ApplyGraphics(Camera eye)
    {
        int level = TheManager.currentGraphicsLevel;
        if ((uint)level >= levels.Length) return;
        (eye.Far, bool hasShadows, bool hasProjector) = levels[level];
        QualityManager.ApplyPreset(QualityManager.LowQualityLevelIndex + level);
        bool hasChosen = World.Store.Has(SavedKeys.CurrentGraphicsLevel);      // or he hasn't chosen to go without
        if (!hasShadows && hasChosen) World.Graphics.Quality = World.Graphics.Quality with { ShadowSamples = 0 };
        TheManager.carKeeper.shadowProjector?.IsOn = hasProjector;
    }

    /// <summary>It rides along with the car.</summary>
    void SpawnTraffic()
    {
        trafficSpawnerObject = World.Instantiate(World.Assets.Get<Template>("Misc/TrafficSpawner"), parent: TheManager.carObject);
        TheManager.trafficMode = true;
    }

    // ---- day and night -----------------------------------------------------------------------------------------------------

    protected override void Started()
    {
        bool isFirst = TheManager.theGameHour == 0;         // nobody has been in the garage
        todSky.Hour = ownHour ?? (isFirst ? todSky.Hour : TheManager.theGameHour);
        ApplyLook(todSky.IsNight);
    }

    protected override void Frame()
    {
        directinalLightLensFlare?.color = SunFlare.ColourOf(World.Graphics.Sky.Sun);
        if (todSky.IsNight != nightTime) ApplyLook(!nightTime);
    }

    /// <summary>Windows and lamps follow the sky by themselves.</summary>
    void ApplyLook(bool night)
    {
        nightTime = night;
        directinalLightLensFlare?.brightness = night ? FlareByNight : FlareByDay;
        if (mainBuildingMaterial != null)
        {
            mainBuildingMaterial.Texture = night ? mainBuildingAtlasNight ??= World.Assets.Get<Texture>("Misc/MainBuildingAtlasNight")
                : mainBuildingAtlasDay ??= World.Assets.Get<Texture>("Misc/MainBuildingAtlasDay");
            mainBuildingMaterial.Shines = night;
        }
        foreach (var item in nightObjects)
            if (item.IsAlive) item.IsOn = night;
    }

    public void SetActiveAllDetailAreas(bool active)
    {
        foreach (var area in detailAreas) area.Children[0].IsOn = active;
    }

    /// <summary>A bet in round figures: tens, and hundreds from a thousand on. At most ten times the usual one.</summary>
    public int roundInt(float cash)
    {
        cash = Math.Clamp(cash, 10, Career.desiredCashBet * 10);
        int step = cash >= 1000 ? 100 : 10;
        return (int)MathF.Round(cash / step) * step;
    }

    static IEnumerable<(string, string)> Numbered(string type, int count) => Enumerable.Range(0, count).Select(number => (type, $"{number}"));
}
