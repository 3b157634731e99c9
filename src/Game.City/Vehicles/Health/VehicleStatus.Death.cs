/*
 * Ends a vehicle's life: the driver dies, a wreck and a blast take its place, and the vehicle goes
 * back to its pool. OnDie leads to OnDieAction, which lets LeaveWreck copy place and paint before
 * DeInitOnExplosion clears the vehicle away. The wreck returns to its own pool later.
 */
namespace Game.Vehicle;

public sealed partial class VehicleStatus
{
    const float DeadVelocity = 250_000, CorpseVelocityPower = 10;       // newtons

    public Template? DestroyReplace, Explosion;         // without both a dead vehicle stays where it is
    public Vector3 DestroyOffset;                       // metres
    public float ReplacementDestroyTime = 5;            // seconds

    protected override void OnDie() => OnDieAction(notDie: false);

    public void OnDieAction(bool notDie)
    {
        // Once Dead is set, further calls do nothing until Revive clears it, so one death leaves
        // one wreck.
        if (notDie || Dead) return;
        if (rootDrivableVehicle!.CurrentDriver is { } driver)
        {
            driver.LastHitOwner = LastHitOwner;
            if (LastHitOwner is Player && !GameEventManager.IsFoe(driver.Faction)) FactionsManager.Instance.CommitedACrime(Crime.Wreck);
            driver.Die(LastHitOwner);
        }
        base.OnDie();
        // One missing template is enough to stop here: the driver has died, but nobody is put out
        // and nothing is pooled.
        if (DestroyReplace == null || Explosion == null) return;

        var wreck = LeaveWreck(DestroyReplace);
        var blast = PoolManager.Instance.GetFromPool(Explosion, rootDrivableVehicle.Transform.Position, Quaternion.Identity);
        blast.Get<Explosion>().Init(LastHitOwner, wreck, Object);
        DeInitOnExplosion();
    }

    SceneObject LeaveWreck(Template template)
    {
        var root = rootDrivableVehicle!.Transform;
        var wreck = PoolManager.Instance.GetFromPool(template, root.Position + DestroyOffset, root.Rotation);
        if (rootDrivableVehicle.SimpleModel?.Find<MovingModel>() is { } look) wreck.Find<MovingModel>()?.PaintLike(look);
        if (wreck.Find<Body>() is { } body)
        {
            // The lift dwarfs the hit: a hit vector of length 1 with a damage of 40 adds 40
            // newtons to 250,000 upwards.
            body.Add(Push.Force, Vector3.UnitY * DeadVelocity + LastHitVector * LastDamage);
            body.AddTurn(Push.Force, new Vector3(Any(), Any(), Any()));
        }
        // A wreck with loose wheels must gather them before it is pooled, so it returns itself;
        // any other leaves the wait to the pool.
        if (wreck.Find<DestroyedCar>() is { } parts)
        {
            parts.Init();
            parts.DeInitWithDelay(ReplacementDestroyTime);
        }
        else PoolManager.Instance.ReturnToPoolWithDelay(wreck, ReplacementDestroyTime);
        return wreck;

        float Any() => World.Random.Between(-DeadVelocity, DeadVelocity);
    }

    /// <summary>Everybody leaves the vehicle, and it goes to its pool. The hero dies in it, unless he has jumped in time: then he lands now, or he would go
    /// with it, and come back wherever the next one like it is needed.</summary>
    public void DeInitOnExplosion()
    {
        var vehicle = rootDrivableVehicle!;
        if (vehicle.Object.FindBelow<Player>(alsoInactive: true) is { Dead: false, IsJumpingOut: true }) PlayerInteractionsManager.Instance.Ride.StandAtOnce();
        vehicle.GetOut();
        vehicle.DeInit();
        // The full model and the smoke come from pools of their own, so they go back separately
        // before the vehicle does.
        if (vehicle.Object.FindBelow<CarSpecific>() is { } model) PoolManager.Instance.ReturnToPool(model);
        PutSmokeAway();
        // Looked up again after GetOut: whoever still hangs below the vehicle now is moved one
        // metre to its left and dies there.
        if (vehicle.Object.FindBelow<Player>(alsoInactive: true) is { } hero) ThrowOut(hero, -vehicle.Transform.Right);
        PoolManager.Instance.ReturnToPool(vehicle.Object);
    }

    static void ThrowOut(Player hero, Vector3 way)
    {
        hero.Object.SetParent(null);
        hero.Transform.Position += way;
        hero.Die();
        if (!hero.IsTransformer && hero.GetCurrentRagdoll()?.Find<Ragdoll>() is { } ragdoll)
            foreach (var bone in ragdoll.Bones) bone.Add(Push.Force, way * CorpseVelocityPower);
    }
}
