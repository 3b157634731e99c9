namespace Game.Vehicle;

/// <summary>The full model of a car or a motorbike.</summary>
public class CarSpecific : VehicleSpecific, IInitable
{
    public const string LeftDoorOpenTrigger = "LeftOpen", RightDoorOpenTrigger = "RightOpen", EnterInCarAnimatorBool = "EnterInCar";

    public DoorAnimator? CarAnimator;
    public float GetOutAnimationTime = 3;               // seconds
    public float PitchOffset;                           // of the engine
    public List<SceneObject> Taillights = [];
    public Sound? GearShiftSound, BrakeSound;
    public List<Sound> EngineSounds = [];               // one for each gear
    public List<MovingModel> m_Renderers = [];

    public virtual void Init() { }

    /// <summary>An interrupted door is shut again.</summary>
    public virtual void DeInit()
    {
        if (CarAnimator != null && Object.Template?.Prototype.Find<CarSpecific>()?.CarAnimator is { } closed)
            Utils.CopyTransforms(closed.Object, CarAnimator.Object);
    }
}
