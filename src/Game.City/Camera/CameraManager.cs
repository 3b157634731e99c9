using Game.Character.Modes2;

namespace Game.Character;

/// <summary>
/// Owns the camera and lets one mode at a time move it. Every switch glides. Modes are the components on the objects beside its own.
/// </summary>
[Order(Last)]
public sealed partial class CameraManager : Component
{
    public Camera? CorvaneCamera;
    public float NormalTransitionSpeed = 0.5f, NormalTransitionTimeMax = 1;     // seconds
    public float FastTransitionSpeed = 0.2f, FastTransitionTimeMax = 0.5f;
    public bool FastTranslation;                    // the glide that runs now is a fast one
    public CameraMode? ActivateModeOnStart;
    public Transform? CameraTarget;
    public float? HeadHeight { get; private set; }

    /// <summary>What he drives, or nothing while he is on foot.</summary>
    public VehicleSpecific? Driven => vehicle?.VehicleSpecificPrefab;

    public static readonly Vector3 PointBounds = new(0.1f);

    public const int Last = 1000;                   // the camera looks at what everybody else has finished

    const float Nothing = 0.01f;                    // degrees
    const float Fast = 4, Backs = 1;                // metres per second
    const float Flank = 0.7f, WidestFlank = 1.1f;   // of its half width, that no house hides; metres: for more, whole streets would open

    static readonly PerWorld<CameraManager?> instance = new();

    readonly Dictionary<Modes2.Type, CameraMode> cameraModes = [];
    readonly LastPicture last = new();
    readonly Overlook overlook = new();
    readonly SoftWay softly = new();
    readonly InTheWay inTheWay = new();
    Action? finishedCallbak;
    CameraMode? currMode;
    CameraTransform oldModeTransform;
    bool transition, moves;
    bool isCut;                                     // the next picture shows something else than the last one
    bool comesRound, hasComeRound;                  // behind what he has got into; the second while that isn't ready to go
    Vector3 before;                                 // where he looked then
    DrivableVehicle? vehicle;                       // that it follows

    public static CameraManager Instance => instance.Found!;

    public float TransitionSpeed => FastTranslation ? FastTransitionSpeed : NormalTransitionSpeed;
    public float TransitionTimeMax => FastTranslation ? FastTransitionTimeMax : NormalTransitionTimeMax;

    protected override void Created()
    {
        if (CameraTarget == null)
        {
            World.Log.Warning("Empty CameraTarget! Creating dummy one...", Object);
            CameraTarget = World.Add(new SceneObject("DummyTarget")).Transform;
        }
        instance.Value = this;
        CorvaneCamera ??= Object.Find<Camera>() ?? World.Graphics.MainCamera;
        CorvaneCamera?.Subject = CameraTarget;
        foreach (var sibling in Object.Parent!.Children)
        {
            if (sibling.Find<CameraMode>() is not { } mode) continue;
            cameraModes.Add(mode.Type, mode);
            sibling.IsOn = false;
        }
        SetMode(ActivateModeOnStart, fastTranslation: false);
    }

    // ---- for the game --------------------------------------------------------------------------------------------------

    public CameraMode? GetCurrentCameraMode() => currMode;

    public CameraMode GetCameraModeByType(Modes2.Type modeType) => cameraModes.TryGetValue(modeType, out var mode) ? mode
        : throw new KeyNotFoundException($"Camera Manager not contains moode for '{modeType}' mode type.");

    public CameraMode? SetMode(Modes2.Type modeType, bool fastTranslation) => SetMode(GetCameraModeByType(modeType), fastTranslation);

