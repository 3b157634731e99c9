/*
 * Translates the controller's state into animator parameters and sets off the blows that clips and
 * abilities ask for. UpdateAnimator writes movement first, then obstacle, stride and speed, and
 * hands over to UpdateAttack before charging and posture. UpdateAttack picks between boxing and
 * smashing, then reports the ranged weapon. Smash works the other way round: the clip calls it,
 * and it places the explosion. Parameters keep their last value when a step doesn't write them,
 * which several branches rely on.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>Tells the animator, at the end of every step, what the body does.</summary>
public sealed partial class AnimationController
{
    const float Damping = 0.1f;             // seconds
    /// <summary>
    /// Seconds that the superKick flag stays set.
    /// </summary>
    const float KickTime = 0.3f;

    public Template? SmashPrefab;           // a blow of the whole body, in place of every other one
    public Vector3 SmashOffset = new(0, 0, 1);          // right, up, ahead

    /// <summary>
    /// The strings tie this code to the animator's parameters, so change one only together with its
    /// counterpart there.
    /// </summary>
    internal static readonly int
        forward = Parameter.Id("Forward"), turn = Parameter.Id("Turn"), crouch = Parameter.Id("Crouch"), onGround = Parameter.Id("OnGround"),
        jump = Parameter.Id("Jump"), jumpLeg = Parameter.Id("JumpLeg"), strafe = Parameter.Id("Strafe"), strafeDir = Parameter.Id("StrafeDir"),
        sprint = Parameter.Id("Sprint"), reset = Parameter.Id("Reset"), die = Parameter.Id("Die"), doMelee = Parameter.Id("DoMelee"),
        melee = Parameter.Id("Melee"), meleeWeaponType = Parameter.Id("MeleeWeaponType"),
        meleeWeaponAttackSpeed = Parameter.Id("MeleeWeaponAttackSpeed"),
        doSmash = Parameter.Id("DoSmash"), rangedWeaponType = Parameter.Id("RangedWeaponType"), rangedWeaponShoot = Parameter.Id("RangedWeaponShoot"),
        rangedWeaponRecharge = Parameter.Id("RangedWeaponRecharge"), isMoving = Parameter.Id("IsMoving"), nearWall = Parameter.Id("NearWall"),
        isOnWater = Parameter.Id("IsOnWater"), shootRopeFly = Parameter.Id("ShootRopeFly"), shootRopeDrag = Parameter.Id("ShootRopeDrag"),
        ropeFail = Parameter.Id("RopeFail"), useSuperheroLanding = Parameter.Id("UseSuperheroLandings"), flying = Parameter.Id("Flying"),
        gliding = Parameter.Id("Gliding"), isFlying = Parameter.Id("IsFlying"), groundedSpeedMultiplier = Parameter.Id("GroundedSpeedMultiplier"),
        superKick = Parameter.Id("SuperKIck"), climbLow = Parameter.Id("ClimbLow"), climbMedium = Parameter.Id("ClimbMedium"),
        charging = Parameter.Id("Charging"), overEdge = Parameter.Id("OverEdge"), bracing = Parameter.Id("Bracing"),
        pushOff = Parameter.Id("PushOff"),
        climbingSpeed = Parameter.Id("ClimbingSpeed");

    float meleeWeaponAttackSpeedMultipler = 1;
    internal int TurnMirror = 1;            // -1 along walls
    /// <summary>
    /// Remembers that doMelee is still set. The first step without melee clears both, and only the
    /// next one shows the crosshair again.
    /// </summary>
    bool meleePerformed;

    void UpdateAnimator()
    {
        var animator = MainAnimator;
        animator.Set(flying, Now == Line);
        // In a plain jump or fall none of these holds, and the clips don't move the body.
        animator.MovesBody = AnimOnGround || IsSuperFlying || IsSwimming || State is AnimState.WallClimb or AnimState.Obstacle;
        animator.Set(nearWall, hasWall);
        animator[climbingSpeed] = ClimbingSpeed * Wall.Rhythm;
        animator.Set(gliding, IsGliding);
        animator.Set(useSuperheroLanding, useSuperheroLandings);
        animator.Set(strafe, IsAimWanted);
        // Asked once and applied to Strafe and Forward alike, so that lack of room shortens both
        // by the same factor.
        float room = Room();
        animator[strafeDir] = Strafe * room;
        animator.Follow(forward, Forward * room, Damping, Clock.FrameTime);
        // A drowning transformer isn't shown as swimming; his ground clips run at
        // UnderWaterSpeedMult instead, half speed by default.
        bool drowns = Player is { IsTransformer: true, IsDrowning: true };
        animator.Set(isOnWater, IsSwimming && !drowns);
        animator.Set(sprint, Wanted.sprint);
        animator.Set(isFlying, IsSuperFlying);
        if (Player is { IsTransformer: true })
            animator[groundedSpeedMultiplier] = drowns ? advancedSettings.UnderWaterSpeedMult : advancedSettings.DefaultSpeedMult;
        // Tests the values before room and damping change them. Any Strafe counts as moving, but
        // Forward only beyond 0.1 either way.
        animator.Set(isMoving, Strafe != 0 || MathF.Abs(Forward) > 0.1f);
        // While he aims, turn and crouch stay as they were last written.
        if (!IsAimWanted)
        {
            animator.Follow(turn, TurnMirror * turnAmount, Damping, Clock.FrameTime);
            animator.Set(crouch, State == AnimState.Crouch);
        }
        // Each clears the other. If both are wanted in one step, die wins because it is written
        // last.
        if (Wanted.reset) (animator[reset], animator[die]) = (1, 0);
        if (Wanted.die) (animator[die], animator[reset]) = (1, 0);
        animator.Set(onGround, AnimOnGround);
        if (!AnimOnGround && !IsSwimming)
        {
            // Positive while he rises, negative while he falls.
            animator[jump] = Velocity.Y;
            animator.Set(bracing, IsAboutToLand());
        }
        Obstacle.TellAnimator();
        if (AnimOnGround)
        {
            float leg = animator.Played() + advancedSettings.runCycleLegOffset;
            // The sign tells which leg leads, from the fraction of the cycle. With an offset of
            // 0.2, 0.9 played gives 1.1, fraction 0.1, so plus; 0.4 gives 0.6, so minus.
            animator[jumpLeg] = (leg - MathF.Floor(leg) < 0.5f ? 1 : -1) * Forward;
        }
        // Standing still, or with a multiplier below 1, the animator keeps the speed it had. In
        // the air and in super flight it is 1.
        if (animSpeedMultiplier >= 1 && Wanted.camMove != Vector3.Zero)
            animator.Speed = AnimOnGround && !IsSuperFlying ? animSpeedMultiplier * (Player is { MoveToCar: true } ? WalksToDoor.Haste : 1) : 1;
        UpdateAttack(animator);
        animator.Set(charging, Leap.IsCharged && Now != Obstacle);         // there his hands have the edge
        animator.Posture = Posture();
    }

    void UpdateAttack(Animator animator)
    {
        // Set anew each step, like doSmash below, so a smash has its effect only in steps that
        // still ask for it.
        useIKLook = true;
        animator.Set(doSmash, false);
        if (Wanted.AttackState is not { } attack) return;
        if (attack.MeleeAttackState != MeleeAttackState.None)
        {
            TargetManager.Instance?.HideCrosshair = true;
            // Without a SmashPrefab he boxes, and no ray is cast.
            if (SmashPrefab == null || HasRobotInFront())
            {
                meleePerformed = true;
                animator.Set(doMelee, true);
                animator[meleeWeaponAttackSpeed] = meleeWeaponAttackSpeedMultipler;
                // Enum values go over as plain numbers, so renumbering the enum would tell the
                // animator something else.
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

        // Outside the branches above, so that shooting and recharging are cleared during melee
        // too.
        animator.Set(rangedWeaponShoot, attack.RangedAttackState == RangedAttackState.Shoot);
        animator[rangedWeaponType] = (int)attack.RangedWeaponType;
        animator.Set(rangedWeaponRecharge, attack.RangedAttackState == RangedAttackState.Recharge);
    }

    /// <summary>Against robots and heroes he boxes; everybody else is smashed.</summary>
    public bool HasRobotInFront()
    {
        const float reach = 4;
        var chest = Transform.Position + Vector3.UnitY * (Player?.NpcShootVectorOffset.Length() ?? 1);
        int mask = TargetManager.Instance?.ShootingLayerMask ?? Layers.Solids;
        // The nearest thing within reach decides: a wall in front of a robot makes this false. His
        // own body is left out, and without a Player the ray starts 1 metre up.
        return World.Physics.Queries.Ray(chest, Transform.Forward, reach, out var hit, mask, Body) && hit.Object.Tag is "Player" or "Robot";
    }

    // ---- called by clips and abilities ---------------------------------------------------------------------------------

    public void Superkick()
    {
        MainAnimator.Set(superKick, true);
        // The flag is cleared by a delayed call, not by the clip.
        After(KickTime, () => MainAnimator.Set(superKick, false));
    }

    /// <summary>Called by the clip when his fist meets the ground.</summary>
    public void Smash()
    {
        if (SmashPrefab == null) return;
        // The offset turns with him: the default (0, 0, 1) lies 1 metre ahead, whichever way he
        // faces.
        var place = Transform.Position + FromOwnAxes(SmashOffset);
        PoolManager.Instance.GetFromPool<Explosion>(SmashPrefab, place, Transform.Rotation).Init(Player, Object);
    }
}
