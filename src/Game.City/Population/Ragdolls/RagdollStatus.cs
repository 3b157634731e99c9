/*
 * Keeps a separate health for the time somebody lies as a ragdoll, and works hand in hand with the
 * RagdollWakeUper on the same object. Init makes the chosen bones pass their hits here, and DeInit
 * cuts them off again. Watch waits until the bones are slow enough and then has him get up. Hits
 * go through OnHit, and OnDie carries a death over to the one he stands in for.
 */
namespace Game.Enemy;

/// <summary>The health of somebody who lies on the ground. It takes the hits of his bones and watches whether he has come to rest.</summary>
public sealed class RagdollStatus : HitEntity
{
    const float CanNotWakeUpSpeedPlayer = 0.3f, CanNotWakeUpSpeedNpc = 0.1f;            // metres per second
    const float BeginCheckWakeUpAbilityTime = 1, CheckWakeUpAbilityPeriod = 1;          // seconds
    const float SoonestWakeUp = 0.4f, HurriesAtSpeed = 2.5f;                            // for a player who presses a key
    const float HardFall = 13, Bruised = 0.1f;                                          // metres per second; share of health that is left
    const float HeadDamageMultiplier = 5, ToSpecificBodyForceCounter = 1.5f;
    const string HeadName = "head", ChestName = "spine";                                // the spine's body carries the chest

    public Template? BoneSource;                                                        // lets others notice him

    static readonly string[] sourcedBonesNames = ["hips", HeadName, ChestName, "upper_arm.L", "upper_arm.R", "shin.L", "shin.R"];

    readonly List<RagdollDamageReciever> damageRecievers = [];
    Ragdoll ragdoll = null!;
    float canNotWakeUpSpeed;
    SceneObject? recieverSensor;

    public RagdollWakeUper WakeUper { get; private set; } = null!;

    public void Init(float maxHp, float currentHp, Defence newDefence, SceneObject rootObject, Faction newFaction)
    {
        WakeUper = Object.Get<RagdollWakeUper>();
        ragdoll = rootObject.Get<Ragdoll>();
        EntityManager.Instance.RegisterLivingRagdoll(this);
        Health.Setup(currentHp, maxHp);
        (Defence, Dead, Faction, KilledByAbillity, LastHitOwner) = (newDefence, false, newFaction, WeaponNameList.None, null);
        canNotWakeUpSpeed = WakeUper.IsPlayer() ? CanNotWakeUpSpeedPlayer : CanNotWakeUpSpeedNpc;
        foreach (var bone in ragdoll.Bones)
        {
            if (!sourcedBonesNames.Contains(bone.Object.Name)) continue;
            // A body that has fallen before still has its receivers, so they are looked for before
            // new ones are added.
            var reciever = bone.Object.Find<RagdollDamageReciever>() ?? bone.Object.Add(new RagdollDamageReciever());
            (reciever.RdStatus, reciever.Faction, reciever.rootParent) = (this, newFaction, rootObject.Transform);
            reciever.DamageMultiplier = bone.Object.Name == HeadName ? HeadDamageMultiplier : 1;
            damageRecievers.Add(reciever);
            if (bone.Object.Name == ChestName && BoneSource != null) Feel(bone.Object, BoneSource);
        }
    }

    void Feel(SceneObject chest, Template sensor) => recieverSensor = PoolManager.Instance.GetFromPool(sensor, chest);

    public void DeInit()
    {
        foreach (var reciever in damageRecievers) reciever.RdStatus = null;
        damageRecievers.Clear();
        if (recieverSensor != null) PoolManager.Instance.ReturnToPool(recieverSensor);
        recieverSensor = null;
        EntityManager.Instance.UnregisterRagdoll(this);
    }

    // ---- getting up ----------------------------------------------------------------------------------------------------

    public void CheckWakeUpAbility()
    {
        if (Object.IsActive) StartRoutine(Watch());
    }