    public CameraMode? SetMode(CameraMode? cameraMode, bool fastTranslation)
    {
        if (cameraMode == currMode) return currMode;
        FastTranslation = fastTranslation;
        last.TakeBack(CorvaneCamera!.Transform);
        var old = currMode as FollowingMode;
        // Nobody's view turns because he falls, lands, gets out or is thrown off, or while he turns it himself.
        var view = cameraMode is FollowingMode && old != null
            && (old.IsTurned || HeadHeight != null || hasComeRound && old.WasTurned || cameraMode.IsOnFoot && (old.IsOnFoot || old.WasTurned))
            ? CorvaneCamera!.Transform.Rotation : (Quaternion?)null;
        (comesRound, hasComeRound) = (view != null && cameraMode is { IsOnFoot: false } && HeadHeight == null && !hasComeRound, false);
        before = Ahead;
        if (currMode.IsAlive)
        {
            currMode.OnDeactivate();
            currMode.Object.IsOn = false;
            Begin(goesOn: view != null);
        }
        currMode = cameraMode;
        if (cameraMode == null) return null;
        cameraMode.SetCameraTarget(CameraTarget!);
        cameraMode.Init();
        cameraMode.Object.IsOn = true;
        cameraMode.OnActivate();
        if (view is { } same) ((FollowingMode)cameraMode).GoOn(same, old);
        else cameraMode.Reset();
        return cameraMode;
    }

    /// <summary>
    /// Somebody else has had the eye and has put it where it is now. Whatever is in the way there is seen through from the first picture on, also while time
    /// still stands.
    /// </summary>
    public void Cut()
    {
        isCut = true;                                       // the next one, too: the mode may place it a little aside
        if (currMode.IsAlive && CameraCollision.Instance is { } walls) ClearView(currMode, walls, FigureOf(currMode, walls), CameraCollision.Followed, currMode.GetTargetHeadPos());
    }

    /// <summary>Another view of the same target, without a glide, during which keys would lead elsewhere.</summary>
    public void CutTo(Quaternion view)
    {
        isCut = true;
        if (currMode is not FollowingMode mode) return;
        transition = false;
        mode.GoOn(view);
    }

    void Begin(bool goesOn)
    {
        last.TakeBack(CorvaneCamera!.Transform);
        (oldModeTransform, transition) = (new CameraTransform(CorvaneCamera!, goesOn), true);
    }

    public void ResetCameraMode() => SetMode(ActivateModeOnStart, fastTranslation: false);

    /// <param name="headHeight">Metres above the target, if that is no figure that stands.</param>
    public void SetCameraTarget(Transform target, float? headHeight = null)
    {
        if (target != CameraTarget && CameraTarget is { Object.IsAlive: true } before && currMode is FollowingMode)
        {
            if (transition) oldModeTransform.Shift(target.Position - before.Position);
            else Begin(goesOn: true);
        }
        (CameraTarget, HeadHeight) = (target, headHeight);
        CorvaneCamera?.Subject = target;
        // The eye follows a part of machines that walk. Whoever is just getting out of one is himself again.
        vehicle = target.Object.Find<Player>() == null ? target.Object.FindAbove<DrivableVehicle>() : null;
        CorvaneCamera?.SubjectSize = vehicle != null ? Camera.VehicleSize : Camera.PersonSize;
        currMode?.SetCameraTarget(target);
    }

    /// <summary>Goes behind whom it follows now, once, as soon as the player leaves the view alone. Not if he turns it elsewhere meanwhile.</summary>
    public void LookAhead() => (comesRound, before) = (true, Ahead);

    /// <summary>Something stronger than the player turns his view, and what follows that.</summary>
    public void TurnTo(Vector3 way, float seconds) => (currMode as FollowingMode)?.TurnTo(way, seconds);

    void ComeRound()
    {
        const float meant = 25;             // degrees
        if (!comesRound || currMode is not FollowingMode mode) return;
        comesRound = Angles.Between(before, Ahead) < meant;
        if (!comesRound || mode.IsTurned) return;
        (comesRound, hasComeRound) = (false, vehicle == null);
        Begin(goesOn: false);
        mode.Reset();
    }

    /// <summary>Off while something else fills the screen.</summary>
    public void SetCameraStatus(bool status) => CorvaneCamera!.Object.IsOn = status;

    public void SetDefaultConfiguration(Modes2.Type cameraMode, string configuration) => cameraModes[cameraMode].DefaultConfiguration = configuration;

    /// <summary>Also where no hero is followed.</summary>
    public static bool IsInCameraFrustrum(Vector3 point)
        => World.Current.Graphics.MainCamera is { } camera && camera.Sees(new(point - PointBounds / 2, point + PointBounds / 2));

