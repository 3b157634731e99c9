namespace Game.Character.CharacterController;

public sealed partial class Player
{
    const float FallVelocityTreshhold = 10;                         // metres per second
    const float Bearable = 0.05f;                                   // of his health: no reason to warn him
    const float Bruise = 4;                                         // metres per second beyond what his knees take
    const float LightFall = 0.3f;                                   // of his health: he is soon up again
    const float UsualMass = 75;                                     // kilograms
    const float CalmStart = 5, CalmSuperStart = 2;                  // seconds in which the scene only settles

    public bool UseSuperLandingExplosion;
    public Template? LandingExplosionPrefab;
    public Vector3 LandingExplosionOffset = new(0, 0.03f, 0);
    public float TriggerSpeed = 5;                                  // metres per second
    public Vector3 TriggerSpeedMults = new(0, 1, 0);

    float threatened, reached;                                      // seconds

    /// <summary>Who lands like a hero feels no fall.</summary>
    public void UpdateOnFallImpact()
        => animController.OnFallImpactCallback = animController.useSuperheroLandings ? OnFallImpactSuperhero : OnFallImpact;

    public void OnFallImpact(Vector3 velocity)
    {
        float speed = MathF.Abs(velocity.Y), leap = animController.LeapSpeed;
        speed = MathF.Sqrt(MathF.Max(0, speed * speed - leap * leap));          // that of a fall from where he leapt
        if (speed > FallVelocityTreshhold && !IsInWater)
        {
            OnHit(DamageType.Collision, null, DamageOfFall(speed), Transform.Position, Transform.Up, 0);
            // After a bruise he keeps his feet, or he would roll off the roof that he has just reached.
            if (!Dead && !RDCollInvul && speed > FallVelocityTreshhold + Bruise)
            {
                ReplaceOnRagdoll(canWakeUp: true);
                if (LastDamage < LightFall * Health.Max) CurrentRagdoll?.FindBelow<RagdollWakeUper>()?.SpringUp();
            }
        }
        if (Clock.SceneTime > CalmStart) ShakeCamera(speed);
    }

    float DamageOfFall(float speed) => (speed - FallVelocityTreshhold) * (speed - FallVelocityTreshhold) * rigidbody.Mass / UsualMass;

    public void OnFallImpactSuperhero(Vector3 velocity)
    {
        float speed = (velocity * TriggerSpeedMults).Length();
        if (Clock.SceneTime <= CalmSuperStart || speed < TriggerSpeed || IsInWater) return;
        ShakeCamera(speed);
        LandingExplosion();
    }

    static void ShakeCamera(float speed)
    {
        if (EffectManager.Instance?.Create<Fall>() is not { } fall) return;
        fall.ImpactVelocity = speed;
        fall.Play();
    }

    public void LandingExplosion()
    {
        if (LandingExplosionPrefab == null || !UseSuperLandingExplosion) return;
        var (place, ground) = (Transform.Position, animController.SurfaceSensor.CurrGroundSurfaceHeight);
        var blast = PoolManager.Instance.GetFromPool(LandingExplosionPrefab, place with { Y = ground } + LandingExplosionOffset, Quaternion.Identity);
        blast.Get<Explosion>().Init(this, Object);
    }

    /// <summary>He hears and sees it while he can still do something about it.</summary>
    public bool WillBeHurt { get; private set; }

    /// <summary>The ground would hurt him. Perhaps a wall has him before: then nobody warns him of a landing that never comes.</summary>
    public bool FallsDeep { get; private set; }

    /// <summary>Share of his health that this fall will take.</summary>
    public float CostOfFall { get; private set; }

    /// <summary>And he won't get up again, unless he catches something.</summary>
    public bool WillDie { get; private set; }

    /// <summary>Who holds the way ahead will catch it.</summary>
    public bool HasWallInReach { get; private set; }

    /// <summary>Whoever throws his line now will hang on a wall.</summary>
    public bool HasWallForHisLine { get; private set; }

    /// <summary>He would land well if he only let go of the way ahead.</summary>
    public bool FliesTooFar { get; private set; }

    void FeelFall()
    {
        const float reads = 0.6f;                           // seconds until he has read what to do: by then a stall below him is behind him
        const float meant = 0.15f;                          // seconds: on a pitched roof he is in the air for a few steps, and turning he loses sight of the wall
        FallsDeep = FallsTooDeep();
        reached = FallsDeep && animController.Rescue.IsInReach() ? reached + Clock.StepLength : 0;
        HasWallInReach = reached > meant;
        bool isCaught = HasWallInReach && inputs.moveInput.Length() > 0.5f;
        threatened = FallsDeep && !isCaught ? threatened + Clock.StepLength : 0;
        WillBeHurt = threatened > meant;
        HasWallForHisLine = WillBeHurt && animController is { useRope: true, IsRopeFlying: false } && animController.Lifeline.IsInReach();
        FliesTooFar = WillBeHurt && inputs.moveInput.Y > 0.5f && MayLetGo(0) && MayLetGo(reads / 2) && (FliesTooFar || MayLetGo(reads));
    }

    /// <summary>So many seconds later he still would land well.</summary>
    bool MayLetGo(float later)
    {
        var (velocity, gravity) = (rigidbody.Velocity, PhysicsWorld.Gravity);
        return IsBearable(HarmOfLanding(Transform.Position + velocity * later + gravity * later * later / 2, velocity + gravity * later, animController.LeapSpeed, letsGo: true));
    }

