/*
 * Adds to the basic health a ragdoll that takes his place when he is knocked down or dies. OnHit
 * first decides whether the hero merely brushed him, which limits the damage and softens the
 * offence, and then passes the hit on. KnockDown and OnDie both lead to ReplaceOnRagdoll, which
 * poses a pooled body like him, gives it the speed of the last hit and switches him off. If he may
 * wake, a RagdollWakeUper gets his health and takes over; otherwise the body lies until its time
 * is up. One ragdoll at a time stands for him, kept in currentRagdoll.
 */
namespace Game.Enemy;

/// <summary>The health of somebody on two legs, who can fall over, drown, and lie there.</summary>
public class HumanoidStatusNPC : BaseStatusNPC
{
    const string HipsPath = "metarig/hips";
    const float DeductedHpForDrowning = 12;
    const float LightKnock = 40;                        // such as that of somebody who lands beside him
    const float Bruised = 0.1f;                         // share of health that a light knock leaves him at least
    const float VelocityTreshold = 30, VelocityReduction = 5;

    public bool Ragdollable = true;
    public Template? Ragdoll, RagdollWakeUper;
    public float RagdollDestroyTime = 20;               // seconds
    public bool IsTransformer;                          // a machine that came for the hero: whoever wrecks it has hurt nobody

    public float LastWaterHeight;

    CharacterWaterSensor? waterSensor;
    /// <summary>By the hero's vehicle, and no worse since. Nobody dies of that.</summary>
    public bool IsOnlyBrushed { get; private set; }

    public override bool BearsHisFall => IsOnlyBrushed;

    /// <summary>
    /// Not null while a body lies in his place; that blocks a second one and tells OnDie that he is
    /// down already.
    /// </summary>
    SceneObject? currentRagdoll;
    RagdollWakeUper? currentWakeUper;

    public override void Init()
    {
        base.Init();
        waterSensor ??= Object.FindBelow<CharacterWaterSensor>(alsoInactive: true);
        waterSensor?.Init(this);
    }

    public override void DeInit()
    {
        // The references are dropped but the ragdoll isn't returned, so a corpse may outlast his
        // own return to the pool.
        IsInWater = false;
        (currentRagdoll, currentWakeUper) = (null, null);
    }

    public Transform? GetRagdollHips() => currentRagdoll?.Child(HipsPath)?.Transform;

