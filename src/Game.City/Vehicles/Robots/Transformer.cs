using RooftopRedline.Engine.Animation;

/// <summary>
/// Lets a robot become a car and stand up again. Meanwhile a second model is seen, whose parts travel between the places that they have
/// in the car and on the robot. As a car he rides hidden in one, and both have one health. Others than the hero only stand up.
/// </summary>
public sealed partial class Transformer : Component
{
    const float transformationTryCD = 1;                // seconds

    public required SceneObject robotModel, transformationModel;
    public float timeToTPose = 0.3f;                    // seconds in which he comes to rest
    public float timeToTransformation = 3.54f;          // seconds, as long as the clip
    public float animationDirection = 1;                // towards the robot
    public Template? carPrefab;                         // what he becomes
    public Vector3 carOffset;                           // metres from the robot to the car: right, up, ahead
    public BoxCollider? transformationCollider;         // as large as the car; whoever stands there is pushed away while it takes shape
    public int SpaceCheckMask = Layers.Road;            // what leaves no room for the other form
    public bool isPlayer;
    public bool DebugLog;

    static readonly int speedMultipler = Parameter.Id("SpeedMultipler"), transformatingId = Parameter.Id("Transformating");

    double transformationTryTime = double.NegativeInfinity;
    bool inited;
    Animator mainAnimator = null!, transformAnimator = null!;
    AnimationController mainController = null!;         // the hero's
    BaseNPC baseNpc = null!;                            // somebody else's
    HitEntity owner = null!;
    DontGoThroughThings? dontGoThroughThings;
    Walker? walker;
    Body rb = null!;

    public TransformerForm currentForm { get; set; }
    public bool transformating { get; private set; }

    protected override void Created()
    {
        (mainAnimator, transformAnimator) = (Object.Get<Animator>(), transformationModel.Get<Animator>());
        (owner, rb) = (Object.Get<HitEntity>(), Object.Get<Body>());
        if (isPlayer)
        {
            (mainController, walker) = (Object.Get<AnimationController>(), Object.Get<Walker>());
            dontGoThroughThings = Object.Find<DontGoThroughThings>();
            PoolManager.Instance.InitPoolingPrefab(carPrefab!);         // or the picture would stand still when he has folded
        }
        else baseNpc = Object.Get<BaseNPC>();
        Init(TransformerForm.Robot);
    }

    /// <summary>At the beginning of each life.</summary>
    public void Init(TransformerForm form)
    {
        if (inited) return;
        Log("Заинициэйтился");
        currentForm = form;
        Show(robot: true);
        MeasureCar();
        inited = true;
    }

    /// <summary>He dies, or goes back to his pool, whatever he was doing.</summary>
    public void DeInit()
    {
        StopRoutines();
        (transformating, inited, rests, slides) = (false, false, false, false);
        transformationTryTime = double.NegativeInfinity;
        transformationModel.IsOn = false;
        PushAside(0);
        if (car != null) After(0, Wreck);               // it may be about to explode by itself
    }

    protected override void Frame()
    {
        if (isPlayer)
        {
            if (!owner.Dead && InputManager.Instance.GetInput(InputType.Action, false)) Transform();
            return;
        }
        // Nobody steers or pushes him while his parts are on their way, even if somebody provokes him.
        mainAnimator.MovesBody = !transformating;
        if (transformating) baseNpc.CurrentController?.Object.IsOn = false;
    }

    protected override void Step()
    {
        if (rests) mainController.Move(new() { lookPos = base.Transform.Position + base.Transform.Forward, AttackState = noAttack });
        if (slides) SlideOn();
        if (growsSince is { } start) PushAside((float)(Clock.GameTime - start) / timeToTransformation);
        if (hitTimer > -1) hitTimer -= 2 * Clock.StepLength;
    }

    public new void Transform() => Transform(null, null);

    /// <summary>Into the other form, if there is room for it.</summary>
    /// <param name="existingCar">Out of which somebody else than the hero stands up. It goes back to its pool.</param>
    /// <param name="target">Whom he attacks afterwards.</param>
    public new void Transform(DrivableVehicle? existingCar, HitEntity? target)
    {
        if (transformating || Clock.GameTime < transformationTryTime + transformationTryCD) return;
        transformationTryTime = Clock.GameTime;
        bool standsUp = currentForm == TransformerForm.Car, fits = standsUp ? EnoughSpaceForRobot() : EnoughSpaceForCar();
        if (fits) StartRoutine(standsUp ? ChangeToRobot(existingCar, target) : ChangeToCar());
        else if (isPlayer) PlayerManager.Instance.LacksRoom.Raise(standsUp ? TransformerForm.Robot : TransformerForm.Car);
        PointSoundManager.Instance?.PlaySoundAtPoint(base.Transform.Position, fits ? TypeOfSound.TransformationMain : TypeOfSound.Fail);
    }

    void Show(bool robot = false, bool change = false) => (robotModel.IsOn, transformationModel.IsOn) = (robot, change);

    void Log(string line)
    {
        if (DebugLog) World.Log.Message(line, Object);
    }
}
