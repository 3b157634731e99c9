using RooftopRedline.Engine.Animation;

namespace Game.Enemy;

/// <summary>
/// Stands in for somebody who has been knocked down. He lies until his bones have come to rest, gets up and has his own body back;
/// or he dies here.
/// </summary>
public sealed class RagdollWakeUper : Component
{
    const float ForceWakeupTime = 10, ResistTimeout = 3;            // seconds
    const float PushRigidbodiesRadius = 10, PushForce = 500;
    const float PeriodicDamage = 10;
    const float LowestStreet = -5, Sky = 400;                       // metres; deeper down there is only water, in which nobody gets up
    const float Haste = 2, Spring = 2.6f;                           // times as fast as usual

    static readonly InputType[] impatience = [InputType.Jump, InputType.Sprint, InputType.Crouch, InputType.Fire, InputType.ShootRope, InputType.Action];

    static readonly int getUpFromBack = Parameter.Id("GetUpFromBack"), getUpFromChest = Parameter.Id("GetUpFromChest");

    public float BlendTime = 0.5f;                                  // seconds from how he lies into the animation
    public AnimationGraph? WakeUpAnimController;
    public float WakeUpFromChestAnimLength = 1, WakeUpFromBackAnimationLength = 1;      // seconds that it lasts after that

    readonly Collider[] near = new Collider[32];
    RagdollStatus rdStatus = null!;
    Ragdoll ragdoll = null!;
    Animator anim = null!;
    SceneObject? mainObject;
    Human? mainHuman;                                               // the hero; nobody for others
    float ragDollDestroyTime;
    double knockdownTime, resistTime;
    bool hurries, springsUp;                                        // the player has pressed something; he has hardly hurt himself

    public RagdollState CurrentState { get; private set; } = RagdollState.Ragdolled;

    /// <summary>The one who lies here.</summary>
    public HitEntity? OriginHitEntity { get; private set; }

    public bool IsPlayer() => mainHuman != null;

    /// <summary>Called once it hangs on the hips of a ragdoll that has just fallen.</summary>
    public void Init(SceneObject rootObject, float maxHp, float currentHp, Defence newDefence, Faction newFaction)
    {
        anim = Object.FindAbove<Animator>()!;
        ragdoll = anim.Object.Get<Ragdoll>();
        anim.IsOn = false;
        mainObject = rootObject;
        OriginHitEntity = rootObject.Get<HitEntity>();
        mainHuman = OriginHitEntity as Human;
        ragDollDestroyTime = mainHuman?.DestroyTime ?? (OriginHitEntity as HumanoidStatusNPC)?.RagdollDestroyTime ?? 0;
        (CurrentState, hurries, springsUp) = (RagdollState.Ragdolled, false, false);
        rdStatus = Object.Get<RagdollStatus>();
        rdStatus.Init(maxHp, currentHp, newDefence, ragdoll.Object, newFaction);
        rdStatus.CheckWakeUpAbility();
        knockdownTime = Clock.GameTime;
    }

    /// <summary>Whoever presses a key while he lies there wants to go on.</summary>
    public bool Hurries()
    {
        if (!IsPlayer()) return false;
        if (springsUp) return true;
        var keys = InputManager.Instance;
        hurries |= keys.GetInput(InputType.Move, Vector2.Zero) != Vector2.Zero;
        foreach (var key in impatience) hurries |= keys.GetInput(key, false);
        return hurries;
    }

    /// <summary>It was only a light fall: he springs up without being asked.</summary>
    public void SpringUp() => springsUp = true;

    /// <summary>In deep water the hero has his body back at once: nobody gets up from the bottom of the sea.</summary>
    public bool Swims()
    {
        const float deep = 1.4f;                // metres
        if (!IsPlayer() || rdStatus.IsDead) return false;
        var hips = ragdoll.Hips.Transform.Position;
        int count = World.Physics.Queries.Overlap(hips, 0.1f, near, Layers.Mask(Layers.Water));
        if (count == 0 || near[0].Transform.Position.Y - hips.Y < deep) return false;
        DeInitRagdoll(mainObjectDead: false, callOnDieEvent: true, instantly: true);
        return true;
    }