    /// <summary>Where the player looks, though the eye may have had to turn aside for room. Keys and engines go by this.</summary>
    public Quaternion Look => last.LookOf(CorvaneCamera!.Transform);
    public Vector3 Ahead => Vector3.Transform(Vector3.UnitZ, Look);

    /// <summary>What the player aims at with a place on the screen.</summary>
    public (Vector3 From, Vector3 Way) Aim(Vector2 onScreen) => last.Aim(CorvaneCamera!.Ray(onScreen));

    public void RegisterTransitionCallback(Action finished) => finishedCallbak += finished;
    public void UnregisterTransitionCallback(Action finished) => finishedCallbak -= finished;

    // ---- in every frame ------------------------------------------------------------------------------------------------

    /// <summary>Whatever the player wants, the hero's steps and the view answer it in the same picture.</summary>
    protected override void Sense()
    {
        if (!currMode.IsAlive) return;
        InputManager.Instance.GameUpdate();
        bool goes = InputManager.Instance.GetInput(InputType.Move, Vector2.Zero) != Vector2.Zero;
        if (goes && !moves) last.LookThere();               // he goes where the picture shows, and it doesn't turn back
        moves = goes;
        if (HasGun && !currMode.LooksFromAbove) Shoot();
    }

    /// <summary>On a wall, and looks away from it.</summary>
    bool Hangs
    {
        get
        {
            const float sideways = 75;              // degrees
            return PlayerManager.Instance is { AnimationController: { IsWallClimbing: true } hero }
                && Angles.Between(hero.Transform.Forward, Ahead) > sideways;
        }
    }

    /// <summary>Whoever drives that fast has to see the road.</summary>
    bool Hurries => vehicle != null && CameraCollision.Followed is { } body && body.Velocity.Level.Length() > Fast;

    /// <summary>He has his eyes on somebody, until a wall stops him: then he would only be out of the picture.</summary>
    static bool BacksAway(Body? himself)
        => InputManager.Instance.GetInput(InputType.Move, Vector2.Zero).Y < -0.1f && himself?.Velocity.Level.Length() > Backs;

    /// <summary>Whoever takes aim, or looks from his wall to where he leaps: what is behind him gives way before the view turns aside.</summary>
    internal bool LooksPastHimself => TakesAim || Hangs;

    bool IsHimself => HeadHeight == null && vehicle == null;

    protected override void Frame()
    {
        if (currMode.IsAlive) currMode.GameUpdate();
    }

    protected override void Step()
    {
        if (currMode.IsAlive) currMode.FixedStepUpdate();
    }

    protected override void Late()
    {
        if (!currMode.IsAlive) return;
        EffectManager.Instance?.Undo(CorvaneCamera!);
        if (Clock.FrameTime > 0)
        {
            ComeRound();
            var meant = last.TakeBack(CorvaneCamera!.Transform);
            if (currMode is FollowingMode mode && mode.GoesWithHim()) transition = false;
            if (transition) oldModeTransform.PutBack(CorvaneCamera!, meant);
            var (whom, body) = (CameraTarget!, CameraCollision.Followed);
            var at = body != null ? Vector3.Transform(whom.Position, body.DrawnShift) : whom.Position;
            if (transition && oldModeTransform.timeout == 0) oldModeTransform.pos += last.WayOf(whom, at);
            currMode.PostUpdate();
            if (transition) Glide(currMode);
            if (CameraCollision.Instance is { } walls) FindRoom(currMode, walls, body, at);
        }
        EffectManager.Instance?.PostUpdate();
    }

