namespace Game.Weapons;

/// <summary>A gun: a cartridge that is refilled from a reserve, and rays that spread in a cone. The hero, his enemies and vehicles use the same one.</summary>
public class RangedWeapon : Weapon
{
    const string MuzzleName = "Muzzle";
    const float TimeToDisableBigGunModel = 1;   // seconds

    public RangedWeaponType RangedWeaponType;
    public ShotSFXType ShotSfx;
    public bool BigGun;                         // hangs on his back, unseen, unless he uses it
    public bool Tracer;                         // each ray shows its way
    public Sound? RechargeSound;
    public int ShotgunBulletsCount = 8;
    public float RechargeDelay = 1;             // seconds
    public float ScatterAngle;                  // degrees from the middle of the cone to its edge
    public float FireKickPower;                 // how much the hero's camera feels a shot
    public bool IsFiniteAmmo = true;
    public float ShootAlarmRange = 10;          // metres
    public Transform? Muzzle;
    public bool IgnoreMuzzleDirection;          // shoots at the crosshair even if that lies behind the muzzle
    public float RangedFireDistanceNPC = 15;    // metres
    public int AmmoCartridgeCapacity = 1;
    public int AmmoOutOfCartridgeCount;         // reserve of those who share none
    public int ammoInCartridgeCount;

    public Action<Weapon>? AmmoChangedEvent, RechargeStartedEvent, RechargeSuccessfullEvent;
    public Action<Weapon>? AfterAttackEvent;    // once for each ray

    public JointAmmoContainer? AmmoContainer;   // the hero's reserve
    public bool IsRecharging;
    public Vector3 LastHitDirectionVector, LastHitPosition;
    protected double LastGetStateTime = double.NegativeInfinity;
    protected Player? player;                   // the owner, if the hero holds it
    double rechargeStartTime;
    float maxScatterRadius;

    public virtual int AmmoInCartridgeCount
    {
        get => ammoInCartridgeCount;
        set => ammoInCartridgeCount = value;
    }

    public virtual int AmmoCount => Reserve + ammoInCartridgeCount;

    public virtual string AmmoCountText => IsFiniteAmmo ? $"{AmmoInCartridgeCount} / {Reserve}" : $"{AmmoInCartridgeCount}";

    public bool IsCartridgeEmpty => AmmoInCartridgeCount <= 0;

    int Reserve
    {
        get => AmmoContainer?.AmmoCount ?? AmmoOutOfCartridgeCount;
        set
        {
            if (AmmoContainer != null) AmmoContainer.AmmoCount = value;
            else AmmoOutOfCartridgeCount = value;
        }
    }

    // ---- its life ----------------------------------------------------------------------------------------------------

    protected override void Created()
    {
        base.Created();
        maxScatterRadius = MathF.Tan(ScatterAngle * Angles.ToRadians);
        Muzzle ??= Object.Child(MuzzleName)?.Transform;
        if (Muzzle == null) World.Log.Error("Can't find Muzzle", Object);
        Archetype = WeaponArchetype.Ranged;
        if (WeaponObjects.Length == 0) WeaponObjects = [Object];
    }

    public override void Init()
    {
        base.Init();
        player = WeaponOwner as Player;
        if (player != null) AmmoContainer = AmmoManager.Instance?.GetContainer(AmmoType);
        if (IsCartridgeEmpty) RechargeFinish();
    }

    public override void DeInit()
    {
        (AmmoChangedEvent, RechargeStartedEvent) = (null, null);
        Discharge();
    }

    /// <summary>The routine that reloads ends with its object.</summary>
    protected override void Disabled()
    {
        if (IsRecharging) RechargeFinish();
    }

    protected override void Frame()
    {
        if (!BigGun) return;
        bool isShown = IsRecharging || Clock.GameTime - LastGetStateTime <= TimeToDisableBigGunModel;
        foreach (var part in WeaponObjects) part.Find<MovingModel>()?.IsOn = isShown;      // the weapon itself has to go on
    }

    // ---- may it fire? ------------------------------------------------------------------------------------------------

    /// <summary>Asked in every step in which fire is held; an empty gun begins to reload.</summary>
    public virtual RangedAttackState GetRangedAttackState()
    {
        LastGetStateTime = Clock.GameTime;
        if (HasFriendInFront()) return RangedAttackState.ShootInFriendly;
        if (IsOnCooldown) return RangedAttackState.Idle;
        if (IsRecharging) return RangedAttackState.Recharge;
        if (AmmoInCartridgeCount > 0) return RangedAttackState.Shoot;
        CheckRecharge();
        return IsRecharging ? RangedAttackState.Recharge : RangedAttackState.Idle;
    }

    protected bool HasFriendInFront()
    {
        if (!WeaponOwner.IsAlive) return false;
        var (from, way) = player != null && TargetManager.Instance is { } targets ? targets.GetCameraScreenPointToRay()
            : ((Muzzle ?? Transform).Position, WeaponOwner.Transform.Forward);
        // His own body is left out, or he would always find a friend in the way.
        if (!World.Physics.Queries.Ray(from, way, AttackDistance, out var hit, Layers.Mask(Layers.Character), WeaponOwner.Object.Find<Body>())) return false;
        return hit.Object.Find<HitEntity>() is { } struck
            && FactionsManager.Instance.GetRelations(struck.Faction, WeaponOwner.Faction) == Relations.Friendly;
    }