    /// <summary>Lets him get up, or knocks him down again while he does.</summary>
    public void SetRagdollWakeUpStatus(bool wakeUp)
    {
        if (wakeUp && CurrentState == RagdollState.Ragdolled) StartRoutine(GetUp());
        if (wakeUp || CurrentState != RagdollState.Animated) return;
        StopRoutines();
        Fall();
        rdStatus.CheckWakeUpAbility();
    }

    void Fall()
    {
        anim.IsOn = ragdoll.IsHeld = false;
        anim.Speed = 1;
        CurrentState = RagdollState.Ragdolled;
    }

    IEnumerator<Wait> GetUp()
    {
        bool onBack = ragdoll.LiesOnBack;
        ragdoll.LieDown();              // before the bones are held: from then on they go where their object goes
        ragdoll.IsHeld = true;
        anim.IsOn = true;
        anim.GoOnFromBones(BlendTime);
        if (anim.Graph != WakeUpAnimController) anim.Graph = WakeUpAnimController;      // now, since it poses the bones at once
        anim.Set(onBack ? getUpFromBack : getUpFromChest, true);
        CurrentState = RagdollState.BlendToAnim;
        knockdownTime = Clock.GameTime;
        float length = onBack ? WakeUpFromBackAnimationLength : WakeUpFromChestAnimLength, all = BlendTime + length;
        var (lying, turn) = (ragdoll.Transform.Rotation, TurnToGoOn());
        for (float left = BlendTime; left > 0; left -= Clock.StepLength)
        {
            Turn(1 - (left + length) / all);
            yield return Wait.Step;
        }

        anim.Set(getUpFromBack, false);
        anim.Set(getUpFromChest, false);
        CurrentState = RagdollState.Animated;
        for (float left = length; left > 0; left -= Clock.StepLength * anim.Speed)
        {
            Turn(1 - left / all);
            anim.Speed = springsUp ? Spring : Hurries() ? Haste : 1;
            yield return Wait.Step;
        }
        Turn(1);
        DeInitRagdoll(mainObjectDead: false, callOnDieEvent: true, instantly: false);

        void Turn(float share) => ragdoll.Transform.Rotation = lying * Rotations.About(Vector3.UnitY, turn * Ease.InOutQuadratic.At(share));
    }

    /// <summary>However he came to lie: the hero gets up with his back to the eye, ready to run on. In degrees.</summary>
    float TurnToGoOn() => !IsPlayer() ? 0
        : Angles.Between(ragdoll.Transform.Angles.Y, Angles.Heading(CameraManager.Instance.CorvaneCamera!.Transform.Forward));

    /// <summary>The hero who still can't rest, under a car perhaps, fights his way out, and it hurts.</summary>
    public void TryWakeup()
    {
        if (!IsPlayer() || Clock.GameTime - knockdownTime < ForceWakeupTime) return;
        int count = World.Physics.Queries.Overlap(Transform.Position, PushRigidbodiesRadius, near, Layers.Mask(Layers.BigDynamic));
        foreach (var heavy in near.AsSpan(0, count)) heavy.Body?.Blast(Push.Impulse, PushForce, Transform.Position, PushRigidbodiesRadius);
        rdStatus.OnHit(DamageType.Instant, null, PeriodicDamage, Transform.Position, Vector3.Zero, 0);
        if (rdStatus.IsDead || Clock.GameTime - resistTime < ResistTimeout) return;
        resistTime = Clock.GameTime;
        foreach (var bone in ragdoll.Bones)
            bone.Transform.LocalRotation = Quaternion.Slerp(bone.Transform.LocalRotation, Quaternion.Identity, 0.5f);
    }

