/*
 * Works out what a shot meets and holds the crosshair's settings. ShootFromCamera finds the goal
 * under the crosshair with a first ray, then sends a second one from the muzzle through
 * CastWithRay; ShootAt and ShootFromAt go straight to CastWithRay. The same CastResult is refilled
 * and returned for each shot, so a caller must read it before the next one. Aiming through the
 * crosshair needs Camera, which Started fills with the main camera if none was assigned.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Character.CharacterController;

/// <summary>The crosshair, who stands under it, and what every shot of the world meets.</summary>
public sealed class TargetManager : Component
{
    const float VehiclePierceRange = 4;                 // metres behind a vehicle's side in which somebody sits

    public int AimingLayerMask = Layers.Aiming;
    public int ShootingLayerMask = Layers.Solids;
    public Picture? CrosshairImage;
    public Element? CrosshairStart;                     // where the crosshair rests
    public Vector3 HumanoidWeaponHoldPosition = new(0, 1, 0);
    public Camera? Camera;

    public bool HideCrosshair;
    public bool UseAutoAim = true, MoveCrosshair = true, ColorCrosshair = true;
    public Transform? AutoAimTarget;

    static readonly PerWorld<TargetManager?> instance = new();

    readonly CastResult castResult = new();

    /// <summary>
    /// Null until Created has run and again once the component is no longer alive, so callers have
    /// to allow for that.
    /// </summary>
    public static TargetManager? Instance => instance.Value.IsAlive ? instance.Value : null;

    protected override void Created() => instance.Value = this;

    protected override void Started() => Camera ??= World.Graphics.MainCamera;

    Vector2 RestPosition => CrosshairStart?.ScreenRect.Centre ?? World.Screen.Size / 2;

    /// <summary>Through the place where the crosshair rests.</summary>
    public (Vector3 From, Vector3 Way) GetCameraScreenPointToRay() => Camera!.Ray(RestPosition);

    // ---- shots ---------------------------------------------------------------------------------------------------------

    public CastResult ShootFromCamera(HitEntity owner, Vector3 scatterVector, RangedWeapon? customWeapon = null)
        => ShootFromCamera(owner, scatterVector, out _, customWeapon?.AttackDistance ?? 0, customWeapon, humanoidShoot: false);

    /// <summary>From the muzzle towards whatever is under the crosshair.</summary>
    public CastResult ShootFromCamera(HitEntity owner, Vector3 scatterVector, out Vector3 shotDirVector, float maxShotDistance, RangedWeapon? customWeapon,
        bool humanoidShoot)
    {
        // Without a custom weapon the hero's current one is used, whoever the owner is. It is null
        // if that isn't a ranged weapon, and the owner's own transform then serves as the muzzle.
        var weapon = customWeapon ?? PlayerInteractionsManager.Instance.Player.WeaponController.CurrentWeapon as RangedWeapon;
        var (eye, way) = Camera!.Ray(CrosshairImage?.ScreenRect.Centre ?? RestPosition);
        var body = owner.Object.FindAbove<Body>();
        bool meets = World.Physics.Queries.Ray(eye, way, Camera.Far, out var hit, ShootingLayerMask, body, withTriggers: false);
        // With nothing under the crosshair he aims at a point at the camera's far distance.
        var goal = meets ? hit.Point : eye + way * Camera.Far;

        var muzzle = weapon?.Muzzle ?? owner.Transform;
        var from = muzzle.Position;
        // Keeps only the muzzle's sideways offset; height is fixed and depth is zero, so a swaying
        // gun doesn't move the start up, down or ahead.
        if (humanoidShoot) from = owner.Transform.ToWorld(new(owner.Transform.ToLocal(from).X, HumanoidWeaponHoldPosition.Y, 0));
        var shot = (goal - from).Normalized;
        // A goal behind the muzzle, such as something between camera and gun, would send the shot
        // backwards, so it follows the camera's view instead. Weapons with IgnoreMuzzleDirection
        // keep the way to the goal.
        if (weapon is not { IgnoreMuzzleDirection: true } && Vector3.Dot(shot, muzzle.Forward) < 0) shot = Camera.Transform.Forward;
        // Scatter is added to a direction of length 1, so 0.1 sideways turns the shot by nearly 6
        // degrees.
        shotDirVector = (shot + scatterVector).Normalized;
        return CastWithRay(owner, from, shotDirVector, maxShotDistance);
    }

    /// <summary>From where somebody holds his gun.</summary>
    public CastResult ShootAt(HitEntity owner, Vector3 direction, float maxShootDistance)
        => CastWithRay(owner, owner.Transform.Position + HumanoidWeaponHoldPosition, direction, maxShootDistance);

    public CastResult ShootFromAt(HitEntity owner, Vector3 fromPos, Vector3 direction, float maxShootDistance)
        => CastWithRay(owner, fromPos, direction, maxShootDistance);

    public CastResult CastWithRay(HitEntity owner, Vector3 from, Vector3 direction, float maxDistance)
    {
        // Zero or less means as far as the camera sees; the short ShootFromCamera passes 0 when it
        // gets no weapon.
        if (maxDistance <= 0) maxDistance = Camera!.Far;
        direction = direction.Normalized;
        var result = castResult;
        (result.TargetObject, result.HitEntity, result.TargetType) = (null, null, TargetType.None);
        (result.HitVector, result.RayLength, result.HitPosition) = (direction, maxDistance, from + direction * maxDistance);
        // The result already describes a miss that ends at maxDistance, so it can be returned as
        // it is.
        if (!World.Physics.Queries.Ray(from, direction, maxDistance, out var hit, ShootingLayerMask, withTriggers: false)) return result;

        (result.TargetObject, result.TargetType, result.HitPosition, result.RayLength) = (hit.Object, TargetType.Default, hit.Point, hit.Distance);
        // Scenery and the shooter himself stay Default, with no HitEntity.
        if (hit.Object.Find<HitEntity>() is not { } struck || struck == owner) return result;
        result.HitEntity = struck;
        // The dead and friends are reported in HitEntity, but their type stays Default; Enemy is
        // left for the living who aren't friendly.
        if (struck.IsDead || FactionsManager.Instance.GetRelations(owner.Faction, struck.Faction) == Relations.Friendly) return result;
        result.TargetType = TargetType.Enemy;
        return result;
    }
}
