using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What all kinds of run share: the course is laid out, the car is put to its start and held until "GO!".</summary>
public sealed class EventRun : DrivePart
{
    public Text currentTimerLabel = null!;

    public SceneObject? timerObject;
    public TimerObject? timerClass;
    public int requiredPointsToComplete;
    public bool eventFinished;                      // won, lost or left: a run is decided once

    const float BehindFade = 1, UntilGo = 3.5f;     // seconds, the first of them real ones
    const float Far = 70;                           // metres
    const float HammersWait = 1.1f;                 // seconds: the one behind the harbour's start is aside when somebody comes who has started well

    internal Discipline? discipline;
    internal (Vector3 Position, Quaternion Rotation) eventStart;

    Routine? eventCo;
    double releasedAt, decidedAt;

    /// <summary>Released and not yet decided. Only now can one win, lose or buy a boost.</summary>
    public bool IsEventRunning { get; private set; }

    /// <summary>What the game says when a run has been decided.</summary>
    public (string Heading, string Words) Victory => discipline!.Victory;
    public (string Heading, string Words) Defeat => discipline!.Defeat;

    /// <summary>From the moment in which its course is there until the player is back in free drive.</summary>
    public bool IsInEvent => discipline != null;

    /// <summary>One after the other leads him along.</summary>
    internal bool HasGates => IsEventRunning && discipline!.Gate != null;

    /// <summary>Whoever is stuck goes back to its start.</summary>
    internal bool BeginsAnew => IsEventRunning && discipline!.StaysInPlace;

    /// <summary>Along streets. There are none in the air, and whoever drifts in one place may slide wherever he likes.</summary>
    public bool FollowsStreets => discipline is { StaysInPlace: false } && Drive.eventProperties is { Kind.HasFalls: false };

    /// <summary>Adds what is left to drive at, where no gates lead along.</summary>
    public void FindTargets(List<SceneObject> targets) => discipline?.FindTargets(targets);

    /// <summary>Since "GO!", or how long it took.</summary>
    public float RunSeconds => (float)((IsEventRunning ? Clock.GameTime : decidedAt) - releasedAt);

    /// <summary>Seconds lost or, below 0, won on the clock up to the last gate.</summary>
    public float BehindPace
    {
        get
        {
            var run = Drive.eventProperties!;
            Vector3[] gates = [.. Drive.Gates.checkpoints.Select(static gate => gate.Transform.Position)];
            return run.time - timerClass!.time - run.time * Pace.ShareAt(Drive.Gates.Passed, eventStart.Position, gates, run.lap);
        }
    }

    public IEnumerator<Wait> StartTimeTrial() => Run(new TimeTrial(Drive));
    public IEnumerator<Wait> StartParkour() => Run(new Parkour(Drive));
    public IEnumerator<Wait> StartStreetShow() => Run(new StreetShow(Drive));
    public IEnumerator<Wait> StartDriftExtreme() => Run(new DriftExtreme(Drive));

    protected override void Frame()
    {
        if (IsEventRunning) discipline!.Drive();
        if (!IsInEvent && Drive.gpm.rampsParent is { IsOn: false } ramps && !IsNear(ramps)) ramps.IsOn = true;
    }

    /// <summary>They would rise before his eyes, or below him.</summary>
    static bool IsNear(SceneObject ramps)
    {
        foreach (var ramp in ramps.Children)
            if (Vector3.Distance(ramp.Transform.Position, Car.Position) < Far) return true;
        return false;
    }

    internal void Begin(Discipline kind)
    {
        Halt();
        IsEventRunning = eventFinished = false;
        timerObject?.Destroy();
        eventCo = StartRoutine(Run(kind));
    }

    void Halt()
    {
        eventCo?.Stop();
        Drive.Start.StopCountdown();
    }

    IEnumerator<Wait> Run(Discipline kind)
    {
        yield return Wait.ForRealSeconds(BehindFade);       // the page with the stakes may still hold the game
        discipline = kind;
        ClearTheStage();
        LayOutCourse();
        kind.SetUp();
        TakeYourMarks();
        foreach (var hammer in World.FindAll<HammerMover>()) hammer.BeginAnew(HammersWait);
        Drive.Start.CountDown();
        if (!World.IsFocused) Drive.Pause.PauseGame();
        yield return Wait.Seconds(UntilGo);
        kind.BoostPrice.Value = "1";
        kind.Boost.IsShown = true;
        if (kind.TimerLabel != null) StartTimer();
        kind.Release();
        Drive.Start.FreeCar();
        (IsEventRunning, releasedAt) = (true, Clock.GameTime);
    }

    void ClearTheStage()
    {
        World.Assets.FreeUnused();
        Drive.Wallet.topBarParent.IsShown = false;
        Drive.Pause.DisableBlur();
        Drive.Scores.EndDrift();
        StartRoutine(Drive.Rescue.KeepCarSamePlace());
        Clock.Scale = 1;
        TheManager.EnableCarSounds(true);
        Drive.Areas.ShowTraffic(false);
        discipline!.Board.IsShown = true;
        Drive.Hud.freeroamParent.IsShown = false;
        TheManager.RefillNOSTank();
        TheManager.RepairCarBody();
        Drive.Pause.ShowPauseOf(anEvent: true);
        Drive.Offer.eventTriggerParent.IsShown = false;
        TheManager.currentEventParent.IsOn = false;
        if (discipline.ClearsCity) Drive.gpm.detailAreasParent?.IsOn = false;
        if (discipline.StaysInPlace) Drive.gpm.rampsParent?.IsOn = false;
    }

