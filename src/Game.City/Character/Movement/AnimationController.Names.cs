namespace Game.Character.CharacterController;

/// <summary>What others call the hero's moves, and what a designer tunes about them: each lies with the one that it belongs to.</summary>
public sealed partial class AnimationController
{
    // ---- what he has learnt --------------------------------------------------------------------------------------------

    public bool EnableClimbWalls, useRope, UseRopeWhileFlying, UseSuperFly, useSuperheroLandings;
    public bool KeepFlyingAfterRagdoll = true;
    public float MaxHigh = 100, OverHighDamagePerTic = 25;          // metres; health a second above them
    public float ClimbingSpeed = 2;                     // times the speed of the clips

    public AnimState CurAnimState => State;
    public bool IsAming() => isAiming;
    public float GetForwardAmount() => Forward;
    public float GetStrafeAmount() => Strafe;
    public Transform? lookTarget { get; set; }

    public (float Move, float Animation) SpeedMults
    {
        get => (moveSpeedMultiplier, animSpeedMultiplier);
        set => (moveSpeedMultiplier, animSpeedMultiplier) = value;
    }

    public bool CanShootInCurrentState => !IsRopeFlying && State != AnimState.WallClimb && (IsSuperFlying || IsSwimming || AnimOnGround);

    /// <summary>A vehicle that moves off while he gets in or out throws him over; nothing else does by speed alone.</summary>
    public bool NeedSpeedCheckInCurrentState => !IsSuperFlying && !useSuperheroLandings && !IsRopeFlying && AnimOnGround && Boarding.IsOn;

    public bool NeedCollisionCheckInCurrentState => !IsRopeFlying && !IsGliding && !(IsSuperFlying && RDCollInvulOnFly);

    // ---- on the ground and in the air ----------------------------------------------------------------------------------

    public float JumpCharge => Leap.Charge;
    public float LeapSpeed => Leap.Speed;
    public ref float minJumpPower => ref Leap.MinimumPower;
    public ref float airSpeed => ref Air.Speed;
    public ref float airControl => ref Air.Control;
    public ref float gravityMultiplier => ref Air.Gravity;
    public ref float jumpGravityMultiplier => ref Air.JumpGravity;
    public ref float fallGravityMultiplier => ref Air.FallGravity;
    public ref bool useGravityMults => ref Air.UsesTwoGravities;
    public ref float jumpToFallSpeed => ref Air.EndOfLeap;
    public ref float MaxFallSpeed => ref Air.FastestFall;
    public float AirSpeed { get => Air.Speed; set => Air.Speed = value; }

    // ---- over obstacles and up walls -----------------------------------------------------------------------------------

    public ref bool EnableClimbOverObstacles => ref Obstacle.IsAllowed;
    public ref int ObstaclesLayerMask => ref Obstacle.Climbable;
    public void ClimbStart() => Obstacle.TakeEdge();    // called by the clip: his hands have the edge
    public void ClimbEnd()                              // he stands on top
    {
        if (Now == Obstacle) Begin(Ground);
    }

    public ref float ClimbingForwardSpeed => ref Wall.PressingSpeed;
    public ref float JumpOffTheWallForce => ref Wall.PushOff;
    public ref float climbDotParameter => ref Wall.Steepness;
    public bool IsWallClimbing => Now == Wall;
    public bool IsCrouching => State == AnimState.Crouch;
    public bool IsClimbAngle(Vector3 normal) => Wall.IsWall(normal);
    public void JumpOffTheWall() => Wall.LeapOff();
    public bool LooksAwayFromWall => Wall.LooksAway;
    public bool LooksAlongWall => Wall.LooksAlong;

    /// <summary>Only the key for a leap takes him on: whoever just runs stops there.</summary>
    public bool IsHeldAtAnEdge
    {
        get
        {
            const float deep = 1.2f;        // metres
            return Edges.HoldHim || Hurdles.IsHeldBack || LooksOver(deep);
        }
    }