    /// <param name="at">Where whom it follows will be drawn.</param>
    void FindRoom(CameraMode mode, CameraCollision walls, Body? body, Vector3 at)
    {
        var eye = CorvaneCamera!.Transform;
        last.Compare(eye, CameraTarget!, at);
        bool watches = IsHimself && BacksAway(body) || Hurries;
        bool getsIn = transition && vehicle != null;
        var figure = FigureOf(mode, walls);
        overlook.Look(CorvaneCamera, figure, mode.UsualDistance, mode.LooksFromAbove && !IsShooting && !FacesMachine && !getsIn, watches, swims: figure.Head.Y > Surface, last, walls,
            lower: mode is FollowingMode { Rise: < 0 and var rise } ? -rise : 0);
        var head = at + mode.GetTargetHeadPos() - CameraTarget!.Position;
        // The head that the eye follows is late: he himself may be round a corner already.
        if (IsHimself && mode is FollowingMode && walls.IsWallAhead(head, eye.Position - head, Vector3.Distance(head, eye.Position)))
            eye.Position = walls.KeepOutside(head, eye.Position);
        if (InTheWay.Boarded is { } boarded && boarded != body) eye.Position = walls.OverRoof(eye.Position, boarded);
        var free = eye.Position;
        if (mode is FollowingMode)
        {
            eye.Position = softly.Follow(free, last, walls);
            isCut |= softly.IsCut;
            KeepInPicture(eye, figure, ((FollowingMode)mode).Rise);
        }
        KeepOffSurface(eye, figure, head);
        last.Keep(eye, free);
        CorvaneCamera.SubjectClings = IsHimself && PlayerManager.Instance is { AnimationController.IsWallClimbing: true } or { Player.IsSwiming: true };
        ClearView(mode, walls, figure, body, head);
        isCut = false;
    }

    /// <summary>What hides whom one plays gives way to the eye where it is now.</summary>
    void ClearView(CameraMode mode, CameraCollision walls, in Figure figure, Body? body, Vector3 head)
    {
        var eye = CorvaneCamera!.Transform;
        if (mode is FollowingMode)
        {
            inTheWay.Fade(eye, figure, body);
            inTheWay.FadeSitters(CorvaneCamera);
            if (isCut) TransparencyManager.Instance.Arrive();
        }
        walls.FitNearPlane();
        walls.Openings.OpenHouses(eye.Position, mode.SeenHead, head, figure.IsHero ? 0 : MathF.Min(figure.Half.X * Flank, WidestFlank));
        walls.Openings.BreachWall(eye.Position, mode.SeenHead);
    }

    /// <summary>The eye has to get over the vehicle to whose door he runs, or over what hides him on a roof, and he would drop out of the picture.</summary>
    /// <param name="rise">Metres by which it looks from higher up.</param>
    void KeepInPicture(Transform eye, in Figure whom, float rise)
    {
        const float low = 0.25f, onRoof = 0.4f, quick = 30;             // shares of the way to the picture's lower edge; of the rest, in a second
        const float high = 0.4f;                                        // metres
        bool isLost = whom.IsHero && PlayerInteractionsManager.Instance is { Ride.Now: WalksToDoor };
        float share = isLost ? 1 : whom.IsHero ? Math.Clamp(rise / high, 0, 1) * (1 - overlook.Share) * Framing.MindsHimself(eye.Forward) : 0;
        var wanted = share == 0 ? default
            : share * Framing.Turn(eye.Rotation, whom.Face - eye.Position, whom.Breadth, Framing.HalfOf(CorvaneCamera!) * new Vector2(1, isLost ? low : onRoof));
        last.LookedAfter = Vector2.Lerp(last.LookedAfter, wanted, Clock.Share(quick));
        if (last.LookedAfter.Length() > Nothing) eye.Rotation = Framing.Turned(eye.Rotation, last.LookedAfter);
        else last.LookedAfter = default;
    }

    Figure FigureOf(CameraMode mode, CameraCollision walls)
    {
        var head = mode.SeenHead;
        if (Driven is not { } model) return Figure.OfHero(head, walls.GetHeadOffset());
        var half = new Vector3(model.MaxWidth, model.MaxHeight, model.MaxLength) / 2;
        var body = vehicle!.Transform;
        return new(head, head + body.ToWorld(new(0, half.Y, 0)) - mode.GetTargetHeadPos(), half, body.Rotation);
    }

    void Glide(CameraMode to)
    {
        transition = oldModeTransform.Step(CorvaneCamera!, to.LookedAt, TransitionSpeed, TransitionTimeMax);
        var eye = CorvaneCamera!.Transform;
        if (to is FollowingMode && CameraCollision.Instance is { } walls)
            eye.Position = walls.KeepOutside(to.GetTargetHeadPos(), eye.Position);
        if (!transition) finishedCallbak.Raise();
    }
}
