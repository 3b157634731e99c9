using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Ui;

namespace Game.Character.CharacterController;

/// <summary>
/// Moves the hero's body. In every step it gets what the player wants, decides what the body does, and lets clips carry it over the
/// ground, and velocity through the air.
/// </summary>
public sealed partial class AnimationController : Component
{
    public AdvancedSettings advancedSettings = new();
    public Picture? jumpPowerFiller;                    // the gauge; its fill is the charge
    public SceneObject? CharacterModel;
    public float moveSpeedMultiplier = 1, animSpeedMultiplier = 1;
    public float moveToSprintMultiplier = 0.8f;         // without sprint
    public bool useIKLook = true;

    public Animator MainAnimator = null!;
    public SurfaceSensor SurfaceSensor = null!;
    public Action? JumpEvent;
    public Action<Vector3>? OnFallImpactCallback;       // the velocity of the landing, in his own axes
    public Action<float>? LandedEvent;                  // metres per second

    Body rbody = null!;
    CapsuleCollider capsule = null!;
    Walker? walker;
    Player? player;
    Transform cameraTransform = null!;
    Input input;
    AnimState animState, defAnimState;
    Vector3 lookPos, velocity, prevFallVelocity;
    float originalHeight, defaultDrag, sensorReach, forwardAmount, turnAmount, strafeAmount;
    double lastAirTime;
    int stepsSinceSample;
    bool isCaptured;

    public bool AnimOnGround { get; private set; }
    public AnimState CurAnimState => animState;
    public Transform? lookTarget { get; set; }

    public (float Move, float Animation) SpeedMults
    {
        get => (moveSpeedMultiplier, animSpeedMultiplier);
        set => (moveSpeedMultiplier, animSpeedMultiplier) = value;
    }

    public float GetForwardAmount() => forwardAmount;
    public float GetStrafeAmount() => strafeAmount;
    public bool IsAming() => isAiming;

    public bool CanShootInCurrentState => !ropeIsActive && animState != AnimState.WallClimb && (IsSuperFlying || IsSwimming || AnimOnGround);

    /// <summary>A vehicle that moves off while he gets in or out throws him over; nothing else does by speed alone.</summary>
    public bool NeedSpeedCheckInCurrentState => !IsSuperFlying && !useSuperheroLandings && !ropeIsActive && AnimOnGround && isGetinOutState;

    public bool NeedCollisionCheckInCurrentState => !ropeIsActive && !IsGliding && !(IsSuperFlying && RDCollInvulOnFly);

    bool IsSwimming => player is { IsSwiming: true };
    bool IsAimWanted => input.AttackState is { Aim: true };

    // ---- set-up --------------------------------------------------------------------------------------------------------

    /// <summary>Again whenever the hero returns from another one: what was captured once stays.</summary>
    public void Initialization()
    {
        rbody = Object.Get<Body>();
        capsule = Object.Get<CapsuleCollider>();
        walker = Object.Find<Walker>();
        player = Object.FindAbove<Player>();
        SurfaceSensor ??= Object.FindBelow<SurfaceSensor>(alsoInactive: true)!;
        climbingSensors ??= Object.FindBelow<ClimbingSensors>(alsoInactive: true);
        rope ??= Object.FindBelow<RopeNamespace.Rope>(alsoInactive: true);
        weaponController = Object.Find<WeaponController>();
        dontGoThroughThings = Object.Find<DontGoThroughThings>();
        shootinIK = Object.Find<ShootinIKHandler>();
        MainAnimator ??= Object.Get<Animator>();
        MainAnimator.Moving = MoveByAnimation;
        MainAnimator.Looking = Look;
        if (!isCaptured) (defaultDrag, originalHeight, sensorReach, isCaptured) = (rbody.Drag, capsule.Height, SurfaceSensor.CheckingRayLenght, true);
        capsule.Centre = new(0, originalHeight / 2, 0);
        cameraTransform = CameraManager.Instance.CorvaneCamera!.Transform;
        lastHeading = Transform.Angles.Y;       // or he would be seen to turn there
        UpdatePlayerStats();
    }

    // ---- one step ------------------------------------------------------------------------------------------------------

    public void Move(Input wanted)
    {
        if (!MainAnimator.IsAlive) return;
        input = wanted;
        if (input.jump && !heldJump) leapWanted = Clock.GameTime;
        heldJump = input.jump;
        if (player != null) ManageSuperFlight();
        UpdateAnimState();
        if (!IsSuperFlying) FindObstacle();
        (lookPos, velocity) = (input.lookPos, rbody.Velocity);

        ConvertMoveInput();
        TurnTowardsCameraForward();
        ScaleCapsule();
        ApplyExtraTurnRotation();
        CheckGround();
        SetFriction();
        if (!AnimOnGround && !IsSwimming)
        {
            if (!IsSuperFlying) HandleAirborneVelocities();
        }
        else if (ShouldStickToTheGround && !IsSuperFlying) HandleGroundedVelocities();

        if (player != null)
        {
            if ((EnableClimbWalls || IsSwimming || IsWallClimbing || IsCarried) && !IsSuperFlying) CheckWall();
            if ((IsSuperFlying ? UseRopeWhileFlying : useRope) && !(animState == AnimState.Fly && input.sprint) && animState != AnimState.Obstacle)
                RopeStage();
            SprintButton?.IsOn = !ropeIsActive && !IsWallClimbing;
        }
        UpdateAnimator();
        rbody.Velocity = velocity;
    }