    void LayOutCourse()
    {
        ref var course = ref discipline!.Course;
        course?.Destroy();
        course = World.Instantiate(World.Assets.Get<Template>(CoursePath));
        if (!discipline.ShadesCourse) course.Add(new MeshShadowEditor { callManually = true }).EditRenderers();
        Drive.Gates.Take(course.Get<CheckPointKeeper>());
        if (discipline.Gate is var (template, colour)) Drive.Gates.PlaceFirstGate(template, colour);
    }

    void TakeYourMarks()
    {
        var ring = Drive.eventProperties!.Transform;
        eventStart = (ring.Position, ring.Rotation);
        var start = discipline!.Course!.Get<CheckPointKeeper>().start?.Transform ?? (discipline.StartsOnCourse ? Drive.Gates.checkpoints[0].Transform : ring);
        Drive.Gates.lastCheckpointPosition = start;
        Drive.Rescue.PlaceCar(start.Position, start == ring ? Rotations.About(Vector3.UnitY, Drive.Gates.Line.HeadingFrom(start.Position, start.Angles.Y)) : start.Rotation);
        Drive.Hud.gamePlayParent.IsShown = true;
        Drive.Start.starterWaitParent.IsShown = true;
        Drive.Controls.ResetCarInputs();
        kervController.canControl = false;
        if (discipline.TimerLabel is not { } label) return;
        currentTimerLabel = label;
        RunTime.Write(label, Drive.eventProperties.time);
    }

    void StartTimer()
    {
        if (!timerObject.IsAlive) timerObject = World.Instantiate(World.Assets.Get<Template>("TimerObject"));
        timerObject.IsOn = true;
        timerClass = timerObject.Get<TimerObject>();
        (timerClass.time, timerClass.mc) = (Drive.eventProperties!.time, Drive);
    }

    /// <summary>After a run that has led elsewhere, above all into the air.</summary>
    internal void PutCarBackToStart()
    {
        Drive.Scores.ForgetJump();
        Drive.Rescue.PlaceCar(eventStart.Position, eventStart.Rotation);
    }

    internal bool HasCourse()
        => Discipline.Of(Drive) != null && World.Assets.Find<Template>(CoursePath)?.Prototype.Find<CheckPointKeeper>() is { checkpoints.Count: > 0 };

    string CoursePath => EventTypes.CoursePath(StoredLevel, Drive.eventProperties!.eventType, Drive.eventProperties.eventNo);
    internal int StoredLevel => Saved.Int(Drive.eventProperties!.LevelKey);

    /// <summary>Points on their way to what the event wants.</summary>
    internal void ShowMeter(Gauge meter, Text label, float points)
    {
        meter.Share = requiredPointsToComplete > 0 ? Math.Clamp(points / requiredPointsToComplete, 0, 1) : 1;
        label.Write($"{points:N0}");
        label.Ink = points < 0 ? Palette.Alarm : Palette.Green;
    }

    // ---- its end -------------------------------------------------------------------------------------------------------

    /// <summary>True once in a run. Whatever comes later, a drift that ends or a gate that is rolled through, changes nothing.</summary>
    internal bool Decide()
    {
        if (!IsEventRunning) return false;
        (IsEventRunning, eventFinished, decidedAt) = (false, true, Clock.GameTime);
        Stake.Settle();
        return true;
    }

    /// <summary>Left, wherever it stands. Whatever it was about is lost.</summary>
    internal void Abandon()
    {
        Stake.Settle();
        Halt();
        (IsEventRunning, eventFinished) = (false, true);
        if (discipline != null) EndRun();
    }

    internal void EndRun()
    {
        kervController.canControl = false;
        Drive.Gates.checkpointCollider?.IsOn = false;
        timerObject?.IsOn = false;
        discipline!.Boost.IsShown = false;
        Drive.Boosts.EndDoubleDrift();
        Drive.Boosts.DisableExtraTimeParent();
        discipline.End();
    }

    internal void ClearCourse()
    {
        if (discipline == null) return;
        Drive.Gates.checkpointCollider?.Destroy();
        timerObject?.Destroy();
        discipline.Course?.Destroy();
        discipline.Course = Drive.Gates.checkpointCollider = timerObject = null;
        discipline.Board.IsShown = false;
        discipline.Clear();
        discipline = null;
    }

    internal void ShowCity()
    {
        Drive.gpm.detailAreasParent?.IsOn = true;
        Drive.gpm.cashParent?.IsOn = true;
    }

    /// <summary>Whoever looks at another window loses no time.</summary>
    protected override void AppFocused(bool focused)
    {
        if (!focused && IsInEvent && !eventFinished) Drive.Pause.PauseGame();
    }
}
