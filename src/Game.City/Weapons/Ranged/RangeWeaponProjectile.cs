namespace Game.Weapons;

/// <summary>A launcher: its shots take their time, and a blast ends them.</summary>
public sealed class RangeWeaponProjectile : RangedWeapon
{
    const float MinDistanceForShoot = 1;        // metres; nearer than this it goes off at once
    const float FarAim = 100;
    const float Room = 0.8f;                    // from the middle of who fires it

    public Template Projectile = null!;
    public float ProjectileSpeedRate = 50;      // metres per second
    public float CurveRate;                     // how much higher than the crosshair it flies off
    public Body? BaseRigidbody;                 // of a vehicle that carries it

    public override void Attack(HitEntity? owner)
    {
        if (!PrepareAttack() || TargetManager.Instance is not { } targets) return;
        var result = targets.ShootFromCamera(owner!, GetScatterVector(), out var direction, AttackDistance, this, humanoidShoot: true);
        var goal = result.TargetObject != null ? result.HitPosition : targets.Camera!.Transform.Position + direction * FarAim;
        if (result.RayLength < MinDistanceForShoot) GoOff(result.HitEntity, goal, direction);
        else
        {
            var from = targets.WayOut(Muzzle!.Position, goal, owner!);
            var way = goal - from;
            Launch(Vector3.Dot(way, Muzzle.Forward) < 0 ? direction : way, from);
        }
        OnShootAlarm(owner, result.HitEntity ?? Beside(goal));
    }

    /// <summary>Whoever fires at the ground before somebody means him.</summary>
    HitEntity? Beside(Vector3 goal)
    {
        HitEntity? nearest = null;
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(goal, Projectile.Prototype.Get<Projectile>().ExplosionRange, onPlayerSignlineOnly: false))
            if (nearest == null || Vector3.Distance(npc.Transform.Position, goal) < Vector3.Distance(nearest.Transform.Position, goal)) nearest = npc;
        return nearest;
    }

    public override void Attack(HitEntity? owner, Vector3 direction)
    {
        if (!PrepareAttack()) return;
        Launch(direction, Muzzle!.Position);
        OnShootAlarm(owner, null);
    }

    public void HomingAttack(HitEntity? owner, Vector3 targetPosition)
    {
        if (!PrepareAttack()) return;
        Take<HomingProjectile>().Init(targetPosition, WeaponOwner, Weapons.Projectile.AsAuthored, Damage, WeaponDamageType, DefenceIgnorence);
        OnShootAlarm(owner, null);
    }

    public void HomingAttack(HitEntity? owner, HitEntity target)
    {
        if (!PrepareAttack() || target == owner) return;
        Take<HomingProjectile>().Init(target, WeaponOwner, Weapons.Projectile.AsAuthored, Damage, WeaponDamageType, DefenceIgnorence);
        OnShootAlarm(owner, target);
    }

    /// <summary>At somebody who stands below the muzzle: there it goes off at once.</summary>
    public void AttackBelow(HitEntity close)
    {
        if (!PrepareAttack()) return;
        var goal = close.Transform.Position + close.NPCShootVectorOffset;
        GoOff(close, goal, (goal - Muzzle!.Position).Normalized);
        OnShootAlarm(WeaponOwner, close);
    }

    T Take<T>() where T : Projectile
    {
        var shot = PoolManager.Instance.GetFromPool<T>(Projectile, Muzzle!.Position, Muzzle.Rotation);
        shot.Carrier = Carrier;
        return shot;
    }

    /// <summary>The machine on which it is mounted.</summary>
    SceneObject? Carrier => Object.FindAbove<DrivableVehicle>()?.Object;

    void Launch(Vector3 way, Vector3 from)
    {
        var shot = Take<Projectile>();
        way = way.Normalized;
        // What carries it makes it faster, never sideways, or it would miss the crosshair by as much as that moves meanwhile.
        float carried = BaseRigidbody == null ? 0 : MathF.Max(0, Vector3.Dot(BaseRigidbody.Velocity, way));
        var speed = (way + Vector3.UnitY * CurveRate) * ProjectileSpeedRate + way * carried;
        shot.Object.Get<Body>().Velocity = speed;
        shot.Transform.Forward = speed;
        shot.Transform.Position = from + PastOwner(speed.Level.Normalized);
        shot.Init(WeaponOwner, Weapons.Projectile.AsAuthored, Damage, WeaponDamageType, DefenceIgnorence);
    }

    /// <summary>Whoever still turns round has the muzzle behind him, and it would strike him.</summary>
    Vector3 PastOwner(Vector3 way)
    {
        if (WeaponOwner is not Human human) return Vector3.Zero;
        float toHim = Vector3.Dot(human.Transform.Position - Muzzle!.Position, way);
        return toHim > 0 ? way * (toHim + Room) : Vector3.Zero;
    }

    void GoOff(HitEntity? struck, Vector3 place, Vector3 direction)
    {
        var model = Projectile.Prototype.Get<Projectile>();
        struck?.OnHit(model.HitDamageType, WeaponOwner, model.ProjectileDamage, place, direction, 0);
        var blast = PoolManager.Instance.GetFromPool<Explosion>(model.ExplosionPrefab, place, Quaternion.Identity);
        var carrier = Carrier;
        float force = model.ExplosionForce > 0 ? model.ExplosionForce : blast.MaxForce;         // some leave it to their blast, which keeps what it is given
        blast.Init(WeaponOwner, model.ExplosionDamage, model.ExplosionRange, force, carrier == null ? [] : new(in carrier));
    }
}
