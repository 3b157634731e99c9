/*
 * Carries out one blast within a single call of Init. The object must stand at its place before
 * that, because the centre is read from its Transform. Init shows the blast, collects the
 * colliders in range and hands each one that isn't spared to Reach, which works out direction,
 * force and damage and then passes the target to a prop's replacement, Hurt or Throw. These read
 * the shared fields that Reach has just written, so targets are handled strictly one after
 * another. At the end the lists are emptied and the object returns to its pool.
 */
namespace Game.Effects;

/// <summary>
/// Hurts and throws everything around it, the less the farther away, and goes back to its pool in the same call. Whoever places it
/// sets it off. Values given to it stay for its next use, so each kind of caller has a template of its own.
/// </summary>
public sealed class Explosion : Effect
{
    const float MinMassToBeExploded = 4.5f;         // kilograms
    const int MostTargets = 256;

    public int AffectedLayerMask;
    public int ExplosionBlockerLayerMask;
    public Template? ExplosionFxPrefab;
    public float ExplosionRange = 10;               // metres
    public float MaxDamage = 100;                   // in the middle
    public DamageType DamageType = DamageType.Explosion;
    public bool ChangeHumanOnRagdoll;               // people fall, vehicles fly
    public float MaxForce = 1000;
    public ForceMultipliers ForceMultipliers = new();

    readonly Collider[] near = new Collider[MostTargets];
    /// <summary>
    /// Holds whole entities, not their parts, so several colliders of one victim count as one.
    /// </summary>
    readonly HashSet<HitEntity> explodedEntities = new(100);
    HitEntity? explosionInitiator;
    /// <summary>
    /// Valid for the collider that Reach is working on; the next one overwrites them.
    /// </summary>
    Vector3 currentTargetPos, currentDirection;
    float currentForce, currentDamage;

    public void Init(HitEntity? initiator, float damage, float range, float force, params ReadOnlySpan<SceneObject> spared)
    {
        MaxForce = force;
        Init(initiator, damage, range, spared);
    }

    public void Init(HitEntity? initiator, float damage, float range, params ReadOnlySpan<SceneObject> spared)
    {
        (MaxDamage, ExplosionRange) = (damage, range);
        Init(initiator, spared);
    }

    public void Init(HitEntity? initiator, params ReadOnlySpan<SceneObject> spared)
    {
        explosionInitiator = initiator;
        ExplosionSFX.Instance?.Emit(Transform.Position, ExplosionFxPrefab);
        int count = World.Physics.Queries.Overlap(Transform.Position, ExplosionRange, near, AffectedLayerMask);
        for (int i = 0; i < count; i++)
            if (near[i].IsActive && !IsSpared(near[i].Object, spared)) Reach(near[i]);      // an earlier one may have taken it along
        // The object is used again: entities left in the set would go unhurt by its next blast,
        // and colliders left in the array would be kept from being collected.
        explodedEntities.Clear();
        Array.Clear(near, 0, count);
        PoolManager.Instance.ReturnToPool(Object);
    }

    static bool IsSpared(SceneObject item, ReadOnlySpan<SceneObject> spared)
    {
        // Climbs through the parents, so sparing a car also spares whatever hangs below it.
        for (var above = item; above != null; above = above.Parent)
            if (spared.Contains(above)) return true;
        return false;
    }

    void Reach(Collider target)
    {
        var (centre, box) = (Transform.Position, target.Bounds);
        // The point of the box nearest to the centre, so large things are measured from their
        // edge. At 4 metres of a range of 10 the falloff is 0.6, and a MaxDamage of 100 leaves 60.
        currentTargetPos = Vector3.Clamp(centre, box.Low, box.High);
        float falloff = Math.Max(0, 1 - Vector3.Distance(centre, currentTargetPos) / ExplosionRange);
        // A blast right at a mast or a car lies within its box, and throws it aside.
        currentDirection = (currentTargetPos == centre ? (box.Centre - centre).Level : currentTargetPos - centre).Normalized;
        (currentForce, currentDamage) = (MaxForce * falloff, MaxDamage * falloff);

        var item = target.Object;
        // The first match wins. A body part leads to the entity it belongs to, and a loose ragdoll
        // comes last, since it is only thrown.
        if (item.Find<PseudoDynamicObject>() is { } prop)
        {
            if (!IsBlocked) prop.ReplaceOnDynamic(currentDirection * currentForce * ForceMultipliers.PDO, Vector3.Zero);
        }
        else if (item.Find<BodyPartDamageReciever>()?.RerouteEntity is { } whole) Hurt(whole);
        else if (item.Find<HitEntity>() is { } entity) Hurt(entity);
        else if (item.Find<RagdollMark>() != null) Throw(item.Find<Body>(), currentDirection * currentForce * ForceMultipliers.ragdoll);
    }

    /// <summary>
    /// Looks towards the nearest point of the current target, so its answer changes with every call
    /// of Reach.
    /// </summary>
    bool IsBlocked => World.Physics.Queries.Line(Transform.Position, currentTargetPos, out _, ExplosionBlockerLayerMask, withTriggers: false);

    void Hurt(HitEntity entity)
    {
        // Who lies there is hit on many bones, but hurt once.
        var whole = entity.Whole ?? entity;
        // Whoever is blocked isn't remembered, so another of his colliders that lies in the open
        // can still get him hurt.
        if (!entity.IsOn || explodedEntities.Contains(whole) || IsBlocked) return;
        whole.OnHit(DamageType, explosionInitiator, currentDamage, currentTargetPos, currentDirection, 0);
        explodedEntities.Add(whole);
        if (!ChangeHumanOnRagdoll) return;
        var force = currentDirection * currentForce * ForceMultipliers.human + Vector3.UnitY;
        if (entity is Human human)
        {
            if (!human.IsDead && !human.RDExpInvul) human.ReplaceOnRagdoll(canWakeUp: true, force, isDrowning: false);
        }
        else if (entity is HumanoidStatusNPC { IsDead: false, Ragdollable: true } person) person.ReplaceOnRagdoll(canWakeUp: true, force);
        else if (whole is RagdollStatus) Throw(entity.Object.Find<Body>(), currentDirection * currentForce * ForceMultipliers.ragdoll);
        else if (entity is VehicleStatus) ThrowVehicle(entity.Object.FindAbove<DrivableVehicle>());
    }

    void ThrowVehicle(DrivableVehicle? vehicle)
    {
        if (vehicle == null) return;
        float force = currentForce * (vehicle.GetVehicleType() == VehicleType.Tank ? ForceMultipliers.hevyVehicle : ForceMultipliers.car);
        // The axis lies level, across the direction of the push, and its sign depends on whether
        // the push goes down. A push along (1, 0, 0) turns about (0, 0, -1). A push straight up or
        // down gives zero, and Throw then leaves the turn out.
        var turn = Vector3.Cross(currentDirection, Vector3.UnitY) * (currentDirection.Y < 0 ? 1 : -1);
        Throw(vehicle.MainRigidbody, (currentDirection + Vector3.UnitY * World.Random.Between(0.3f, 1)) * force,
            turn * force * vehicle.MainRigidbody.Mass);
    }

    void Throw(Body? body, Vector3 force, Vector3 turn = default)
    {
        // Loose ragdolls come here from Reach without a check for cover, so it is made here for
        // every body.
        if (body == null || body.Mass < MinMassToBeExploded || IsBlocked) return;
        body.Add(Push.Impulse, force);
        if (turn != Vector3.Zero) body.AddTurn(Push.Impulse, turn);
    }
}
