namespace Game.Character.CharacterController;

/// <summary>Whatever can be hurt or destroyed: people and their parts, drivers, vehicles. All damage enters through `OnHit`.</summary>
public abstract class HitEntity : Component
{
    const int UsualDefences = 10;

    public Faction Faction;
    public Collider? MainCollider;
    public HitEffectType HitEffect;
    public bool Immortal;                               // hits are recorded and shown, and change nothing
    public CharacterStat Health = new() { Name = "Health" };
    public Defence Defence = new();
    public float ExperienceForAKill = 100;
    public Vector3 NpcShootVectorOffset;                // where to aim, in its own axes; without it people shoot at its feet

    /// <summary>Damage after defence, and who did it, once an effective hit is complete: after a death, too.</summary>
    public Action<float, HitEntity?>? DamageEvent;
    public Action<HitEntity?>? OnHitEvent;
    public Action? DiedEvent;
    public Action? ResurrectedEvent;

    public Vector3 LastHitVector;
    public float LastDamage;
    public HitEntity? LastHitOwner;                     // nobody for falls, water and the like
    public DamageType LastDamageType;
    public bool IsInWater;
    public bool Dead;
    public WeaponNameList KilledByAbillity = WeaponNameList.None;

    public bool IsDead => Dead;

    /// <summary>What threw him down was no more than that: he gets up again, however he falls.</summary>
    public virtual bool BearsHisFall => false;

    /// <summary>Himself, or whoever this limb belongs to.</summary>
    public virtual HitEntity? Whole => this;

    /// <summary>Shooters aim at its position plus this. Read in the world's axes, written in its own.</summary>
    public Vector3 NPCShootVectorOffset
    {
        get => Vector3.Transform(NpcShootVectorOffset, Transform.Rotation);
        set => NpcShootVectorOffset = value;
    }

    protected override void Created() => Defence.Init(UsualDefences);

    /// <summary>Makes it whole for a new life. Whoever waits for its death subscribes afterwards.</summary>
    public virtual void Initialization(bool setUpHealth, bool registerIManager)
    {
        Dead = false;
        DiedEvent = null;
        if (setUpHealth) Health.Setup();
        if (registerIManager) EntityManager.Instance.Register(this);
        (LastDamageType, LastHitOwner, KilledByAbillity) = (DamageType.Instant, null, WeaponNameList.None);
    }

    /// <summary>Called while its head is under water.</summary>
    public virtual void Drowning(float waterHeight, float drowningDamageCounter) { }

    public virtual void Resurrect(bool registerInManager)
    {
        if (!Dead) return;
        Health.Setup();
        Dead = false;
        if (registerInManager) EntityManager.Instance.Register(this);
        ResurrectedEvent.Raise();
    }

    public virtual void Die() => Die(null);

    /// <summary>Twice the health as damage, so that defence and immortality count here as well.</summary>
    public virtual void Die(HitEntity? lastHitOwner) => OnHit(DamageType.Instant, lastHitOwner, Health.Current * 2, Vector3.Zero, Vector3.Zero, 0);

    public virtual void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        if (Dead) return;
        float stopped = Math.Max(0, Defence.GetValue(damageType) - defenceReduction);
        float applied = damage - stopped * damage;
        (LastHitVector, LastHitOwner, LastDamage, LastDamageType) = (hitVector, owner, applied, damageType);
        if (!Immortal)
        {
            Health.Change(-applied);
            OnHitEvent.Raise(owner);
            if (Health.Current <= 0) OnDie();
            DamageEvent.Raise(applied, owner);
        }
        SpecifficEffect(hitPos);
    }

    public virtual void SpecifficEffect(Vector3 hitPos)
    {
        if (HitEffect == HitEffectType.Blood) BloodHitEffect.Instance?.Emit(hitPos);
        else SparksHitEffect.Instance?.Emit(hitPos);
    }

    public virtual bool OnHealthPickUp(float hp)
    {
        if (!Dead && Health.Current < Health.Max) Health.Change(hp);
        return false;
    }

    /// <summary>For a body that dies while something else stands in for it.</summary>
    public virtual void OnDieEventCaller() => OnDie();

    protected virtual void OnDie()
    {
        if (Dead) return;
        Dead = true;
        EntityManager.Instance.OnDeath(this);
        DiedEvent.Raise();
        GameEventManager.Instance.Event.NpcKilledEvent(Transform.Position, Faction, this, LastHitOwner);
    }

    /// <summary>Whether this much would kill, before defence.</summary>
    public bool DeadByDamage(float damage) => damage >= Health.Current;
}
