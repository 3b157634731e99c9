/*
 * Lets the hero kick what stands in his trigger volume. Trigger events choose one target, Step
 * checks its distance and the ground and runs the cooldown down, and Frame starts a kick once the
 * button or a request by TurnAndKick meets KickConditions. The blow itself falls later, through
 * After: Kick takes whoever is the target by then and chooses by its components how to hurt and
 * push it.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Character;

/// <summary>Kicks whatever stands in front of the hero, cars included, through the street. It sits on the volume of his reach.</summary>
public sealed class SuperKick : Component
{
    const string SuperKickAxisName = "SuperKick";
    const float MaxKickDistance = 5;                // metres
    const float Cooldown = 3;                       // seconds
    const float LooseDamage = 1000;                 // for those who lie already
    const float Reach = 2.6f, Wide = 0.6f;          // metres from his chest to whom he turns first
    const float Turns = 0.3f;                       // seconds that he has for that

    static readonly int doAbility = Parameter.Id("DoAbility");
    static readonly PerWorld<bool> kicking = new();

    public SceneObject? SuperKickButton;
    public float TimeOffsetForAnimation = 0.5f;     // seconds
    public float kickDamage = 100;
    public float HorizontalPushForce = 700, VerticalPushForce = 250;
    public bool IgnoreMass = true;                  // all targets get the same speed
    public int staminaForKick = 50;
    public ForceMultipliers multipliers = new();

    AnimationController animationController = null!;
    Player player = null!;
    SceneObject? lastTarget;
    readonly Collider[] around = new Collider[16];
    Vector3 hitPosition;
    /// <summary>
    /// Until this game time Frame kicks without the button; negative infinity means that nobody
    /// asked.
    /// </summary>
    double wantedUntil = double.NegativeInfinity;
    float kickTimer;
    /// <summary>
    /// Found at different moments: the first by trigger events, ground and distance by Step,
    /// stamina at the end of Frame.
    /// </summary>
    bool isAbleToKick, isGrounded, isEnoughStamina, isEnoughClose;

    /// <summary>A kick is on its way; meanwhile nobody gets into a car.</summary>
    public static bool isInKickState
    {
        get => kicking.Value;
        private set => kicking.Value = value;
    }

    /// <summary>
    /// Both are needed: TriggerStayed may choose a target again that Step has just dropped as too
    /// far, and isEnoughClose stays false until Step has measured it.
    /// </summary>
    public bool HasTarget => isAbleToKick && isEnoughClose;
    public bool HasBreath => isEnoughStamina;
    public bool HasRested => kickTimer < 0;

    public bool KickConditions => HasTarget && HasBreath && HasRested && isGrounded && !player.MoveToCar && player.IsActive;

    public void Reset()
    {
        isAbleToKick = isInKickState = false;
        SuperKickButton?.IsOn = false;
    }

    protected override void Started() => (animationController, player) = (Object.FindAbove<AnimationController>()!, PlayerManager.Instance.Player);

    /// <summary>
    /// The flag belongs to the world and not to this component, so it has to be lowered here, or it
    /// could stay raised after he is gone.
    /// </summary>
    protected override void Disabled() => Reset();

    // ---- whom? ---------------------------------------------------------------------------------------------------------

    protected override void TriggerStayed(Collider other)
    {
        // The first one found stays the target while it is alive, so several things in the volume
        // don't take turns.
        if (lastTarget.IsAlive || other.Object == player.Object) return;
        (lastTarget, isAbleToKick, hitPosition) = (other.Object, true, other.Transform.Position);
    }

    protected override void TriggerLeft(Collider other)
    {
        // Ends the kick state as well. A blow already on its way then finds no target, unless
        // another has come into the volume meanwhile.
        if (other.Object != lastTarget) return;
        (lastTarget, isAbleToKick, isInKickState) = (null, false, false);
    }

    protected override void Step()
    {
        isGrounded = animationController.AnimOnGround && !player.IsSwiming;
        if (lastTarget.IsAlive)
        {
            // Measured between the two origins, not the surfaces: a long vehicle may touch the
            // volume and still be too far. Exactly 5 metres is near enough.
            isEnoughClose = Vector3.Distance(lastTarget.Transform.Position, player.Transform.Position) <= MaxKickDistance;
            if (!isEnoughClose) (lastTarget, isAbleToKick) = (null, false);
        }
        // Runs on below 0, and HasRested wants less than 0, so the first kick has to wait for a
        // step, too.
        kickTimer -= Clock.StepLength;
    }

    protected override void Frame()
    {
        SuperKickButton?.IsOn = KickConditions;
        var stamina = player.stats.stamina;
        // A request is tried again each frame while it lasts, which gives the trigger time to find
        // a target after the turn.
        if ((Controls.GetButtonDown(SuperKickAxisName) || Clock.GameTime < wantedUntil) && KickConditions)
        {
            // Used up here, so that one request gives one kick.
            wantedUntil = double.NegativeInfinity;
            (kickTimer, isInKickState) = (Cooldown, true);
            animationController.MainAnimator.Set(doAbility, true);
            // The blow waits half a second for the leg to swing; until then isInKickState holds.
            After(TimeOffsetForAnimation, Kick);
            // KickConditions knows the stamina from the end of an earlier frame, so the present
            // amount is asked before the cost is passed on.
            if (stamina.Current >= staminaForKick) stamina.SetAmount(-staminaForKick);
        }
        isEnoughStamina = stamina.Current >= staminaForKick;
    }

    /// <summary>He faces elsewhere, but the player looks at somebody or something within his reach, or somebody there beats him.</summary>
    public bool TurnAndKick()
    {
        // HasTarget isn't asked, since the turn is what should bring a target into the volume.
        if (!HasBreath || !HasRested || !isGrounded) return false;
        var place = player.Transform.Position;
        // An opponent goes before an assailant; with neither, foe is null and only the camera's
        // direction is left to try.
        var foe = (player.Opponent ?? player.Assailant)?.Transform.Position - place;
        foreach (var way in (ReadOnlySpan<Vector3>)[(foe ?? Vector3.Zero).Level.Normalized, World.Graphics.MainCamera?.Transform.Forward.Level.Normalized ?? default])
        {
            // A zero way, as without a camera, has no direction to turn to. The search starts a
            // metre above his feet.
            if (way == Vector3.Zero || !IsWithinReach(place + Vector3.UnitY, way)) continue;
            player.Transform.Rotation = Rotations.Looking(way)!.Value;
            // True tells that he has turned, not that he has kicked: Frame does that if
            // KickConditions hold within 0.3 seconds.
            wantedUntil = Clock.GameTime + Turns;
            return true;
        }
        return false;
    }

    bool IsWithinReach(Vector3 chest, Vector3 way)
    {
        int count = World.Physics.Queries.Overlap(chest, chest + way * Reach, Wide, around, Layers.Mask(Layers.Character, Layers.BigDynamic));
        // Only the first count entries are from this search; those behind them may be left from
        // earlier ones.
        foreach (var collider in around.AsSpan(0, count))
            if (!collider.IsTrigger && collider.Object != player.Object) return true;
        return false;
    }

    // ---- the blow ------------------------------------------------------------------------------------------------------

    void Kick()
    {
        // Read now and not when the button was pressed, so the blow meets whoever is the target at
        // this moment.
        var target = lastTarget;
        // Lowered before the check below, or a kick into the air would leave the state raised.
        isInKickState = false;
        if (!target.IsAlive || !target.IsActive) return;
        hitPosition = target.Transform.Position;
        // The cause of death is noted ahead, while DeadByDamage can still compare the damage with
        // the health before the blow.
        if (target.Find<HitEntity>() is { } victim && victim.DeadByDamage(kickDamage)) victim.KilledByAbillity = WeaponNameList.SuperKick;

        // The first match wins, so the order counts: people and bosses come before the plain
        // bodies, or one with a Body of his own would be thrown as a loose thing.
        if (target.Find<Human>() is { } human) Throw(human);
        else if (target.Find<BodyPartDamageReciever>()?.RerouteEntity is HumanoidStatusNPC person) Throw(person);
        else if (target.Find<Mission.Boss.BossHitEntity>() is { } boss)
        {
            Hit(boss);                          // too heavy to fly
            Sound(TypeOfSound.KickCar);
        }
        else if (target.Find<Body>() is { } own) ThrowLoose(target, own);
        else if (target.Parent?.FindAbove<Body>() is { } above) ThrowVehicle(above);
        else if (target.Find<PseudoDynamicObject>() is { } prop)
        {
            prop.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
            Sound(TypeOfSound.KickObj);
            // OwnBody is read after ReplaceOnDynamic and has to be there by then.
            Push(prop.OwnBody!, multipliers.PDO);
        }
    }

    void Hit(HitEntity victim) => victim.OnHit(DamageType.MeleeHit, player, kickDamage, hitPosition, player.Transform.Forward, 0);

    void Throw(Human human)
    {
        // Whether he can wake up is asked before Hit deals the same damage, so that it isn't
        // counted twice.
        human.ReplaceOnRagdoll(canWakeUp: !human.DeadByDamage(kickDamage), out var ragdoll, isDrowning: false);
        Hit(human);
        Push(ragdoll.Get<Ragdoll>().Hips, multipliers.human);
        Sound(TypeOfSound.KickHumen);
    }

    void Throw(HumanoidStatusNPC person)
    {
        if (person.DeadByDamage(kickDamage)) person.KilledByAbillity = WeaponNameList.Ability;
        person.Provoke(player);
        if (person.Ragdollable)
        {
            // Hands over the health that will be left: 150 less a kick of 100 makes 50. Without a
            // ragdoll the push is left out, but the hit below still counts.
            person.ReplaceOnRagdoll(person.Health.Current - kickDamage, out var ragdoll);
            if (ragdoll != null) Push(ragdoll.Get<Ragdoll>().Hips, multipliers.human);
        }
        Hit(person);
        Sound(TypeOfSound.KickHumen);
    }

    void ThrowLoose(SceneObject target, Body own)
    {
        if (target.Find<RagdollDamageReciever>() is { } bone)
        {
            if (bone.rootParent?.Object.FindBelow<RagdollWakeUper>() is { CurrentState: not RagdollState.Ragdolled } waker)
                waker.SetRagdollWakeUpStatus(false);
            // Such a bone gets the damage of 1000 in place of the usual 100, and no push, as the
            // method returns here.
            bone.OnHit(DamageType.MeleeHit, player, LooseDamage, hitPosition, player.Transform.Forward, 0);
            Sound(TypeOfSound.KickHumen);
            return;
        }
        // Climbs from the struck part to a parent called "hips" that has a Body; null when the top
        // is reached without one.
        var hips = target;
        while (hips != null && (hips.Name != "hips" || hips.Find<Body>() == null)) hips = hips.Parent;
        if (hips != null)
        {
            hips.FindBelow<RagdollWakeUper>()?.DeInitRagdoll(mainObjectDead: true, callOnDieEvent: true, instantly: false);
            Sound(TypeOfSound.KickHumen);
        }
        // Pushing the hips moves the whole figure; where none were found, the struck body takes
        // the push itself.
        Push(hips?.Get<Body>() ?? own, multipliers.ragdoll);
    }

    void ThrowVehicle(Body body)
    {
        // Stays for bodies that are no vehicle, which are thrown all the same.
        float multiplier = multipliers.none;
        if (body.Object.Find<DrivableVehicle>() is { } vehicle)
        {
            // Braked wheels would hold the car back against the push.
            if (vehicle.Object.Find<WheelSet>() is { } wheels)
                foreach (var wheel in wheels.Wheels) wheel.BrakeTorque = 0;
            Sound(TypeOfSound.KickCar);
            bool isMotorbike = vehicle.GetVehicleType() == VehicleType.Motorbike;
            multiplier = isMotorbike ? multipliers.motorcycle : multipliers.car;
            if (isMotorbike && vehicle.DummyDriver is { } rider)
            {
                // With its roll locked the motorbike couldn't tip over once the rider is off.
                body.IsRollLocked = false;
                rider.DropRagdoll(player, body.Transform.Up, canWakeUp: false, isOnWater: false, waterHight: 0);
            }
        }
        Sound(TypeOfSound.KickCar);
        Push(body, multiplier);
    }

    void Push(Body target, float multiplier)
    {
        // With IgnoreMass the force grows with the mass, so the acceleration depends on the
        // multiplier alone: a car of 1000 with multiplier 2 gets 700 * 1000 * 2 = 1,400,000
        // forward and 500,000 up.
        var force = (Transform.Forward * HorizontalPushForce + Transform.Up * VerticalPushForce) * ((IgnoreMass ? target.Mass : 1) * multiplier);
        // Acts a metre above this object's origin and not at the target's centre, so it can make
        // the target spin as well.
        target.AddAt(RooftopRedline.Engine.Push.Force, force, Transform.Position + Vector3.UnitY);
        target.AddTurn(RooftopRedline.Engine.Push.Force, -Transform.Up);
    }

    void Sound(TypeOfSound kind) => PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, kind);
}