    public void OnHealthChange(float amount)
    {
        if (IsPlayer()) mainHuman!.Health.Change(-amount);
        else SetRagdollWakeUpStatus(false);
    }

    /// <summary>Somebody else than the hero floats from now on.</summary>
    public void Drowning(float waterDepth)
    {
        if (IsPlayer()) return;
        SetRagdollWakeUpStatus(false);
        var hips = ragdoll.Hips.Object;
        var drowning = hips.Find<RagdollDrowning>() ?? hips.Add(new RagdollDrowning());
        drowning.Init(hips.Transform, waterDepth);
        PoolManager.Instance.AddBeforeReturnEvent(Object, _ => drowning.Remove());
    }

    /// <summary>The end: he has his body back, or is dead.</summary>
    public void DeInitRagdoll(bool mainObjectDead, bool callOnDieEvent, bool instantly)
    {
        if (mainObject is not { } body) return;
        mainObject = null;
        StopRoutines();
        var root = anim.Object.Transform;
        var place = mainObjectDead || instantly ? ragdoll.Hips.Transform.Position : BelowHips(root.Position);
        // Whoever was thrown into a wall gets up where he stood.
        if (!mainObjectDead && !IsPlayer() && IsInAWall(place)) place = body.Transform.Position;
        if (!mainObjectDead && IsPlayer()) place = OutOfTheGround(place);
        body.Transform.Place(place, root.Rotation);
        Fall();                         // or whoever falls next in this body would stand there like a statue
        rdStatus.DeInit();
        if (mainObjectDead) Bury(callOnDieEvent);
        else Rise(body);
        var hips = ragdoll.Hips.Object;
        if (hips.Find<RagdollMark>() == null) hips.Add(new RagdollMark());
        PoolManager.Instance.ReturnToPool(Object);
    }

    /// <summary>His feet have gone a step away from where he lay: from there he would slide back, and his shade has stayed there.</summary>
    Vector3 BelowHips(Vector3 lay)
    {
        const float up = 0.5f, step = 0.4f;     // metres
        var stands = ragdoll.Hips.Transform.Position with { Y = lay.Y };
        var (over, way) = (lay + Vector3.UnitY * up, stands - lay);
        return !World.Physics.Queries.Line(over, over + way, out _, Layers.Road, withTriggers: false)
            && World.Physics.Queries.Ray(over + way, -Vector3.UnitY, up + step, out var ground, Layers.Road, withTriggers: false) ? ground.Point : lay;
    }

    /// <summary>Whoever fell from the sky may have been pressed through the street, and would stand below it for ever.</summary>
    Vector3 OutOfTheGround(Vector3 place)
        => place.Y < LowestStreet && World.Physics.Queries.Ray(place with { Y = Sky }, -Vector3.UnitY, Sky - place.Y, out var ground, Layers.Ground,
            withTriggers: false) ? ground.Point : place;

    bool IsInAWall(Vector3 place)
        => World.Physics.Queries.Overlap(place + Vector3.UnitY, 0.1f, near, Layers.Mask(Layers.SimpleStaticObject)) > 0;

    void Bury(bool callOnDieEvent)
    {
        if (callOnDieEvent) OriginHitEntity!.OnDieEventCaller();
        if (ragDollDestroyTime <= 0) return;
        if (IsPlayer()) mainHuman!.DestroyRagdollTime = Clock.GameTime + ragDollDestroyTime;
        else PoolManager.Instance.ReturnToPoolWithDelay(ragdoll.Object, ragDollDestroyTime);
    }

    void Rise(SceneObject body)
    {
        OriginHitEntity!.Health.Set(rdStatus.Health.Current);
        if (mainHuman is { } human) human.StandUpFrom(ragdoll.Object);
        else PoolManager.Instance.ReturnToPool(ragdoll.Object);
        body.IsOn = true;
    }
}
