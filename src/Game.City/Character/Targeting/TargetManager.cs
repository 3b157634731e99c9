using Game.Mission.Boss;
using RooftopRedline.Engine.Ui;

namespace Game.Character.CharacterController;

/// <summary>The crosshair, who stands under it, and what every shot of the world meets.</summary>
public sealed partial class TargetManager : Component
{
    const float VehiclePierceRange = 4;                 // metres behind a vehicle's side in which somebody sits
    const float Cover = 3, AtGoal = 0.3f;               // metres from him, and before what he aims at
    const float Clearance = 0.25f;                      // metres above his line of sight, for what is thicker than a bullet
    const string AutoAimKey = "AutoAim";

    static readonly Colour lockedOn = new(1, 0.2f, 0.2f);

    public int AimingLayerMask = Layers.Aiming;
    public int ShootingLayerMask = Layers.Solids;
    public Icon? CrosshairImage;
    public Colour CrosshairColor = new(1, 1, 1);
    public Element? CrosshairStart;                     // where the crosshair rests
    public float autoAimPositioningSpeed = 1;           // share of the way in a second
    public float aimingUpdateRate = 0.5f;               // seconds
    public Toggle? AutoAimToggle;
    public Camera? Camera;
    public Vector3 HumanoidWeaponHoldPosition = new(0, 1, 0);

    public bool HideCrosshair;
    public bool UseAutoAim = true, MoveCrosshair = true, ColorCrosshair = true;
    public Transform? AutoAimTarget;

    static readonly PerWorld<TargetManager?> instance = new();

    readonly CastResult castResult = new();
    readonly Hit[] behind = new Hit[8];             // what lies behind flimsy things
    Vector3 autoAimOffset;
    Vector2 crosshairImagePosition, ropeAimPosition;    // where it wants to be, and on its way there
    double tookAim = double.NegativeInfinity;

    public static TargetManager? Instance => instance.Living;

    /// <summary>From the feet of the one under the crosshair to where one aims at him.</summary>
    public Vector3 TargetLocalOffset => AutoAimTarget == null ? Vector3.Zero : Vector3.Transform(autoAimOffset, AutoAimTarget.Rotation);

    public Vector2 RopeAimPosition => ropeAimPosition;
    public Vector2 CurrCrosshairPosition => CrosshairImage == null ? RestPosition : ropeAimPosition;

    Vector2 RestPosition => CrosshairStart is { ScreenRect: { Width: > 0 } place } ? place.Centre : World.Screen.Size / 2;

    protected override void Created() => instance.Value = this;

    protected override void Started()
    {
        Camera ??= CameraManager.Instance.CorvaneCamera;
        ropeAimPosition = crosshairImagePosition = RestPosition;
        if (CrosshairImage == null) World.Log.Warning("Crosshair Image is not set!", Object);
        UseAutoAim = CrosshairImage != null && CrosshairStart != null;
        if (!UseAutoAim) return;
        LoadAutoAim();
        Every(aimingUpdateRate, FindTarget);
    }

    // ---- the crosshair -------------------------------------------------------------------------------------------------

    public void LoadAutoAim()
    {
        UseAutoAim = BaseProfile.ResolveValue(AutoAimKey, true);
        AutoAimToggle?.Show(UseAutoAim);
    }

    public void SaveAutoAim() => BaseProfile.StoreValue(UseAutoAim, AutoAimKey);

    /// <summary>The player's switch.</summary>
    public void ChangeAutoAim()
    {
        UseAutoAim = !UseAutoAim;
        AutoAimToggle?.Show(UseAutoAim);
        ropeAimPosition = crosshairImagePosition = RestPosition;
        SaveAutoAim();
    }

    /// <summary>Each time he does he means somebody anew.</summary>
    public void TakeAim()
    {
        tookAim = Clock.GameTime;
        FindTarget();
    }

    void FindTarget()
    {
        const float turns = 0.5f;           // seconds that the camera has for it
        AutoAimTarget = null;
        if (!IsActive) return;
        var hero = PlayerManager.Instance.Player.MainRigidbody;
        var (from, way) = BeyondHero(GetCameraScreenPointToRay(), PlayerManager.Instance.Player.Transform.Position);
        HitEntity? living = FoeAtFeet;
        if (living == null && World.Physics.Queries.Ray(from, way, Camera!.Far, out var hit, AimingLayerMask, hero, withTriggers: false))
            living = (hit.Body?.Object ?? hit.Object).Find<HitEntity>();
        if (living is not { IsDead: false })
        {
            bool hasGuns = IsAtMachineGuns;
            living = UseAutoAim && (hasGuns || PlayerManager.Instance.Player.TakesAim)
                ? AimHelp.Find(from, way, anew: Clock.GameTime < tookAim + turns, hasGuns) : null;
        }
        if (living != null) (AutoAimTarget, autoAimOffset) = (living.Transform, living.NpcShootVectorOffset);
    }