    /// <summary>One key takes him over this edge and onto the wall below.</summary>
    public bool CanClimbDown => LetDown.IsPossible;

    /// <summary>Close before an edge, also one behind a parapet, which is thick at a slant.</summary>
    internal bool LooksOver(float deep)
    {
        const float beyond = 2.1f;          // metres
        return LooksDown(deep) || LooksDown(deep, beyond);
    }

    /// <summary>Whether the ground ends before him, behind a parapet perhaps, but no wall.</summary>
    /// <param name="deep">Metres to what lies below.</param>
    /// <param name="ahead">Metres to where he looks down.</param>
    public bool LooksDown(float deep, float ahead = 1.4f)
    {
        const float over = 1.7f;            // metres above his soles
        var (from, queries) = (Transform.Position + Vector3.UnitY * over, World.Physics.Queries);
        var beyond = from + Transform.Forward * ahead;
        return !queries.Line(from, beyond, out _, Layers.Road, Body, withTriggers: false)
            && !queries.Ray(beyond, -Vector3.UnitY, over + deep, out _, Layers.Surface, withTriggers: false);
    }

    /// <summary>He has a wall to hold on to, and doesn't want to go down into the water again.</summary>
    public bool LeavesWater => IsWallClimbing && Forward >= 0;

    /// <summary>A wall is in front. The camera knows, too.</summary>
    public bool hasWall
    {
        get;
        internal set
        {
            if (field == value) return;
            field = value;
            CameraManager.Instance.GetCurrentCameraMode()?.SetCameraConfigMode(value ? "WallClimb" : "Default");
        }
    }

    // ---- on the line ---------------------------------------------------------------------------------------------------

    public Action<RopeMiss>? RopeMissed;                // the hook came back empty
    public SceneObject? SprintButton;

    public RopeNamespace.Rope? Rope => Line.Rope;
    public bool IsRopeFlying => Line.IsOn;
    public bool IsOnLongRopeFlight => Line.CarriesFar;
    public (Vector3 Place, bool Holds)? RopeTarget => useRope ? Line.Next : null;
    public bool? RopeWouldHold => Line.IsOn ? null : RopeTarget?.Holds;         // a wall does, people and cars come to him
    public bool RopeHasTarget => RopeWouldHold != null;
    public bool HasBreathForRope => Line.HasBreath;
    public double RopeThrownAt => Line.ThrownAt;        // seconds of game time
    public void ShootRope() => Line.Throw();
    public void RopeFlyReshoot() => Line.ThrowAnew();
    public void RopeFlyFinish() => Line.Finish();
    public void RopeFlyCancel() => Line.Cancel();
    public ref SceneObject[] ShootRopeButtons => ref Line.Buttons;
    public ref int WallsLayerMask => ref Line.Targets.Walls;
    public ref int DragLayerMask => ref Line.Targets.Draggable;
    public ref int DoNotShootThroughThisLayerMask => ref Line.Targets.Stops;
    public ref float maxRopeXZDistance => ref Line.Targets.Length;
    public ref float ropeStartForce => ref Line.FirstPull;
    public ref float ropeForce => ref Line.Pull;
    public ref float flyStartDelay => ref Line.FlightDelay;
    public ref float dragDelay => ref Line.PullDelay;
    public ref float ropeExpandTime => ref Line.ExpandTime;
    public ref float ropeStraighteningTime => ref Line.StraighteningTime;
    public ref float dragVerticalSpeedComponent => ref Line.Lift;
    public ref Vector3 targetOffset => ref Line.Ends.Below;
    public ref float cooldownTime => ref Line.Cooldown;
    public ref float StaminaCost => ref Line.Cost;

    // ---- gliding and flight --------------------------------------------------------------------------------------------

    internal bool HasFlightCamera;

