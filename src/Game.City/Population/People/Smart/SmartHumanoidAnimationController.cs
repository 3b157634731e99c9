/*
 * Translates a wish, given as Input, into a rotation of the body and animator parameters. Init
 * must come before Move, as it supplies the animator and the root. Move turns the root, sets the
 * parameters for walking and leaves those for blows and shots to Fight. It also stores lookPos,
 * which Look copies to the animator whenever that calls its Looking hook; DeInit takes the hook
 * away.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Enemy;

/// <summary>Moves somebody by his clips: turns him, and tells his animator what he wants.</summary>
public sealed class SmartHumanoidAnimationController : Component
{
    /// <summary>One step of what he wants.</summary>
    public struct Input
    {
        /// <summary>
        /// In world space; Move turns it into his own.
        /// </summary>
        public Vector3 CamMove;                 // where to, times how fast
        /// <summary>
        /// X is sideways and Y ahead. Read while AttackState.Aim is set; otherwise both come from
        /// CamMove.
        /// </summary>
        public Vector3 InputMove;               // sideways and ahead, while he aims
        public Vector3 LookPos;
        public AttackState AttackState;
    }

    const float Damping = 0.1f;                 // seconds
    const float Standing = 0.01f;
    const float SmashHeight = 3, SmashReach = 5;            // metres

    public float AutoTurnThresholdAngle = 100, AutoTurnSpeed = 2;       // degrees; a look beyond this turns him, too
    public float StationaryTurnSpeed = 180, MovingTurnSpeed = 360;      // degrees a second for each radian
    public int GroundLayerMask = Layers.Ground;
    public LookAtWeights LookAtWeights = new();
    public Template? SmashPrefab;               // of a machine that stamps

    static readonly int
        forward = Parameter.Id("Forward"), turn = Parameter.Id("Turn"), onGround = Parameter.Id("OnGround"), strafe = Parameter.Id("Strafe"),
        strafeDir = Parameter.Id("StrafeDir"), isMoving = Parameter.Id("IsMoving"), doMelee = Parameter.Id("DoMelee"), melee = Parameter.Id("Melee"),
        meleeWeaponType = Parameter.Id("MeleeWeaponType"), doSmash = Parameter.Id("DoSmash"), rangedWeaponType = Parameter.Id("RangedWeaponType"),
        rangedWeaponShoot = Parameter.Id("RangedWeaponShoot"), rangedWeaponRecharge = Parameter.Id("RangedWeaponRecharge"),
        startInCar = Parameter.Id("StartInCar"), vehicleType = Parameter.Id("VehicleType"), forceGet = Parameter.Id("ForceGet"),
        deadInCar = Parameter.Id("DeadInCar"), flinch = Parameter.Id("Flinch"), struck = Parameter.Id("Struck");

    Animator animator = null!;
    /// <summary>
    /// May be missing; Move then reports him as on the ground.
    /// </summary>
    Walker? walker;
    Transform root = null!;
    Vector3 lookPos;

    public void Init(BaseNPC controlledNPC)
    {
        (animator, root, walker) = (controlledNPC.NPCAnimator, controlledNPC.Transform, controlledNPC.Object.Find<Walker>());
        // Until Move brings a real point he looks straight ahead.
        lookPos = root.Position + root.Forward;
        animator.Looking = Look;
    }

    public void DeInit() => animator.Looking = null;

    public void Move(in Input newInput)
    {
        lookPos = newInput.LookPos;
        var attack = newInput.AttackState;
        // The conjugate of a unit quaternion is its inverse, so this takes the world direction
        // into his own space: Z ahead, X to the side.
        var local = Vector3.Transform(newInput.CamMove, Quaternion.Conjugate(root.Rotation));
        // The angle in radians between his front and the way, whatever the length of CamMove: (1,
        // 0, 1) gives 0.785, and a zero vector gives 0.
        float turnAmount = MathF.Atan2(local.X, local.Z), forwardAmount = local.Z, strafeAmount = local.X;
        // The turn stays that of CamMove, so while he aims his body can face one way and his legs
        // step another.
        if (attack.Aim) (forwardAmount, strafeAmount) = (newInput.InputMove.Y, newInput.InputMove.X);
        if (MathF.Abs(forwardAmount) < Standing)
        {
            float lookAngle = Angles.Heading(root.ToLocal(lookPos));
            // Degrees scaled down to a small turn: a look 120 degrees aside adds 120 * 2 * 0.001 =
            // 0.24, which at 180 is some 43 degrees a second.
            if (MathF.Abs(lookAngle) > AutoTurnThresholdAngle) turnAmount += lookAngle * AutoTurnSpeed * 0.001f;
        }
        float turnSpeed = Blend.Linear(StationaryTurnSpeed, MovingTurnSpeed, forwardAmount);
        // Multiplied from the left, to turn him about the vertical of the world and not about an
        // axis of his own. A turnAmount of 0.5 at 180 makes 90 degrees a second.
        root.Rotation = Rotations.About(Vector3.UnitY, turnSpeed * turnAmount * Clock.StepLength) * root.Rotation;

        animator.Set(onGround, walker?.OnGround ?? true);
        animator.Set(strafe, attack.Aim);
        animator[strafeDir] = strafeAmount;
        animator.Follow(forward, forwardAmount, Damping, Clock.StepLength);
        animator.Set(isMoving, MathF.Abs(strafeAmount) >= 0.1f || MathF.Abs(forwardAmount) > 0.1f);
        // While he aims the parameter keeps its last value, though the root goes on turning.
        if (!attack.Aim) animator.Follow(turn, turnAmount, Damping, Clock.StepLength);
        Fight(attack);
    }

    void Fight(AttackState attack)
    {
        bool strikes = attack.MeleeAttackState != MeleeAttackState.None;
        // The ray comes last, so it is cast just for somebody who strikes and has a SmashPrefab.
        bool smashes = strikes && SmashPrefab != null && !HasRobotInFront();
        animator.Set(doSmash, smashes);
        animator.Set(doMelee, strikes);
        // A stamp leaves the parameters for punches and guns as they were.
        if (smashes) return;
        if (strikes) (animator[melee], animator[meleeWeaponType]) = ((int)attack.MeleeAttackState, (int)attack.MeleeWeaponType);
        else
        {
            animator[rangedWeaponType] = (int)attack.RangedWeaponType;
            animator.Set(rangedWeaponShoot, attack.RangedAttackState == RangedAttackState.Shoot);
            animator.Set(rangedWeaponRecharge, attack.RangedAttackState == RangedAttackState.Recharge);
        }
    }

    /// <summary>
    /// The side is written before the flinch itself, so it is known when that begins.
    /// </summary>
    public void Flinch(Struck from) => (animator[struck], animator[flinch]) = ((int)from, 1);

    /// <summary>He begins in the seat of a vehicle.</summary>
    public void StartInCar(VehicleType vehicle, bool force, bool driverDead)
    {
        animator[vehicleType] = (int)vehicle;
        animator.Set(forceGet, force);
        animator.Set(deadInCar, driverDead);
        // Written after the three values that describe the seat, so they are in place when the
        // start is asked for.
        animator[startInCar] = 1;
    }

    /// <summary>It stamps on what is small, and punches what is as tall as itself.</summary>
    bool HasRobotInFront() => World.Physics.Queries.Ray(root.Position + Vector3.UnitY * SmashHeight, root.Forward, SmashReach, out var hit,
        TargetManager.Instance?.ShootingLayerMask ?? Layers.Solids, root.Object.Find<Body>(), withTriggers: false)
            && hit.Object.Tag is "Player" or "Robot";

    /// <summary>
    /// Puts the explosion a metre ahead of him, at the height of his root. Without a SmashPrefab
    /// nothing happens.
    /// </summary>
    public void Smash(HitEntity owner, params ReadOnlySpan<SceneObject> ignored)
    {
        if (SmashPrefab != null)
            PoolManager.Instance.GetFromPool<Explosion>(SmashPrefab, root.Position + root.Forward, Quaternion.Identity).Init(owner, ignored);
    }

    void Look()
    {
        // A reference, so the assignments below reach the animator's own look and not a copy.
        ref var look = ref animator.Look;
        look.Target = lookPos;
        (look.Weight, look.Body, look.Head, look.Eyes, look.Clamp) =
            (LookAtWeights.weight, LookAtWeights.bodyWeight, LookAtWeights.headWeight, LookAtWeights.eyesWeight, LookAtWeights.clampWeight);
    }
}
