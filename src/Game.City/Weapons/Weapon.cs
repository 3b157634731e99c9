namespace Game.Weapons;

/// <summary>Anything that fights in somebody's hands or on his vehicle. It tells whom it struck; its holder does the damage.</summary>
public abstract class Weapon : Component
{
    const float HandReach = 1;                          // metres

    public bool DebugLog;
    public WeaponArchetype Archetype;
    public WeaponTypes Type;
    public AmmoTypes AmmoType;
    public WeaponNameList WeaponNameInList = WeaponNameList.Fists;
    public string Name = "";
    public float AttackDistance;                        // metres; 0 is an arm's length, or as far as the eye sees
    public float Damage;                                // 0 counts as 1, and so does the delay
    public DamageType WeaponDamageType = DamageType.Bullet;
    public float DefenceIgnorence;                      // share of the victim's defence that doesn't help it
    public float AttackDelay;                           // seconds
    public Sound? SoundAttack, SoundHit;
    public string image = "";                           // the sign that stands for it
    public SceneObject[] WeaponObjects = [];
    public Vector2 AimOffset;                           // right and up of where he looks while he aims, in shares of the distance

    public Action<Weapon>? PerformAttackEvent;
    public DamageEvent? InflictDamageEvent;

    public double lastAttackTime = double.NegativeInfinity;

    public HitEntity? WeaponOwner { get; set; }

    public bool IsOnCooldown => Clock.GameTime - lastAttackTime < AttackDelay;

    /// <summary>Whoever keeps the trigger pressed fires at its own pace, however his steps fall.</summary>
    protected void CountShot()
    {
        double due = lastAttackTime + AttackDelay;
        lastAttackTime = Clock.GameTime - due < Clock.StepLength ? due : Clock.GameTime;
    }

    protected override void Created()
    {
        if (AttackDistance <= 0) AttackDistance = Archetype == WeaponArchetype.Melee ? HandReach : CameraManager.Instance.CorvaneCamera!.Far;
        if (Damage <= 0) Damage = 1;
        if (AttackDelay <= 0) AttackDelay = 1;
    }

    /// <summary>It comes into somebody's hand.</summary>
    public virtual void Init() => WeaponOwner = Object.FindAbove<HitEntity>()?.Whole;

    /// <summary>He lets it go.</summary>
    public virtual void DeInit() { }

    /// <summary>Where its holder aims.</summary>
    public abstract void Attack(HitEntity? owner);
    public abstract void Attack(HitEntity? owner, Vector3 direction);
    public abstract void Attack(HitEntity? owner, HitEntity? victim);

    public void SetWeaponOwner(HitEntity? newOwner) => WeaponOwner = newOwner;

    public void PlaySound(SoundSource? source, Sound? clip) => source?.PlayOnce(clip);

    /// <summary>Never twice the same, or a row of shots sounds like a stuck record.</summary>
    public virtual void PlayAttackSound(SoundSource? source) => source?.PlayOnce(SoundAttack, pitch: World.Random.Between(0.96f, 1.04f));

    public void PlayHitSound(Vector3 hitPosition)
    {
        if (SoundHit != null) PointSoundManager.Instance?.Play3DSoundOnPoint(hitPosition, SoundHit);
    }
}