    bool FallsTooDeep()
    {
        const float falling = 2;                            // metres per second
        if (rigidbody.Velocity.Y > -falling || IsFlying || IsSwiming || animController is { AnimOnGround: true } or { IsWallClimbing: true }
            or { IsRopeFlying: true } or { useSuperheroLandings: true }) return false;
        float cost = HarmOfLanding(Transform.Position, rigidbody.Velocity, animController.LeapSpeed, letsGo: inputs.moveInput == Vector2.Zero);
        (CostOfFall, WillDie) = (cost / Health.Max, cost >= Health.Current);
        return CostOfFall > Bearable || WillDie;
    }

    /// <summary>Whoever goes through the air from there with this speed, and catches nothing, gets off with a bruise at worst.</summary>
    public bool LandsWell(Vector3 place, Vector3 velocity)
        => animController.useSuperheroLandings || IsBearable(HarmOfLanding(place, velocity, leap: 0, letsGo: false));

    bool IsBearable(float harm) => harm <= Bearable * Health.Max && harm < Health.Current;

    /// <summary>Whoever comes down that fast has to hold on to something.</summary>
    internal bool CanLand(float speed) => IsBearable(HarmOfLanding(speed, animController.LeapSpeed));

    float HarmOfLanding(Vector3 place, Vector3 velocity, float leap, bool letsGo) => HarmOfLanding(LandingSpeed(place, velocity, letsGo), leap);

    float HarmOfLanding(float speed, float leap)
    {
        speed = MathF.Sqrt(MathF.Max(0, speed * speed - leap * leap));
        return speed > FallVelocityTreshhold && !Immortal ? DamageOfFall(speed) * (1 - Defence.GetValue(DamageType.Collision)) : 0;
    }

    /// <summary>Where the last way that he has judged comes to the ground, unless that is water.</summary>
    public Vector3? LandsAt { get; private set; }

    /// <summary>Along a way through the air: below it there may be a gap, and a roof just beyond. 0 for water.</summary>
    /// <param name="letsGo">Of the stick: the air slows him down.</param>
    float LandingSpeed(Vector3 place, Vector3 velocity, bool letsGo)
    {
        const float step = 0.25f, longest = 6, flat = 0.5f, breadth = 0.3f;        // seconds, the upward part of a normal, metres
        const float slack = 0.001f;                         // seconds
        const float knee = 0.4f;                            // metres: on a slope his soles are below the ground before he stands
        var glide = animController.Glide;
        float slows = letsGo ? animController.airControl : 0;
        place.Y += knee;
        LandsAt = null;
        bool strikesWall = false;
        for (float time = 0; time < longest; time += step)
        {
            // He spreads his arms within a step: half a metre more or less, and he misses the roof.
            float spreads = (glide.FallSpeed + velocity.Y) / -PhysicsWorld.Gravity.Y;
            bool glides = spreads <= slack && !strikesWall;
            if (glides) velocity = (letsGo ? glide.Drift : glide.Course) with { Y = velocity.Y };
            float lasts = spreads > slack && spreads < step ? spreads : step;
            float keeps = glides ? 1 : MathF.Exp(-slows * lasts), flies = keeps < 1 ? (1 - keeps) / slows : lasts;
            var next = place + velocity * new Vector3(flies, lasts, flies) + PhysicsWorld.Gravity * lasts * lasts / 2;
            if (World.Physics.Queries.Line(place, next, out var hit, Layers.Surface, rigidbody))
            {
                if (hit.Collider.Layer == Layers.Water) return 0;
                float fallen = place.Y - knee - hit.Point.Y;
                if (hit.Normal.Y > flat)
                {
                    LandsAt = hit.Point;
                    return MathF.Sqrt(MathF.Max(0, velocity.Y * velocity.Y - 2 * PhysicsWorld.Gravity.Y * fallen));
                }
                strikesWall = true;
                lasts *= Vector3.Distance(place, hit.Point) / Vector3.Distance(place, next);
                (next, velocity) = (hit.Point + hit.Normal * breadth, new(0, velocity.Y, 0));      // down along a wall
            }
            velocity = velocity * new Vector3(keeps, 1, keeps) + PhysicsWorld.Gravity * lasts;
            place = next;
        }
        return -velocity.Y;
    }

    // ---- collisions ----------------------------------------------------------------------------------------------------

    protected override void ContactBegan(Contact contact)
    {
        int other = contact.Other.Layer;
        if (other == Layers.SmallDynamic || IsSwiming || animController.useSuperheroLandings && other != Layers.BigDynamic) return;
        // He lands, which `OnFallImpact` judges. A pitched roof would count as a wall in his back and throw him off. His own line never hurts him.
        if ((Layers.Ground >> other & 1) != 0 && (!animController.IsClimbAngle(contact.Normal) || animController is { IsRopeFlying: true } or { Line.Carries: true })) return;
        base.ContactBegan(contact);
    }

    protected override void OnCollisionSpecific(Contact contact)
    {
        if (!IsTransformer && animController.NeedCollisionCheckInCurrentState) base.OnCollisionSpecific(contact);
    }

    protected override void VelocityCheck()
    {
        if (animController.NeedSpeedCheckInCurrentState) base.VelocityCheck();
    }
}