    /// <summary>Whether a shot leaves now. It costs a round.</summary>
    public bool PrepareAttack()
    {
        if (GetRangedAttackState() != RangedAttackState.Shoot) return false;
        lastAttackTime = Clock.GameTime;
        ChangeAmmo(-1);
        PerformAttackEvent.Raise(this);
        return true;
    }

    // ---- shots -------------------------------------------------------------------------------------------------------

    int Rays => RangedWeaponType == RangedWeaponType.Shotgun ? ShotgunBulletsCount : 1;

    public override void Attack(HitEntity? owner)
    {
        if (!PrepareAttack() || TargetManager.Instance is not { } targets) return;
        for (int ray = 0; ray < Rays; ray++)
        {
            var result = targets.ShootFromCamera(owner!, GetScatterVector(), out var direction, AttackDistance, this, humanoidShoot: true);
            Finish(result, owner, direction);
        }
    }

    public override void Attack(HitEntity? owner, Vector3 direction)
    {
        if (!PrepareAttack() || TargetManager.Instance is not { } targets) return;
        for (int ray = 0; ray < Rays; ray++)
        {
            var way = direction + GetScatterVector();
            var result = Muzzle != null ? targets.ShootFromAt(owner!, Muzzle.Position, way.Normalized, AttackDistance) : targets.ShootAt(owner!, way, AttackDistance);
            Finish(result, owner, way);
        }
    }

    public override void Attack(HitEntity? owner, HitEntity? victim)
    {
        if (!victim.IsAlive) return;
        var goal = victim.Transform.Position;
        Attack(owner, Muzzle != null ? (goal + victim.NPCShootVectorOffset - Muzzle.Position).Normalized : goal - owner!.Transform.Position);
    }

    void Finish(CastResult result, HitEntity? owner, Vector3 direction)
    {
        var (victim, place) = (result.HitEntity, result.HitPosition);       // the next cast, perhaps of somebody who is struck, overwrites it
        (LastHitDirectionVector, LastHitPosition) = (direction, place);
        if (result.TargetType == TargetType.Enemy && victim != null)
        {
            InflictDamageEvent?.Invoke(this, owner, victim, place, result.HitVector, DefenceIgnorence);
            PlayHitSound(place);
        }
        if (Tracer && Muzzle != null) WeaponManager.Instance?.StartTraceSfx(Muzzle, direction, result.RayLength);
        AfterAttackEvent.Raise(this);
        OnShootAlarm(owner, victim);
    }

    /// <summary>A sideways share of the shot's length. Most shots go near the middle.</summary>
    public Vector3 GetScatterVector()
    {
        if (ScatterAngle == 0) return Vector3.Zero;
        float share = World.Random.Between(0, 1), angle = World.Random.Between(0, MathF.Tau);
        float radius = share * share * maxScatterRadius * (player?.stats.GetPlayerStat(StatsList.ScatterBullets) ?? 1);
        var axes = Muzzle ?? (WeaponOwner ?? (Component)this).Transform;
        return axes.Up * (radius * MathF.Sin(angle)) + axes.Right * (radius * MathF.Cos(angle));
    }

    /// <summary>People who hear the hero shoot look who it is.</summary>
    protected void OnShootAlarm(HitEntity? owner, HitEntity? victim)
    {
        if (player != null && ShootAlarmRange > 0 && owner != null)
            EntityManager.Instance.OverallAlarm(WeaponOwner, victim, (Muzzle ?? Transform).Position, ShootAlarmRange);
    }

    // ---- ammunition --------------------------------------------------------------------------------------------------

    public virtual void ChangeAmmo(int amount)
    {
        if (amount > 0) Reserve += amount;
        else ammoInCartridgeCount += amount;
        AmmoChangedEvent.Raise(this);
    }

    public void CheckRecharge()
    {
        if (!IsRecharging && (Reserve > 0 || !IsFiniteAmmo) && ammoInCartridgeCount < AmmoCartridgeCapacity) RechargeCall();
    }

    public void RechargeCall() => StartRoutine(Recharge());

    IEnumerator<Wait> Recharge()
    {
        RechargeStart();
        yield return Wait.Seconds(RechargeDelay);
        RechargeFinish();
    }

    public void RechargeStart()
    {
        (IsRecharging, rechargeStartTime) = (true, Clock.GameTime);
        RechargeStartedEvent.Raise(this);
    }

    public void RechargeFinish()
    {
        IsRecharging = false;
        int gained = AmmoCartridgeCapacity - ammoInCartridgeCount;
        if (IsFiniteAmmo)
        {
            gained = Math.Clamp(Reserve, 0, gained);
            Reserve -= gained;
        }
        ammoInCartridgeCount += gained;
        Save();
        AmmoChangedEvent.Raise(this);
        RechargeSuccessfullEvent.Raise(this);
    }

    /// <summary>The rounds of the cartridge go back to the reserve.</summary>
    public void Discharge()
    {
        if (IsFiniteAmmo) Reserve += ammoInCartridgeCount;
        ammoInCartridgeCount = 0;
        Save();
    }

    /// <summary>Another hero, who is only there for a while, leaves no trace.</summary>
    void Save()
    {
        if (player != null && player == PlayerManager.Instance.DefaulPlayer) AmmoContainer?.SaveAmmo();
    }

    /// <summary>From 0 to 1 and beyond.</summary>
    public float GetRechargeStatus() => (float)((Clock.GameTime - rechargeStartTime) / RechargeDelay);

    public void PlayRechargeSound(SoundSource? source) => PlaySound(source, RechargeSound);
}