    public bool IsGliding { get => Now == Glide; set => Begin(value ? Glide : Air); }
    public bool EnoughHeightForGlide() => Glide.HasRoom();
    public ref float superheroAirSpeed => ref Glide.Speed;
    public ref float superheroFastAirSpeed => ref Glide.SteeringSpeed;
    public ref float fallToGlideSpeed => ref Glide.FallSpeed;
    public ref float MinHeightForGlide => ref Glide.FreeAir;

    public void SetGliding(bool glides)
    {
        if (glides != IsGliding) IsGliding = glides;
        if (IsGliding) Glide.Steer();
    }

    public Action? StartSuperFlyEvent, StopSuperFlyEvent;

    public bool IsSuperFlying => Now == Flight;
    public bool FlyNearWalls => Flight.IsNearWall;
    public bool CanStartSuperFly => !IsWallClimbing && !IsRopeFlying;
    public void StartSuperFlying() => Begin(Flight);
    public void StopSuperFlying()
    {
        if (IsSuperFlying) Begin(Air);
    }

    public void SetCollisionInvulStatus(bool status) => Flight.ShieldFromCollisions(status);
    public void SetExplosionInvulStatus(bool status) => Flight.ShieldFromExplosions(status);
    public void ResetDrag() => Body.Drag = defaultDrag;
    public void ResetCollisionNormal() => Flight.ForgetWall();
    public void SetCapsuleToVertical() => Flight.StandUp();
    public void SetCapsuleToHorizontal() => Flight.LieDown();
    public ref bool RDCollInvulOnFly => ref Flight.ShieldsFromCollisions;
    public ref bool RDExpInvulOnFly => ref Flight.ShieldsFromExplosions;
    public ref float SuperFlyDefaultSpeed => ref Flight.UsualSpeed;
    public ref float SuperFlyDefaultSprintSpeed => ref Flight.UsualSprintSpeed;
    public ref float SuperFlySpeed => ref Flight.Speed;
    public ref float SuperFlyBackwardsSpeed => ref Flight.BackwardsSpeed;
    public ref float SuperFlyStrafeSpeed => ref Flight.StrafeSpeed;
    public ref float SuperFlySprintSpeed => ref Flight.SprintSpeed;
    public ref float MaxAngleNearTheGround => ref Flight.SteepestNearGround;
    public ref float FlyRotationLerpMult => ref Flight.Righting;
    public ref List<SceneObject> FlyInputs => ref Flight.Buttons.Buttons;
    public ref float FlyInputsCD => ref Flight.Buttons.Pause;

    // ---- into vehicles and out of them ---------------------------------------------------------------------------------

    public const float StandsAfter = 0.7f;              // share of a clip that brings him out of a vehicle; from there on he may run off

    static Ride Ride => PlayerInteractionsManager.Instance.Ride;

    public bool tweakStart => Ride.Seat.Glides;         // he sits down: his bones glide into the seat
    public bool IsGettingInOrOut => Boarding.IsOn;
    public void StartTweak() => Ride.Seat.SitDown();    // called by the clip
    public void SetGetInTrigger(DrivableVehicle vehicle) => Boarding.TakeSeat(vehicle.GetVehicleType());
    public void WakeUp() => Boarding.WakeUp();
    public void GetInOutVehicle(VehicleType vehicleType, bool isGettingIn, bool force, bool isLeft, bool jump, bool jumpInAir)
        => Boarding.GetInOrOut(vehicleType, isGettingIn, force, isLeft, jump, jumpInAir);
    public void StartInCar(VehicleType vehicleType, bool force, bool driverDead) => Boarding.BeginInSeat(vehicleType, force, driverDead);
    public void ComeFrom(Vector3 seat) => Boarding.ComeFrom(seat);
    public void ArriveFromSeat() => Boarding.Arrive();
    public void ExitAnimStart() => Boarding.Begin();
    internal void GoOnByHimself() => Boarding.End();
    public void ExitAnimEnd()                           // called by the clip, too: he may go on by himself
    {
        if (Ride.StepOut.IsNow) Ride.Begin(Ride.Foot);
        else if (IsGettingInOrOut) Boarding.End();
    }
}