    /// <summary>He forgets his business and fights.</summary>
    public void Provoke(HitEntity attacker) => BaseNPC.FightAgainst(attacker);

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        bool isByHero = owner is { Faction: Faction.Player };
        // A big vehicle at 12 from behind gives a knock of 72 but is still a brush, being slower
        // than FastBump. At 14 from the front it gives 42, which is neither slow nor light, so it
        // counts in full.
        IsOnlyBrushed = isByHero && damageType == DamageType.Collision && (IsBumped || damage < LightKnock);
        if (isByHero && !IsTransformer && !HasBegun && !GameEventManager.IsPartOfHisJob(damageType, this)) FactionsManager.Instance.PlayerAttackHuman(this, isAccident: IsOnlyBrushed);
        if (IsOnlyBrushed) damage = Health.Bearable(damage, Bruised);
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
    }

    /// <summary>Whoever strikes back is no criminal, unless it was an officer who struck him.</summary>
    bool HasBegun => Faction != Faction.Police && PlayerManager.Instance.Player is { IsUnderFire: true } hero && hero.LastHitOwner == this;

    public override void Drowning(float waterHeight, float drowningDamageCounter)
    {
        // Set before the hit, because a ragdoll made by a deadly one floats only if this is true.
        IsInWater = true;
        OnHit(DamageType.Water, null, drowningDamageCounter * DeductedHpForDrowning, Vector3.Zero, Vector3.Zero, 0);
        LastWaterHeight = waterHeight;
    }

    protected override void KnockDown()
    {
        // After a deadly collision OnDie has already put a ragdoll in his place and switched him
        // off, so this does nothing.
        if (Ragdollable && Object.IsActive) ReplaceOnRagdoll(canWakeUp: !Dead);
    }

    protected override void OnDie()
    {
        if (Dead) return;
        if (LastHitOwner is { Faction: Faction.Player } && !IsTransformer && !GameEventManager.IsFoe(Faction)) FactionsManager.Instance.CommitedACrime(Crime.Death);
        // If he dies while he lies there, the body that is already down is told so, rather than a
        // second one made.
        if (currentRagdoll == null) ReplaceOnRagdoll(canWakeUp: false);
        else currentWakeUper?.DeInitRagdoll(mainObjectDead: true, callOnDieEvent: false, instantly: false);
        // Comes last, since the base returns him to the pool and the ragdoll needs his pose and
        // place before that.
        base.OnDie();
    }

    // ---- a body that falls in his place --------------------------------------------------------------------------------

    public void ReplaceOnRagdoll(bool canWakeUp) => ReplaceOnRagdoll(canWakeUp, out _);

    /// <summary>With the health that is left to him.</summary>
    public void ReplaceOnRagdoll(float health, out SceneObject? initedRagdoll) => ReplaceOnRagdoll(canWakeUp: health > 0, out initedRagdoll);

    /// <summary>The same with a push.</summary>
    public void ReplaceOnRagdoll(bool canWakeUp, Vector3 forceVector)
    {
        ReplaceOnRagdoll(canWakeUp, out var ragdoll);
        // The push goes to the hips alone, and is dropped if no new ragdoll was made, as when he
        // lies there already.
        ragdoll?.Child(HipsPath)?.Find<Body>()?.Add(Push.Impulse, forceVector);
    }

    public void ReplaceOnRagdoll(bool canWakeUp, out SceneObject? initedRagdoll)
    {
        initedRagdoll = null;
        if (Ragdoll == null || currentRagdoll != null) return;
        var pools = PoolManager.Instance;
        // Only a dead human gets the body that suits his death, such as one for a kind of damage;
        // who may wake, or is a machine, keeps his own.
        var template = canWakeUp || IsTransformer ? Ragdoll : PlayerDieManager.Instance?.GetSpecificRagdoll(LastDamageType) ?? Ragdoll;
        var ragdoll = initedRagdoll = currentRagdoll = pools.GetFromPool(template, Transform.Position, Transform.Rotation);
        // Once the pool takes the body back he can fall again.
        pools.AddBeforeReturnEvent(ragdoll, _ => currentRagdoll = null);
        // Caps the throw: a damage of 72 becomes 30 and gives the bones 6 times the hit vector,
        // while 10 gives 2 times.
        LastDamage = MathF.Min(LastDamage, VelocityTreshold);

        // The body stays off while it is posed and placed, and gets its speeds after it is on
        // again.
        ragdoll.IsOn = false;
        Utils.CopyTransforms(BaseNPC.RootModel ?? Object, ragdoll);
        ragdoll.Transform.Place(Transform.Position, Transform.Rotation);
        ragdoll.IsOn = true;
        // A machine falls as its clip says.
        if (ragdoll.Find<Ragdoll>() is { } limbs)
        {
            foreach (var bone in limbs.Bones) bone.Velocity = LastHitVector * (LastDamage / VelocityReduction);
            if (IsInWater) Float(ragdoll);
        }
        Object.IsOn = false;
        // A RagdollDestroyTime of zero or less sets no timer, so the body stays.
        if (canWakeUp) Wake(ragdoll);
        else if (RagdollDestroyTime > 0) pools.ReturnToPoolWithDelay(ragdoll, RagdollDestroyTime);
    }

    void Float(SceneObject ragdoll)
    {
        var hips = ragdoll.Child(HipsPath)!;
        var drowning = hips.Add(new RagdollDrowning());
        drowning.Init(hips.Transform, LastWaterHeight);
        // The component was added to a pooled body, so it must come off before the next user gets
        // it.
        PoolManager.Instance.AddBeforeReturnEvent(ragdoll, _ => drowning.Remove());
    }

    void Wake(SceneObject ragdoll)
    {
        if (RagdollWakeUper == null) return;
        // A reused ragdoll may still carry a wake-uper; that one is taken before another is
        // fetched.
        currentWakeUper = ragdoll.FindBelow<RagdollWakeUper>()
            ?? PoolManager.Instance.GetFromPool<RagdollWakeUper>(RagdollWakeUper, ragdoll.Child(HipsPath));
        currentWakeUper.Init(Object, Health.Max, Health.Current, Defence, Faction);
    }
}
