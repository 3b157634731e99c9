using RooftopRedline.Engine.Animation;

/// <summary>
/// Lets a robot stand up out of a car. Meanwhile a second model is seen, whose parts travel from where they are in the car to where
/// the robot wears them. Then he goes for whoever was chased.
/// </summary>
public sealed class Transformer : Component
{
    const float transformationTryCD = 1;                // seconds

    public float timeToTransformation = 3.54f;          // seconds, as long as the clip
    public required SceneObject robotModel, transformationModel;

    static readonly int speedMultipler = Parameter.Id("SpeedMultipler"), transformatingId = Parameter.Id("Transformating");

    double transformationTryTime = double.NegativeInfinity;
    Animator mainAnimator = null!, transformAnimator = null!;
    BaseNPC npc = null!;
    Body rb = null!;

    public TransformerForm currentForm { get; set; }
    public bool transformating { get; private set; }

    protected override void Created()
    {
        (mainAnimator, npc, rb) = (Object.Get<Animator>(), Object.Get<BaseNPC>(), Object.Get<Body>());
        transformAnimator = transformationModel.Get<Animator>();
        Show(isChanging: false);
    }

    /// <summary>Before he goes back to his pool, whatever he was doing.</summary>
    public void DeInit()
    {
        StopRoutines();
        if (transformating) EndChange();
        transformationTryTime = double.NegativeInfinity;
    }

    /// <summary>Nobody steers or pushes him while his parts are on their way, even if somebody provokes him.</summary>
    protected override void Frame()
    {
        mainAnimator.MovesBody = !transformating;
        if (transformating) npc.CurrentController?.Object.IsOn = false;
    }

    /// <summary>Takes the place of the car, which goes back to its pool.</summary>
    /// <param name="target">Whom he attacks afterwards.</param>
    public new void Transform(DrivableVehicle existingCar, HitEntity? target)
    {
        if (transformating || Clock.GameTime < transformationTryTime + transformationTryCD) return;
        transformationTryTime = Clock.GameTime;
        StartRoutine(ChangeToRobot(existingCar, target));
        PointSoundManager.Instance?.PlaySoundAtPoint(base.Transform.Position, TypeOfSound.TransformationMain);
    }

    IEnumerator<Wait> ChangeToRobot(DrivableVehicle car, HitEntity? target)
    {
        transformating = rb.IsKinematic = true;
        Show(isChanging: true);
        (transformAnimator[speedMultipler], transformAnimator[transformatingId]) = (1, 1);
        base.Transform.Place(car.Transform.Position, Rotations.Looking(car.Transform.Forward.Level) ?? car.Transform.Rotation);
        PoolManager.Instance.ReturnToPool(car);
        yield return Wait.Seconds(timeToTransformation);

        EndChange();
        npc.ChangeController(NPCControllerType.Smart, out var controller);
        if (controller is not SmartHumanoidController smart) yield break;
        smart.AddTarget(target, toSecondary: false);
        smart.InitBackToDummyLogic();
    }

    void EndChange()
    {
        (transformating, rb.IsKinematic, currentForm) = (false, false, TransformerForm.Robot);
        npc.CurrentController?.Object.IsOn = true;
        Show(isChanging: false);
    }

    void Show(bool isChanging) => (robotModel.IsOn, transformationModel.IsOn) = (!isChanging, isChanging);
}