    IEnumerator<Wait> Watch()
    {
        // The hero may spring up after 0.4 seconds if he hurries; the regular check comes after 1
        // second and then once a second.
        double soonest = Clock.GameTime + SoonestWakeUp, next = Clock.GameTime + BeginCheckWakeUpAbilityTime;
        while (true)
        {
            // The hero is looked at in each step, so that no key press is missed. Others can sleep
            // until the next check.
            yield return WakeUper.IsPlayer() ? Wait.Step : Wait.Seconds((float)(next - Clock.GameTime));
            // Swims has already given him his body back, so he must not be told to get up as well.
            if (WakeUper.Swims()) yield break;
            bool hurries = WakeUper.Hurries();          // also if he pressed it as he fell
            if (hurries && Clock.GameTime > soonest && IsSlowerThan(HurriesAtSpeed)) break;
            if (Clock.GameTime < next) continue;
            if (IsSlowerThan(canNotWakeUpSpeed)) break;
            WakeUper.TryWakeup();
            next = Clock.GameTime + CheckWakeUpAbilityPeriod;
        }
        WakeUper.SetRagdollWakeUpStatus(true);
    }

    /// <summary>
    /// One fast bone is enough to keep him down. With no bones left it is true.
    /// </summary>
    bool IsSlowerThan(float speed)
    {
        foreach (var bone in damageRecievers)
            if (bone.Magnitude > speed) return false;
        return true;
    }

    // ---- hits ----------------------------------------------------------------------------------------------------------

    public void ApplyForce(Body appliedBodyPart, Vector3 force)
    {
        // The bone that was hit gets half as much again: at a push of 0.5 it takes 0.75. As a
        // change of velocity it doesn't depend on the bones' mass.
        foreach (var bone in ragdoll.Bones) bone.Add(Push.VelocityChange, bone == appliedBodyPart ? force * ToSpecificBodyForceCounter : force);
    }

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        WakeUper.OriginHitEntity?.KilledByAbillity = KilledByAbillity;
        // A knock that nobody caused, below 13 metres per second. Only such a fall is softened for
        // those who can bear it; at 13 or more it counts in full.
        bool isHisFall = damageType == DamageType.Collision && owner == null && damage < HardFall;
        if (isHisFall && WakeUper.OriginHitEntity is { BearsHisFall: true }) damage = Health.Bearable(damage, Bruised);
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
        // Takes the same damage from the hero's own health, and knocks anybody else down again if
        // he was just getting up.
        WakeUper.OnHealthChange(damage);
    }

    protected override void OnDie()
    {
        if (Dead) return;
        // Set before the hit below, so that whatever comes back here finds him dead already and
        // ends at once.
        Dead = true;
        if (WakeUper.OriginHitEntity is { } origin)
        {
            // The hit that follows deals twice the health he has left and at least 1: with 30 left
            // it is 60.
            origin.KilledByAbillity = KilledByAbillity;
            // Who breaks his neck was thrown by somebody. Not so the hero: the police would charge him for each fall.
            var killer = LastHitOwner ?? (WakeUper.IsPlayer() ? null : origin.LastHitOwner);
            // By what killed him here, not as a scripted death: where he wakes up depends on it.
            origin.OnHit(LastDamageType, killer, Math.Max(1, origin.Health.Current * 2), Vector3.Zero, Vector3.Zero, defenceReduction: 1);
        }
        // Only others are cleared away here; the hero's ragdoll stays as it is.
        if (!WakeUper.IsPlayer()) WakeUper.DeInitRagdoll(mainObjectDead: true, callOnDieEvent: true, instantly: false);
    }

    public override void Drowning(float waterHeight, float drowningDamageCounter)
    {
        WakeUper.Drowning(waterHeight);
        // Whoever was dead before he reached the water only floats.
        if (Dead) return;
        // Called directly, without damage, so neither defence nor remaining health can save him.
        OnDie();
        foreach (var bone in ragdoll.Bones) bone.Velocity = Vector3.Zero;
    }
}