    protected override void Step()
    {
        stepsSinceSample++;
        if (UseSuperFly) FlyInputsCDstart = AutoResetButtonsState(FlyInputs, FlyInputsCDstart, FlyInputsCD);
    }

    /// <summary>In a seat nobody leans or bends his knees.</summary>
    protected override void Disabled()
    {
        if (MainAnimator.IsAlive) MainAnimator.Posture = default;
        EndCharge();                            // or he would leap as soon as he is back on his feet
    }

    /// <summary>As after a new start: he stands on the ground and wants nothing.</summary>
    public void Reset()
    {
        if (IsSuperFlying) StopSuperFlying();           // and gives back what protected him
        input.AttackState?.Aim = false;
        (input.crouch, input.die, input.jump, input.shootRope, input.fly) = (false, false, false, false, false);
        (forwardAmount, turnAmount, strafeAmount) = (0, 0, 0);
        velocity = prevFallVelocity = Vector3.Zero;
        hasWall = false;
        animState = defAnimState = AnimState.Move;
        AnimOnGround = SurfaceSensor.AboveGround = true;
        (carried, trail) = (CarryTime, Vector3.Zero);
        if (MainAnimator.IsAlive)
        {
            MainAnimator[die] = 0;          // he died while somebody else's bones fell
            MainAnimator.Play("Grounded");
        }
        if (input.AttackState != null) Move(input);
    }

    void UpdateAnimState()
    {
        if (defAnimState == AnimState.Fly != IsSuperFlying) defAnimState = IsSuperFlying ? AnimState.Fly : AnimState.Move;
        switch (animState)
        {
            case AnimState.Move or AnimState.MoveAim or AnimState.Crouch or AnimState.Fly or AnimState.FlyAim:
                bool flies = animState is AnimState.Fly or AnimState.FlyAim;
                if (input.die) animState = AnimState.Death;
                else if ((input.crouch || animState == AnimState.Crouch && !HasRoomToStand()) && !flies) animState = AnimState.Crouch;
                else if (IsAimWanted) animState = flies ? AnimState.FlyAim : AnimState.MoveAim;
                else animState = defAnimState;
                break;
            case AnimState.Death when input.reset:
                animState = defAnimState;
                break;
            case AnimState.Obstacle when !IsClimbing:
                ClimbEnd();
                break;
            case AnimState.Jump when IsSuperFlying:
                animState = AnimState.Fly;
                break;
        }
    }

    /// <summary>Whoever let go of the button under a low roof would be pressed into the ground.</summary>
    bool HasRoomToStand()
    {
        float radius = capsule.Radius / 2;
        return !World.Physics.Queries.Sweep(Transform.Position + Vector3.UnitY * radius, radius, Vector3.UnitY, originalHeight - 2 * radius, out _,
            advancedSettings.GroundLayerMask, rbody, withTriggers: false);
    }

    // ---- where to ------------------------------------------------------------------------------------------------------

    void ConvertMoveInput()
    {
        if (!input.sprint) (input.camMove, input.inputMove) = (input.camMove * moveToSprintMultiplier, input.inputMove * moveToSprintMultiplier);
        input.camMove = PastThings(input.camMove);
        if (IsWallClimbing)     // up is ahead, wherever he looks
        {
            float mirror = Vector3.Dot(cameraTransform.Right, Transform.Right) < 0 ? -1 : 1;
            (forwardAmount, turnAmount, strafeAmount) = (input.inputMove.Y, 0, input.inputMove.X * mirror);
            return;
        }
        if (IsAimWanted || IsSuperFlying && !input.sprint)
        {
            (forwardAmount, turnAmount, strafeAmount) = (input.inputMove.Y, 0, input.inputMove.X);
            return;
        }
        var local = ToOwnAxes(input.camMove);
        (forwardAmount, turnAmount, strafeAmount) = (local.Z, MathF.Atan2(local.X, local.Z), local.X);
    }

    void TurnTowardsCameraForward()
    {
        const float gain = 0.001f;
        if (MathF.Abs(forwardAmount) >= 0.01f) return;
        float angle = Angles.Heading(ToOwnAxes(lookPos - Transform.Position));
        if (MathF.Abs(angle) > advancedSettings.autoTurnThresholdAngle) turnAmount += angle * advancedSettings.autoTurnSpeed * gain;
        // Whoever gathers himself for a leap means where he looks.
        if (jumpPowerState && player != null) turnAmount += angle * Angles.ToRadians;
    }

    void ApplyExtraTurnRotation()
    {
        if (animState is not (AnimState.Move or AnimState.Crouch or AnimState.Fly)) return;
        float speed = Blend.Linear(advancedSettings.stationaryTurnSpeed, advancedSettings.movingTurnSpeed, forwardAmount);
        Transform.Rotation = Rotations.About(Vector3.UnitY, speed * turnAmount * Clock.FrameTime) * Transform.Rotation;
    }

    Vector3 ToOwnAxes(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(Transform.Rotation));
    Vector3 FromOwnAxes(Vector3 direction) => Vector3.Transform(direction, Transform.Rotation);

    void StandUpright() => Transform.Angles = new(0, Transform.Angles.Y, 0);
}
