/*
 * Turns the state of movement, input and attack into animator parameters. UpdateAnimator sets
 * locomotion first, then the one-shot signals, then calls UpdateAttack and finally Posture.
 * UpdateAttack chooses between boxing, smash and ranged parameters from input.AttackState, while
 * Superkick and Smash act on their own when called. Several fields carry over between calls:
 * lastHeading and the trail values feed the smoothing, meleePerformed remembers a raised doMelee,
 * and climbTrigger is used up here.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>Tells the animator, at the end of every step, what the body does.</summary>
public sealed partial class AnimationController
{
    const float Damping = 0.1f;             // seconds
    const float KickTime = 0.3f;
    const float TrailTime = 0.14f;
    const float Whirl = 14;                 // radians per second; nobody turns faster by himself
    const float FastFall = 8;               // metres per second from which he stretches his legs before he lands

    public Template? SmashPrefab;           // a blow of the whole body, in place of every other one
    public Vector3 SmashOffset = new(0, 0, 1);          // right, up, ahead
    public Bearing Bearing = new();

    /// <summary>
    /// The names become ids once, when the type is initialised. The exact spelling decides which
    /// parameter is addressed, so a name can't be changed here alone.
    /// </summary>
    static readonly int
        forward = Parameter.Id("Forward"), turn = Parameter.Id("Turn"), crouch = Parameter.Id("Crouch"), onGround = Parameter.Id("OnGround"),
        jump = Parameter.Id("Jump"), jumpLeg = Parameter.Id("JumpLeg"), strafe = Parameter.Id("Strafe"), strafeDir = Parameter.Id("StrafeDir"),
        sprint = Parameter.Id("Sprint"), reset = Parameter.Id("Reset"), die = Parameter.Id("Die"), doMelee = Parameter.Id("DoMelee"),
        melee = Parameter.Id("Melee"), meleeWeaponType = Parameter.Id("MeleeWeaponType"), meleeWeaponAttackSpeed = Parameter.Id("MeleeWeaponAttackSpeed"),
        doSmash = Parameter.Id("DoSmash"), rangedWeaponType = Parameter.Id("RangedWeaponType"), rangedWeaponShoot = Parameter.Id("RangedWeaponShoot"),
        rangedWeaponRecharge = Parameter.Id("RangedWeaponRecharge"), isMoving = Parameter.Id("IsMoving"), nearWall = Parameter.Id("NearWall"),
        isOnWater = Parameter.Id("IsOnWater"), shootRopeFly = Parameter.Id("ShootRopeFly"), shootRopeDrag = Parameter.Id("ShootRopeDrag"),
        ropeFail = Parameter.Id("RopeFail"), useSuperheroLanding = Parameter.Id("UseSuperheroLandings"), flying = Parameter.Id("Flying"),
        gliding = Parameter.Id("Gliding"), isFlying = Parameter.Id("IsFlying"), groundedSpeedMultiplier = Parameter.Id("GroundedSpeedMultiplier"),
        superKick = Parameter.Id("SuperKIck"), climbLow = Parameter.Id("ClimbLow"), climbMedium = Parameter.Id("ClimbMedium"), charging = Parameter.Id("Charging"), overEdge = Parameter.Id("OverEdge"), bracing = Parameter.Id("Bracing"), pushOff = Parameter.Id("PushOff");

    WeaponController? weaponController;
    float meleeWeaponAttackSpeedMultipler = 1;
    float lastHeading;
    Vector3 trail, trailSpeed;              // from his body to where he is seen
    float trailTurn, trailTurnSpeed;        // radians
    int turnAnimMult = 1;                   // -1 along walls
    /// <summary>
    /// Remembers that doMelee was raised. The first call without a melee attack lowers it, and the
    /// crosshair comes back on the call after that.
    /// </summary>
    bool meleePerformed;

    void UpdateAnimator()
    {
        var animator = MainAnimator;
        animator.Set(flying, ropeState is RopeShootState.FlyStarting or RopeShootState.Flying);
        animator.MovesBody = AnimOnGround || IsSuperFlying || IsSwimming || animState is AnimState.WallClimb or AnimState.Obstacle;
        animator.Set(nearWall, hasWall);
        animator.Set(gliding, IsGliding);
        animator.Set(useSuperheroLanding, useSuperheroLandings);
        animator.Set(strafe, IsAimWanted);
        animator[strafeDir] = strafeAmount;
        animator.Follow(forward, forwardAmount * Room(), Damping, Clock.FrameTime);
        // A drowning transformer isn't shown as swimming: isOnWater stays off and his ground speed
        // multiplier becomes the underwater one.
        bool drowns = player is { IsTransformer: true, IsDrowning: true };
        animator.Set(isOnWater, IsSwimming && !drowns);
        animator.Set(sprint, input.sprint);
        animator.Set(isFlying, IsSuperFlying);
        if (player is { IsTransformer: true }) animator[groundedSpeedMultiplier] = drowns ? advancedSettings.UnderWaterSpeedMult : advancedSettings.DefaultSpeedMult;
        // A forward amount of up to 0.1 either way still counts as standing, but the slightest
        // strafe counts as moving.
        animator.Set(isMoving, strafeAmount != 0 || MathF.Abs(forwardAmount) > 0.1f);
        // While he wants to aim, turn and crouch aren't written and keep their last values.
        if (!IsAimWanted)
        {
            animator.Follow(turn, turnAnimMult * turnAmount, Damping, Clock.FrameTime);
            animator.Set(crouch, animState == AnimState.Crouch);
        }
        // Each signal cancels the other. If both arrive in one step, die wins because it is
        // written last.
        if (input.reset) (animator[reset], animator[die]) = (1, 0);
        if (input.die) (animator[die], animator[reset]) = (1, 0);
        animator.Set(onGround, AnimOnGround);
        if (!AnimOnGround && !IsSwimming)
        {
            animator[jump] = velocity.Y;
            // Falling at 10 metres per second, he looks 3.5 metres down for ground. At FastFall or
            // slower the first test fails and no ray is cast.
            animator.Set(bracing, velocity.Y < -FastFall && MeetsGroundWithin(0.35f));
        }
        if (climbTrigger is { } trigger) animator[trigger] = 1;
        // Cleared after use, so one request sets its parameter in one call and isn't repeated in
        // the next.
        climbTrigger = null;
        if (AnimOnGround)
        {
            // Subtracting the floor leaves the place within the current cycle, and the first half
            // gives 1, the second -1. A sum of 1.7 leaves 0.7, so a forwardAmount of 0.5 is
            // written as -0.5.
            float leg = animator.Played() + advancedSettings.runCycleLegOffset;
            animator[jumpLeg] = (leg - MathF.Floor(leg) < 0.5f ? 1 : -1) * forwardAmount;
        }
        // Without camera-relative input, or with a multiplier below 1, the speed isn't written and
        // stays as it was.
        if (animSpeedMultiplier >= 1 && input.camMove != Vector3.Zero) animator.Speed = AnimOnGround && !IsSuperFlying ? animSpeedMultiplier : 1;
        UpdateAttack(animator);
        animator.Set(charging, jumpPowerState && input.jump);
        animator.Posture = Posture();
    }

    /// <summary>
    /// Expects him to be falling: the ray's length is the downward speed times the seconds, which
    /// is positive only while velocity.Y is negative.
    /// </summary>
    bool MeetsGroundWithin(float seconds)
        => World.Physics.Queries.Ray(Transform.Position, -Vector3.UnitY, -velocity.Y * seconds, out _, advancedSettings.GroundLayerMask, rbody, withTriggers: false);

    /// <summary>The share of his speed that a wall ahead leaves him: nobody runs on the spot.</summary>
    float Room()
    {
        const float knee = 0.6f, width = 0.22f, reach = 0.25f;          // metres
        if (!AnimOnGround || IsSuperFlying || input.camMove == Vector3.Zero) return 1;
        var way = input.camMove.Normalized;
        // Looks a quarter of a metre along the wanted direction, at knee height. With nothing
        // there he keeps his full share.
        if (!World.Physics.Queries.Sweep(Transform.Position + Vector3.UnitY * knee, width, way, reach, out var wall, Layers.Road, rbody, withTriggers: false)) return 1;
        // The cosine between his way and the wall's normal, negative when he heads into the wall.
        // The root then gives the part of his speed that runs along it: head on, -1 leaves 0,
        // while -0.6 leaves 0.8. Surfaces that fail IsClimbAngle don't slow him.
        float into = Vector3.Dot(way, wall.Normal);
        return into < 0 && IsClimbAngle(wall.Normal) ? MathF.Sqrt(1 - into * into) : 1;
    }

    Posture Posture()
    {
        // Turning speed in radians per second, from the change of heading since the last call.
        // This must therefore run once per frame: a second call in the same frame would see no
        // turn.
        float heading = Transform.Angles.Y, turn = Angles.Between(lastHeading, heading) * Angles.ToRadians / Clock.FrameTime;
        lastHeading = heading;
        if (MathF.Abs(turn) > Whirl)        // he was put into another direction: he is seen to turn
        {
            // Multiplying by the frame time gives back the angle of the jump. A quarter turn
            // within 0.02 seconds is about 78 radians per second, so trailTurn takes -1.57 and
            // then fades to 0, while Bearing is told of no turn at all.
            trailTurn -= turn * Clock.FrameTime;
            turn = 0;
        }
        trailTurn = Damp.Towards(trailTurn, 0, ref trailTurnSpeed, TrailTime, Clock.FrameTime);
        bool isOnFoot = AnimOnGround && !IsSuperFlying && !IsSwimming && animState is not (AnimState.Obstacle or AnimState.WallClimb);
        // The trail is kept in world axes, so his own turning doesn't swing it, and is converted
        // to his axes only for the result. Climbing a wall shifts its goal along his forward axis;
        // otherwise it fades to zero.
        trail = Damp.Towards(trail, IsWallClimbing ? Transform.Forward * -HandsToWall : Vector3.Zero, ref trailSpeed, TrailTime, Clock.FrameTime);
        return Bearing.Next(ToOwnAxes(rbody.Velocity), turn, charge, isOnFoot, Clock.FrameTime) with { Shift = ToOwnAxes(trail), Turn = trailTurn };
    }

    void UpdateAttack(Animator animator)
    {
        useIKLook = true;
        // Lowered before the early return, so a smash signal lasts one call even if the attack
        // state is gone by the next. useIKLook is likewise renewed on each call and switched off
        // only by a smash.
        animator.Set(doSmash, false);
        if (input.AttackState is not { } attack) return;
        if (attack.MeleeAttackState != MeleeAttackState.None)
        {
            TargetManager.Instance?.HideCrosshair = true;
            // He boxes when there is no smash prefab or when a robot or hero stands ahead;
            // otherwise the smash replaces the blow.
            if (SmashPrefab == null || HasRobotInFront())
            {
                meleePerformed = true;
                animator.Set(doMelee, true);
                animator[meleeWeaponAttackSpeed] = meleeWeaponAttackSpeedMultipler;
                animator[melee] = (int)attack.MeleeAttackState;
                animator[meleeWeaponType] = (int)attack.MeleeWeaponType;
            }
            else
            {
                useIKLook = false;
                animator.Set(doMelee, false);
                animator.Set(doSmash, true);
            }
        }
        else if (meleePerformed)
        {
            animator.Set(doMelee, false);
            meleePerformed = false;
        }
        else TargetManager.Instance?.HideCrosshair = false;

        // Outside the melee branches on purpose of order: the ranged parameters are written in
        // every call that has an attack state, so None lowers shoot and recharge again.
        animator.Set(rangedWeaponShoot, attack.RangedAttackState == RangedAttackState.Shoot);
        animator[rangedWeaponType] = (int)attack.RangedWeaponType;
        animator.Set(rangedWeaponRecharge, attack.RangedAttackState == RangedAttackState.Recharge);
    }

    /// <summary>Against robots and heroes he boxes; everybody else is smashed.</summary>
    public bool HasRobotInFront()
    {
        const float reach = 4;
        // The ray starts as high as NpcShootVectorOffset is long, or 1 metre up without a player.
        // Only the hit it reports is judged, by the tag of the struck object itself, so a wall in
        // between hides a robot.
        var chest = Transform.Position + Vector3.UnitY * (player?.NpcShootVectorOffset.Length() ?? 1);
        return World.Physics.Queries.Ray(chest, Transform.Forward, reach, out var hit, TargetManager.Instance?.ShootingLayerMask ?? Layers.Solids, rbody)
            && hit.Object.Tag is "Player" or "Robot";
    }

    // ---- called by clips and abilities ---------------------------------------------------------------------------------

    public void Superkick()
    {
        MainAnimator.Set(superKick, true);
        // The parameter stays raised for KickTime and is lowered by this delayed call.
        After(KickTime, () => MainAnimator.Set(superKick, false));
    }

    /// <summary>Called by the clip when his fist meets the ground.</summary>
    public void Smash()
    {
        if (SmashPrefab == null) return;
        // The offset is in his own axes and has to be turned into the world's, so the default
        // lands one metre ahead of him whichever way he faces.
        var place = Transform.Position + FromOwnAxes(SmashOffset);
        PoolManager.Instance.GetFromPool<Explosion>(SmashPrefab, place, Transform.Rotation).Init(player, Object);
    }
}
