using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Ui;

namespace Game.Character.CharacterController;

/// <summary>
/// Moves the hero's body. In every step it gets what the player wants and asks each way of moving that may have a say; the last one's velocity
/// becomes the body's. On the ground, in water and on walls the clips carry him.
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

    // ---- what all ways of moving share ---------------------------------------------------------------------------------

    internal Body Body = null!;
    internal CapsuleCollider Capsule = null!;
    internal Walker? Walker;
    internal Player? Player;
    internal WeaponController? Weapons;
    internal DontGoThroughThings? Tunnelling;
    internal Transform Eye = null!;

    internal Input Wanted;
    internal Vector3 Velocity;                          // of this step, written to the body at its end
    internal AnimState State, DefaultState;
    internal float Forward, Strafe;                     // what the clips make of the player's wish
    internal Vector3 Wish;                              // where the player wants to go; his feet may take a way round something

    float turnAmount, originalHeight, defaultDrag;
    Vector3 lookPos;
    bool isCaptured;

    internal bool IsSwimming => Player is { IsSwiming: true };
    internal bool IsAimWanted => Wanted.AttackState is { Aim: true };

    // ---- set-up --------------------------------------------------------------------------------------------------------

    /// <summary>Again whenever the hero returns from another one: what was captured once stays.</summary>
    public void Initialization()
    {
        Body = Object.Get<Body>();
        Capsule = Object.Get<CapsuleCollider>();
        Walker = Object.Find<Walker>();
        Player = Object.FindAbove<Player>();
        SurfaceSensor ??= Object.FindBelow<SurfaceSensor>(alsoInactive: true)!;
        Wall.Sensors ??= Object.FindBelow<ClimbingSensors>(alsoInactive: true);
        Line.Rope ??= Object.FindBelow<RopeNamespace.Rope>(alsoInactive: true);
        Weapons = Object.Find<WeaponController>();
        Tunnelling = Object.Find<DontGoThroughThings>();
        shootinIK = Object.Find<ShootinIKHandler>();
        MainAnimator ??= Object.Get<Animator>();
        MainAnimator.Moving = MoveByAnimation;
        MainAnimator.Looking = Look;
        if (!isCaptured) (defaultDrag, originalHeight, sensorReach, isCaptured) = (Body.Drag, Capsule.Height, SurfaceSensor.CheckingRayLenght, true);
        Capsule.Centre = new(0, originalHeight / 2, 0);
        Eye = CameraManager.Instance.CorvaneCamera!.Transform;
        lastHeading = Transform.Angles.Y;       // or he would be seen to turn there
        UpdatePlayerStats();
    }

    public void UpdatePlayerStats()
    {
        if (Player == null || StatsManager.Instance is not { } stats) return;
        meleeWeaponAttackSpeedMultipler = stats.GetPlayerStat(StatsList.MeleeWeaponAttackSpeed);
        Flight.Learn(stats.GetPlayerStat(StatsList.SuperFlySpeedMult));
    }

    // ---- one step ------------------------------------------------------------------------------------------------------

    public void Move(Input wanted)
    {
        if (!MainAnimator.IsAlive) return;
        Wanted = wanted;
        Leap.HearKey();
        if (Player != null) ManageSuperFlight();
        UpdateAnimState();
        if (!IsSuperFlying) Obstacle.Look();
        (lookPos, Velocity) = (Wanted.lookPos, Body.Velocity);

        ConvertMoveInput();
        TurnTowardsCameraForward();
        ScaleCapsule();
        Gaps.Leave();
        ApplyExtraTurnRotation();
        CheckGround();
        FindFooting();
        SetFriction();
        Now.Step();
        if (Player != null) UseHands();
        UpdateAnimator();
        Body.Velocity = Velocity;
    }

    void ManageSuperFlight()
    {
        if (!UseSuperFly) return;
        if (Wanted.fly) Begin(Flight);
        else StopSuperFlying();
    }

    /// <summary>Wherever he is, they may find a wall, an edge, or something for the line.</summary>
    void UseHands()
    {
        if (Lift.IsOn) Lift.Step();
        else if (IsSwimming) Water.GetOut();
        else if (IsWallClimbing || EnableClimbWalls && !IsSuperFlying) Wall.Climb();
        if ((IsSuperFlying ? UseRopeWhileFlying : useRope) && !(State == AnimState.Fly && Wanted.sprint) && Now != Obstacle) Line.Use();
        SprintButton?.IsOn = !IsRopeFlying && !IsWallClimbing;
    }

    protected override void Step()
    {
        stepsSinceSample++;
        if (UseSuperFly) Flight.Buttons.ComeBack(Clock.GameTime);
    }

    /// <summary>In a seat nobody leans or bends his knees.</summary>
    protected override void Disabled()
    {
        if (MainAnimator.IsAlive) MainAnimator.Posture = default;
        Leap.Forget();                          // or he would leap as soon as he is back on his feet
        Lift.Stop();                            // or he would be carried back to where he was climbing
    }

    protected override void ContactBegan(Contact contact)
    {
        Flight.Touch(contact);
        Line.Touch(contact);
        Wall.Touch(contact);
    }

    protected override void ContactStayed(Contact contact) => Wall.Touch(contact);
    protected override void ContactEnded(Contact contact) => Flight.Leave(contact);

    /// <summary>As after a new start: he stands on the ground and wants nothing.</summary>
    public void Reset()
    {
        Begin(Ground);
        Line.Drop();
        Wanted.AttackState?.Aim = false;
        (Wanted.crouch, Wanted.die, Wanted.jump, Wanted.shootRope, Wanted.fly) = (false, false, false, false, false);
        (Forward, turnAmount, Strafe) = (0, 0, 0);
        Velocity = prevFallVelocity = Vector3.Zero;
        hasWall = false;
        State = DefaultState = AnimState.Move;
        AnimOnGround = SurfaceSensor.AboveGround = true;
        Lift.Stop();
        Trail = Vector3.Zero;
        if (MainAnimator.IsAlive)
        {
            MainAnimator[die] = 0;          // he died while somebody else's bones fell
            MainAnimator.Play("Grounded");
        }
        if (Wanted.AttackState != null) Move(Wanted);
    }

    /// <summary>He has been put somewhere else: what he was climbing, or hung on, would pull him back there.</summary>
    public void LeaveBehind()
    {
        if (Now == Obstacle) MainAnimator.Play("Grounded");
        if (Now == Obstacle || Now == Wall || Now == Line) Begin(Ground);
        Line.Drop();
        Lift.Stop();
        hasWall = false;
        Velocity = Body.Velocity = Vector3.Zero;
    }

    void UpdateAnimState()
    {
        if (DefaultState == AnimState.Fly != IsSuperFlying) DefaultState = IsSuperFlying ? AnimState.Fly : AnimState.Move;
        switch (State)
        {
            case AnimState.Move or AnimState.MoveAim or AnimState.Crouch or AnimState.Fly or AnimState.FlyAim:
                bool flies = State is AnimState.Fly or AnimState.FlyAim;
                if (Wanted.die) State = AnimState.Death;
                else if ((Wanted.crouch || State == AnimState.Crouch && !HasRoomToStand()) && !flies) State = AnimState.Crouch;
                else if (IsAimWanted) State = flies ? AnimState.FlyAim : AnimState.MoveAim;
                else State = DefaultState;
                break;
            case AnimState.Death when Wanted.reset:
                State = DefaultState;
                break;
            case AnimState.Obstacle when !Obstacle.IsGoingOn:
                Begin(Ground);
                break;
            case AnimState.Jump when IsSuperFlying:
                State = AnimState.Fly;
                break;
        }
    }

    /// <summary>Whoever let go of the button under a low roof would be pressed into the ground.</summary>
    bool HasRoomToStand()
    {
        float radius = Capsule.Radius / 2;
        return !World.Physics.Queries.Sweep(Transform.Position + Vector3.UnitY * radius, radius, Vector3.UnitY, originalHeight - 2 * radius, out _,
            advancedSettings.GroundLayerMask, Body, withTriggers: false);
    }

    // ---- where to ------------------------------------------------------------------------------------------------------

    /// <summary>1 for a way that leads to the right of the picture, or -1: whoever looks back from his wall has it the other way round.</summary>
    internal float ToRight(Vector3 way) => Vector3.Dot(Eye.Right, way) < 0 ? -1 : 1;

    void ConvertMoveInput()
    {
        if (!Wanted.sprint) (Wanted.camMove, Wanted.inputMove) = (Wanted.camMove * moveToSprintMultiplier, Wanted.inputMove * moveToSprintMultiplier);
        if (Wall.StillHolds()) (Wanted.camMove, Wanted.inputMove) = (Vector3.Zero, Vector3.Zero);
        Wish = Wanted.camMove;
        var way = IsSwimming ? Shores.PastWalls(Wish) : Hurdles.PastThings(Wish);
        bool goesAround = way != Wish;
        Wanted.camMove = Wall.SteerBack(way);
        if (IsWallClimbing)     // up is ahead, wherever he looks
        {
            (Forward, turnAmount) = (Wanted.inputMove.Y, 0);
            Strafe = Wall.KeepBothHands(Wanted.inputMove.X * ToRight(Transform.Right));
            return;
        }
        if ((IsAimWanted || IsSuperFlying && !Wanted.sprint) && !goesAround)
        {
            (Forward, turnAmount, Strafe) = (Wanted.inputMove.Y, 0, Wanted.inputMove.X);
            return;
        }
        var local = ToOwnAxes(Wanted.camMove);
        if (IsAimWanted)
        {
            (Forward, turnAmount, Strafe) = (local.Z, 0, local.X);
            return;
        }
        var ahead = way == Vector3.Zero ? ToOwnAxes(Wish) : local;         // held at an edge, he turns to look over it
        (Forward, turnAmount, Strafe) = (local.Z, MathF.Atan2(ahead.X, ahead.Z), local.X);
    }

    void TurnTowardsCameraForward()
    {
        const float gain = 0.001f;
        if (MathF.Abs(Forward) >= 0.01f) return;
        float angle = Angles.Heading(ToOwnAxes(lookPos - Transform.Position));
        if (MathF.Abs(angle) > advancedSettings.autoTurnThresholdAngle) turnAmount += angle * advancedSettings.autoTurnSpeed * gain;
        // Whoever gathers himself for a leap means where he looks.
        if (Leap.IsCharged && Player != null) turnAmount += angle * Angles.ToRadians;
    }

    void ApplyExtraTurnRotation()
    {
        if (State is not (AnimState.Move or AnimState.Crouch or AnimState.Fly)) return;
        float speed = Blend.Linear(advancedSettings.stationaryTurnSpeed, advancedSettings.movingTurnSpeed, Forward);
        Transform.Rotation = Rotations.About(Vector3.UnitY, speed * turnAmount * Clock.FrameTime) * Transform.Rotation;
    }

    internal Vector3 ToOwnAxes(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(Transform.Rotation));
    internal Vector3 FromOwnAxes(Vector3 direction) => Vector3.Transform(direction, Transform.Rotation);

    internal void StandUpright() => Transform.Angles = new(0, Transform.Angles.Y, 0);
}
