using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// What the four kinds of run share: the course is laid out, the car is put to its start and held until "GO!".
public sealed partial class MenuController
{
    public Element timeTrialDashboardParent = null!, parkourDashboardParent = null!, streetShowDashboardParent = null!,
        driftExtremeDashboardParent = null!;
    public Text timeTrialTimerLabel = null!, streetShowTimerLabel = null!, driftExtremeTimerLabel = null!;
    public Text currentTimerLabel = null!;

    public SceneObject? timeTrialParent, parkourParent, streetShowParent, driftExtremeParent;       // the course that is laid out
    public SceneObject? timerObject;
    public TimerObject? timerClass;
    public int requiredPointsToComplete;

    const float BehindFade = 1, UntilGo = 3.5f;     // seconds, the first of them real ones

    Discipline? discipline;
    (Vector3 Position, Quaternion Rotation) eventStart;

    /// <summary>Released and not yet decided. Only now can one win, lose or buy a boost.</summary>
    public bool IsEventRunning { get; private set; }

    /// <summary>What the game says when a run has been decided.</summary>
    public (string Heading, string Words) Victory => discipline!.Victory;
    public (string Heading, string Words) Defeat => discipline!.Defeat;

    /// <summary>From the moment in which its course is there until the player is back in free drive.</summary>
    public bool IsInEvent => discipline != null;

    /// <summary>Since "GO!", or how long it took.</summary>
    public float RunSeconds => (float)((IsEventRunning ? Clock.GameTime : decidedAt) - releasedAt);

    double releasedAt, decidedAt;

    /// <summary>Seconds lost or, below 0, won on the clock up to the last gate.</summary>
    public float BehindPace
    {
        get
        {
            var (run, passed) = (eventProperties!, currentLap * checkpoints.Count + currentCheckpointNumber);
            Vector3[] gates = [.. checkpoints.Select(static gate => gate.Transform.Position)];
            return run.time - timerClass!.time - run.time * Pace.ShareAt(passed, eventStart.Position, gates, run.lap);
        }
    }

    public IEnumerator<Wait> StartTimeTrial() => Run(new TimeTrial(this));
    public IEnumerator<Wait> StartParkour() => Run(new Parkour(this));
    public IEnumerator<Wait> StartStreetShow() => Run(new StreetShow(this));
    public IEnumerator<Wait> StartDriftExtreme() => Run(new DriftExtreme(this));

    IEnumerator<Wait> Run(Discipline kind)
    {
        yield return Wait.ForRealSeconds(BehindFade);       // the page with the stakes may still hold the game
        discipline = kind;
        ClearTheStage();
        LayOutCourse();
        kind.SetUp();
        TakeYourMarks();
        countdownCo = StartRoutine(CountDownChallenge());
        if (!World.IsFocused) PauseGame();
        yield return Wait.Seconds(UntilGo);
        kind.BoostPrice.Value = "1";
        kind.Boost.IsShown = true;
        if (kind.TimerLabel != null) StartTimer();
        kind.Release();
        FreeCar();
        (IsEventRunning, releasedAt) = (true, Clock.GameTime);
    }

    void ClearTheStage()
    {
        World.Assets.FreeUnused();
        topBarParent.IsShown = false;
        DisableBlur();
        StartRoutine(KeepCarSamePlace());
        Clock.Scale = 1;
        EnableCarSounds(true);
        Areas.ShowTraffic(false);
        discipline!.Board.IsShown = true;
        freeroamParent.IsShown = false;
        TheManager.RefillNOSTank();
        ShowPauseOf(anEvent: true);
        eventTriggerParent.IsShown = false;
        TheManager.currentEventParent.IsOn = false;
        if (discipline.ClearsCity) gpm.detailAreasParent?.IsOn = false;
    }

    void LayOutCourse()
    {
        ref var course = ref discipline!.Course;
        course?.Destroy();
        course = World.Instantiate(World.Assets.Get<Template>(CoursePath));
        if (!discipline.ShadesCourse) course.Add(new MeshShadowEditor { callManually = true }).EditRenderers();
        checkpoints = course.Get<CheckPointKeeper>().checkpoints;
        if (discipline.Gate is var (template, colour)) PlaceFirstGate(template, colour);
    }

    void TakeYourMarks()
    {
        var ring = eventProperties!.Transform;
        eventStart = (ring.Position, ring.Rotation);
        var start = discipline!.StartsOnCourse ? checkpoints[0].Transform : ring;
        PlaceCar(start.Position, start.Rotation);
        gamePlayParent.IsShown = true;
        starterWaitParent.IsShown = true;
        ResetCarInputs();
        kervController.canControl = false;
        if (discipline.TimerLabel is not { } label) return;
        currentTimerLabel = label;
        RunTime.Write(label, eventProperties.time);
    }

    void StartTimer()
    {
        if (!timerObject.IsAlive) timerObject = World.Instantiate(World.Assets.Get<Template>("TimerObject"));
        timerObject.IsOn = true;
        timerClass = timerObject.Get<TimerObject>();
        (timerClass.time, timerClass.mc) = (eventProperties!.time, this);
    }

    /// <summary>After a run that has led elsewhere, above all into the air.</summary>
    internal void PutCarBackToStart()
    {
        ForgetJump();
        PlaceCar(eventStart.Position, eventStart.Rotation);
    }

    /// <summary>The camera stands behind it at once, instead of gliding there.</summary>
    void PlaceCar(Vector3 position, Quaternion rotation)
    {
        Car.Place(position, rotation);
        CarBody.Velocity = CarBody.Spin = Vector3.Zero;
        kervController.TakeFirstGear();
        TheManager.kerv_camera.Object.Get<CameraFollow>().BeginAnew();
    }

    internal void StopCar() => CarBody.Velocity = CarBody.Spin = Vector3.Zero;

    bool HasCourse()
        => Discipline.Of(this) != null && World.Assets.Find<Template>(CoursePath)?.Prototype.Find<CheckPointKeeper>() is { checkpoints.Count: > 0 };

    string CoursePath => EventTypes.CoursePath(StoredLevel, eventProperties!.eventType, eventProperties.eventNo);
    int StoredLevel => Saved.Int(eventProperties!.LevelKey);
}
