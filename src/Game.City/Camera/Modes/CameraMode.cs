namespace Game.Character.Modes2;

/// <summary>
/// One way to follow: it computes where the camera stands, how it is turned and how wide it sees. Its object is active exactly while
/// it is the manager's mode, and carries the numbers that it reads.
/// </summary>
public abstract class CameraMode : Component
{
    public Transform? Target;
    public string DefaultConfiguration = "Default";     // the set of numbers that it begins with

    const float CrouchingHead = 1.2f;                   // metres

    protected CameraCollision? collision;
    protected InputManager InputManager = null!;
    protected Camera CorvaneCamera = null!;
    protected Config? config;
    protected Vector3 cameraTarget;                     // what the camera looks at
    protected float targetDistance;
    protected bool disableInput;

    public abstract Type Type { get; }

    /// <summary>Behind the hero himself, whether he walks or flies.</summary>
    public bool IsOnFoot => Type is Type.ThirdPerson or Type.ThirdPersonBig or Type.Fly;

    public Config? Configuration => config;
    internal Vector3 LookedAt => cameraTarget;

    /// <summary>Of whom it follows, as he will be drawn.</summary>
    internal virtual Vector3 SeenHead => GetTargetHeadPos();

    /// <summary>How far it would stand from his head if there were no walls.</summary>
    internal virtual float UsualDistance => targetDistance;

    /// <summary>Where there is no room behind him. Whoever aims, flies or hangs on his rope steers by the view.</summary>
    internal bool LooksFromAbove
        => !InputManager.GetInput(InputType.Aim, false) && !InputManager.GetInput(InputType.Fire, false)
            && PlayerManager.Instance is not ({ Player.IsFlying: true } or { AnimationController.IsRopeFlying: true });

    /// <summary>Comes before its object is switched on.</summary>
    public virtual void Init()
    {
        CorvaneCamera = CameraManager.Instance.CorvaneCamera!;
        InputManager = InputManager.Instance;
        Target ??= CameraManager.Instance.CameraTarget;
        if (Target != null)
        {
            cameraTarget = Target.Position;
            targetDistance = Vector3.Distance(CorvaneCamera.Transform.Position, cameraTarget);
        }
        collision = CameraCollision.Instance;
    }

    public virtual void OnActivate() { }
    public virtual void OnDeactivate() { }
    public virtual void SetCameraTarget(Transform target) => Target = target;
    public virtual void SetCameraConfigMode(string modeName) => config?.SetCameraMode(modeName);

    /// <summary>Back behind the target.</summary>
    public virtual void Reset() { }

    /// <summary>Once for every picture, before the hero moves.</summary>
    public virtual void GameUpdate()
    {
        if (config == null) return;
        config.UpdateTransition();
        if (config.IsBool("Orthographic")) EnableOrthoCamera(config.GetBool("Orthographic"));
    }

    /// <summary>In every physics step.</summary>
    public virtual void FixedStepUpdate() { }

    /// <summary>After everybody has moved: places the camera. Not while time stands still.</summary>
    public virtual void PostUpdate() { }

    public void EnableCollision(bool status) => collision?.Enable(status);

    public bool IsOrthoCamera() => CorvaneCamera.HalfHeight != null;

    public void EnableOrthoCamera(bool status)
    {
        if (status == IsOrthoCamera()) return;
        var eye = CorvaneCamera.Transform;
        if (CorvaneCamera.HalfHeight is { } half)
        {
            CorvaneCamera.HalfHeight = null;
            eye.Position = cameraTarget - eye.Forward * half * 2;
        }
        else CorvaneCamera.HalfHeight = Vector3.Distance(eye.Position, cameraTarget) / 2;
    }

    /// <summary>Where a crouching or standing target has its head. The camera sees at least that.</summary>
    public Vector3 GetTargetHeadPos()
    {
        float height = CameraManager.Instance.HeadHeight ?? StandingHead;
        return (Target?.Position ?? cameraTarget) + Vector3.UnitY * height + Aside;
    }

    /// <summary>Metres above the target's place.</summary>
    protected virtual float StandingHead => InputManager.GetInput(InputType.Crouch, false) ? CrouchingHead : collision?.GetHeadOffset() ?? 0;

    /// <summary>How far beside the target one looks.</summary>
    protected virtual Vector3 Aside => Vector3.Zero;

    /// <summary>Seen from the camera, but level.</summary>
    protected Vector3 Offset(Vector3 offset)
    {
        var eye = CorvaneCamera.Transform;
        return Utils.Math.VectorXZ(eye.Forward) * offset.Z + Utils.Math.VectorXZ(eye.Right) * offset.X + Vector3.UnitY * offset.Y;
    }
}