    /// <summary>With bare hands or a blade it is red only for whom he reaches. It stays where it is: the line goes there, too.</summary>
    void AimBlow(Player hero)
    {
        var opponent = hero.Opponent;
        (AutoAimTarget, autoAimOffset) = (opponent?.Transform, opponent?.NpcShootVectorOffset ?? Vector3.Zero);
    }

    static bool HasGun => !PlayerInteractionsManager.Instance.inVehicle || IsAtMachineGuns;

    /// <summary>He takes aim for as long as he sits there.</summary>
    static bool IsAtMachineGuns => PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle.IsArmed: true };

    protected override void Frame()
    {
        ropeAimPosition = Vector2.Lerp(ropeAimPosition, crosshairImagePosition, Clock.Share(autoAimPositioningSpeed));
        if (CrosshairImage == null) return;
        CrosshairImage.Position = UseAutoAim ? ropeAimPosition : RestPosition;
        CrosshairImage.IsShown = !HideCrosshair && HasGun;
        if (!CrosshairImage.IsShown) return;
        var hero = PlayerManager.Instance.Player;
        bool strikes = hero.WeaponController.CurrentWeapon is MeleeWeapon && !PlayerInteractionsManager.Instance.inVehicle;
        if (strikes) AimBlow(hero);
        bool hasTarget = AutoAimTarget is { Object: { IsAlive: true, IsActive: true } };
        crosshairImagePosition = RestPosition;
        if (hasTarget && (MoveCrosshair || IsAtMachineGuns) && !strikes && Camera!.ToScreen(AutoAimTarget!.Position + TargetLocalOffset) is { X: > 0, Y: > 0, Z: > 0 } seen
            && seen.X < World.Screen.Size.X && seen.Y < World.Screen.Size.Y) crosshairImagePosition = new(seen.X, seen.Y);
        CrosshairImage.Ink = hasTarget && (ColorCrosshair || IsAtMachineGuns) && UseAutoAim ? lockedOn : CrosshairColor;
    }

    // ---- shots ---------------------------------------------------------------------------------------------------------

    /// <summary>Through the place where the crosshair rests.</summary>
    public (Vector3 From, Vector3 Way) GetCameraScreenPointToRay() => CameraManager.Instance.Aim(RestPosition);

    /// <summary>What stands between the eye and him is behind his back, and no target.</summary>
    public static (Vector3 From, Vector3 Way) BeyondHero((Vector3 From, Vector3 Way) ray, Vector3 hero)
        => (ray.From + ray.Way * Math.Max(0, Vector3.Dot(hero - ray.From, ray.Way)), ray.Way);

    public CastResult ShootFromCamera(HitEntity owner, Vector3 scatterVector, RangedWeapon? customWeapon = null)
        => ShootFromCamera(owner, scatterVector, out _, customWeapon?.AttackDistance ?? 0, customWeapon, humanoidShoot: false);

    /// <summary>From the muzzle towards whatever is under the crosshair.</summary>
    public CastResult ShootFromCamera(HitEntity owner, Vector3 scatterVector, out Vector3 shotDirVector, float maxShotDistance,
        RangedWeapon? customWeapon,
        bool humanoidShoot)
    {
        var weapon = customWeapon ?? PlayerManager.Instance.WeaponController.CurrentWeapon as RangedWeapon;
        var (eye, way) = BeyondHero(CameraManager.Instance.Aim(CurrCrosshairPosition), owner.Transform.Position);
        var body = BodyOf(owner);               // whoever looks over his own shoulder doesn't aim at it
        bool meets = Meets(eye, way, Camera!.Far, body, out var hit);
        var goal = meets ? hit.Point : eye + way * Camera.Far;

        var muzzle = weapon?.Muzzle ?? owner.Transform;
        var from = muzzle.Position;
        if (!humanoidShoot && FoeAtFeet is { } foe)
        {
            shotDirVector = (foe.Transform.Position + foe.NPCShootVectorOffset - from).Normalized;
            return CastWithRay(owner, from, shotDirVector, maxShotDistance);
        }
        if (humanoidShoot) from = owner.Transform.ToWorld(new(owner.Transform.ToLocal(from).X, HumanoidWeaponHoldPosition.Y, 0));
        if (humanoidShoot && owner is Player { Assailant: { } close } hero && !(meets && MeansAnother(hero, close, hit.Object.Find<HitEntity>())))
        {
            shotDirVector = (close.Transform.Position + close.NPCShootVectorOffset - from).Normalized;
            return CastWithRay(owner, from, shotDirVector, maxShotDistance);
        }
        var shot = (goal - from).Normalized;
        var ahead = weapon is { IgnoreMuzzleDirection: true } ? way : muzzle.Forward;       // never at what stands between him and the camera
        if (Vector3.Dot(shot, ahead) < 0) shot = Camera.Transform.Forward;
        else if (humanoidShoot && IsInTheWay(from, goal, body))
        {
            // A balustrade before his belly, a sill, the corner behind which he stands: he holds the gun where he looks past it.
            from = eye;
            shot = (goal - from).Normalized;
        }
        shotDirVector = (shot + scatterVector).Normalized;
        return CastWithRay(owner, from, shotDirVector, maxShotDistance);
    }

    /// <summary>He looks past whoever stands chest to chest with him, and there is always a car somewhere under the crosshair: then it has to be a foe.</summary>
    static bool MeansAnother(Player hero, HitEntity close, HitEntity? seen)
    {
        const float touching = 1.6f;            // metres
        if (!hero.Points || seen is not { IsDead: false }) return false;
        return seen is BossHitEntity || seen is BaseStatusNPC npc && AimHelp.IsFighter(npc)
            || Vector3.Distance(close.Transform.Position, hero.Transform.Position) > touching;
    }

    /// <summary>From where something flies off that has to reach a place: from the muzzle, or from his eye if that looks past his cover.</summary>
    public Vector3 WayOut(Vector3 muzzle, Vector3 goal, HitEntity owner)
        => IsInTheWay(muzzle, goal, BodyOf(owner))
            ? BeyondHero(CameraManager.Instance.Aim(CurrCrosshairPosition), owner.Transform.Position).From + Vector3.UnitY * Clearance : muzzle;

    /// <summary>The machine in which he sits is his body, or its rockets would turn back to its own roof.</summary>
    static Body? BodyOf(HitEntity owner)
        => owner is Player && PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle: { } machine } ? machine.MainRigidbody
            : owner.Object.FindAbove<Body>();

    /// <summary>Something near him that he sees past.</summary>
    bool IsInTheWay(Vector3 from, Vector3 goal, Body? owner)
        => Meets(from, goal - from, MathF.Min(Cover, Vector3.Distance(from, goal) - AtGoal), owner, out _);

    /// <summary>From where somebody holds his gun.</summary>
    public CastResult ShootAt(HitEntity owner, Vector3 direction, float maxShootDistance)
        => CastWithRay(owner, owner.Transform.Position + HumanoidWeaponHoldPosition, direction, maxShootDistance);

    public CastResult ShootFromAt(HitEntity? owner, Vector3 fromPos, Vector3 direction, float maxShootDistance)
        => CastWithRay(owner, fromPos, direction, maxShootDistance);

    public CastResult CastWithRay(HitEntity? owner, Vector3 from, Vector3 direction, float maxDistance)
    {
        if (maxDistance <= 0) maxDistance = Camera!.Far;
        direction = direction.Normalized;
        var result = castResult;
        (result.TargetObject, result.HitEntity, result.TargetType) = (null, null, TargetType.None);
        (result.HitVector, result.RayLength, result.HitPosition) = (direction, maxDistance, from + direction * maxDistance);
        var body = owner == null ? null : BodyOf(owner);        // whoever still turns round would shoot himself in the side
        if (!Meets(from, direction, maxDistance, body, out var hit)) return result;

        (result.TargetObject, result.TargetType, result.HitPosition, result.RayLength) = (hit.Object, TargetType.Default, hit.Point, hit.Distance);
        if (hit.Object.Find<HitEntity>() is not { } struck || struck == owner) return result;
        result.HitEntity = struck;
        if (struck.IsDead || owner != null && FactionsManager.Instance.GetRelations(owner.Faction, struck.Faction) == Relations.Friendly)
            return result;
        result.TargetType = TargetType.Enemy;
        if (struck is VehicleStatus) FindOccupant(result, direction);
        return result;
    }

    /// <summary>The nearest thing that stops a shot.</summary>
    bool Meets(Vector3 from, Vector3 way, float length, Body? leftOut, out Hit hit)
    {
        var queries = World.Physics.Queries;
        if (!queries.Ray(from, way, length, out hit, ShootingLayerMask, leftOut, withTriggers: false)) return false;
        if (hit.Object.Find<Flimsy>() == null) return true;
        int count = queries.RayAll(from, way, length, behind, ShootingLayerMask, leftOut);
        foreach (var next in behind.AsSpan(0, count))
        {
            if (next.Collider.IsTrigger || next.Object.Find<Flimsy>() != null) continue;
            hit = next;
            return true;
        }
        return false;
    }

    /// <summary>A shot goes through the side of a car into whoever sits behind it. One sees where it went in, not where it struck him.</summary>
    void FindOccupant(CastResult result, Vector3 direction)
    {
        if (!World.Physics.Queries.Ray(result.HitPosition, direction, VehiclePierceRange, out var hit, Layers.Mask(Layers.Character),
            withTriggers: false)) return;
        if (hit.Object.Find<HitEntity>() is not { } occupant) return;
        result.HitEntity!.SpecifficEffect(result.HitPosition);
        (result.HitEntity, result.HitPosition) = (occupant, hit.Point);
    }
}
