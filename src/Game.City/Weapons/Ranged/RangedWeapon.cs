namespace Game.Weapons;

/// <summary>
/// A gun: a cartridge that is refilled from a reserve, and rays that spread in a cone. The hero, his enemies and vehicles use the same one.
/// </summary>
public partial class RangedWeapon : Weapon
{
    const string MuzzleName = "Muzzle";
    const float TimeToDisableBigGunModel = 1;   // seconds

    public RangedWeaponType RangedWeaponType;
    public bool BigGun;                         // hangs on his back, unseen, unless he uses it
    public ShotSFXType ShotSfx;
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
    public float EnergyCost;                    // breath that a shot costs the hero, in place of a round

    public Action<Weapon>? AmmoChangedEvent, RechargeStartedEvent, RechargeSuccessfullEvent;
    public Action<Weapon>? AfterAttackEvent;    // once for each ray

    public JointAmmoContainer? AmmoContainer;   // the hero's reserve
    public bool IsRecharging;
    public Vector3 LastHitDirectionVector, LastHitPosition;
    protected double LastGetStateTime = double.NegativeInfinity;
    protected Player? player;                   // the owner, if the hero holds it
    float maxScatterRadius;

    protected override void Created()
    {
        base.Created();
        maxScatterRadius = MathF.Tan(ScatterAngle * Angles.ToRadians);
        if (DebugLog) World.Log.Message($"maxScatterRadius = {maxScatterRadius}", Object);
        Muzzle ??= Object.Child(MuzzleName)?.Transform;
        if (Muzzle == null) World.Log.Error("Can't find Muzzle", Object);
        Archetype = WeaponArchetype.Ranged;
        if (WeaponObjects.Length == 0) WeaponObjects = [Object];
    }

    public override void Init()
    {
        base.Init();
        player = WeaponOwner as Player;
        AmmoContainer = player != null ? AmmoManager.Instance?.GetContainer(AmmoType) : null;
        if (IsCartridgeEmpty) RechargeFinish();
    }

    /// <summary>Whoever puts it away while he reloads has not loaded it: its rounds would be missing from the reserve.</summary>
    public override void DeInit()
    {
        (AmmoChangedEvent, RechargeStartedEvent) = (null, null);
        IsRecharging = false;
        Discharge();
    }

    /// <summary>Nobody reloads what he doesn't hold, so it is done at once.</summary>
    protected override void Disabled()
    {
        if (IsRecharging) RechargeFinish();
    }

    protected override void Frame()
    {
        if (IsRecharging && GetRechargeStatus() >= 1) RechargeFinish();
        if (!BigGun) return;
        bool isShown = IsRecharging || Clock.GameTime - LastGetStateTime <= TimeToDisableBigGunModel;
        foreach (var part in WeaponObjects) part.Find<MovingModel>()?.IsOn = isShown;      // the weapon itself has to go on
    }

    // ---- may it fire? ------------------------------------------------------------------------------------------------

    /// <summary>Asked in every step in which fire is held; an empty gun begins to reload.</summary>
    public virtual RangedAttackState GetRangedAttackState()
    {
        LastGetStateTime = Clock.GameTime;
        if (HasFriendInFront<HitEntity>()) return RangedAttackState.ShootInFriendly;
        if (IsOnCooldown) return RangedAttackState.Idle;
        if (IsRecharging) return RangedAttackState.Recharge;
        if (AmmoInCartridgeCount > 0) return RangedAttackState.Shoot;
        CheckRecharge();
        return IsRecharging && EnergyCost == 0 ? RangedAttackState.Recharge : RangedAttackState.Idle;
    }

    /// <summary>The hero sees him under the crosshair, everybody else ahead of the muzzle.</summary>
    protected bool HasFriendInFront<T>() where T : HitEntity
    {
        if (!WeaponOwner.IsAlive) return false;
        var (from, way) = WeaponOwner is Player && TargetManager.Instance is { } targets ? targets.GetCameraScreenPointToRay()
            : ((Muzzle ?? Transform).Position, WeaponOwner.Transform.Forward);
        // His own body is left out, or he would always find a friend in the way.
        if (!World.Physics.Queries.Ray(from, way, AttackDistance, out var hit, Layers.Mask(Layers.Character), WeaponOwner.Object.Find<Body>()))
            return false;
        return hit.Object.Find<T>() is { } struck
            && FactionsManager.Instance.GetRelations(struck.Faction, WeaponOwner.Faction) == Relations.Friendly;
    }

    /// <summary>Whether a shot leaves now. It costs a round.</summary>
    public bool PrepareAttack()
    {
        if (GetRangedAttackState() != RangedAttackState.Shoot) return false;
        CountShot();
        ChangeAmmo(-1);
        PerformAttackEvent.Raise(this);
        return true;
    }
}
