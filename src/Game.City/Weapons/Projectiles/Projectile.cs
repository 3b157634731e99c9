namespace Game.Weapons;

/// <summary>Flies, hurts whom it strikes, and explodes there. It comes from a pool and goes back by itself.</summary>
public abstract class Projectile : Component
{
    public const float AsAuthored = -1;             // for damages that a launch doesn't change
    const float LongestFlight = 10;                 // seconds; a shot into the sky must come back to its pool

    public Template ExplosionPrefab = null!;
    public Trail? Trail;
    public Template? DetachedTrail;                 // smoke behind it, which stays in the air where it ends
    public float DetachedTrailLifeTime;             // seconds from then on
    public float ExplosionRange, ExplosionDamage, ExplosionForce;
    public float ProjectileDamage;                  // of the blow itself
    public DamageType HitDamageType = DamageType.Explosion;
    public float DefenceIgnorance;
    public SceneObject? Carrier;                    // the machine that has fired it: at its own feet it would blow itself up

    protected ReadOnlySpan<SceneObject> Spared => Carrier == null ? [] : new(in Carrier);

    protected HitEntity? currentOwner;
    protected Body body = null!;
    Vector3 last;
    double launched;
    Action<SceneObject> leaveSmoke = null!;
    Particles? smoke;

    public void Init(HitEntity? projectileOwner) => Init(projectileOwner, 0, AsAuthored, DamageType.Explosion, 0);

    public virtual void Init(HitEntity? projectileOwner, float explosionMaxDamage, float projectileDamage, DamageType damageType,
        float damageReduction)
    {
        (currentOwner, HitDamageType, DefenceIgnorance) = (projectileOwner, damageType, damageReduction);
        if (explosionMaxDamage != AsAuthored) ExplosionDamage = explosionMaxDamage;
        if (projectileDamage != AsAuthored) ProjectileDamage = projectileDamage;
        (launched, last) = (Clock.GameTime, Transform.Position);
        SetTrailActive(true);
        TakeSmoke();
    }

    void TakeSmoke()
    {
        if (DetachedTrail == null) return;
        smoke = PoolManager.Instance.GetFromPool<Particles>(DetachedTrail, Object);
        smoke.Play();
        PoolManager.Instance.AddBeforeReturnEvent(Object, leaveSmoke);
    }

    void LeaveSmoke(SceneObject _)
    {
        smoke!.Object.SetParent(null);
        smoke.Stop();
        PoolManager.Instance.ReturnToPoolWithDelay(smoke, DetachedTrailLifeTime);
        smoke = null;
    }

    protected override void Created() => (body, leaveSmoke) = (Object.Get<Body>(), LeaveSmoke);

    protected override void Step()
    {
        if (Clock.GameTime - launched > LongestFlight) DeInit();
        else StrikeWater();
    }

    /// <summary>It would go on under water, and burst somewhere at the bottom of the sea.</summary>
    void StrikeWater()
    {
        var (from, to) = (last, Transform.Position);
        last = to;
        if (to.Y >= from.Y || !World.Physics.Queries.Line(from, to, out var surface, Layers.Mask(Layers.Water))) return;
        Transform.Position = surface.Point;
        onHit();
    }

    protected abstract void onHit();

    public virtual void DeInit()
    {
        SetTrailActive(false);
        body.Velocity = body.Spin = Vector3.Zero;
        currentOwner = null;
        PoolManager.Instance.ReturnToPool(Object);
    }

    public void SetTrailActive(bool value)
    {
        if (Trail == null) return;
        if (value) Trail.Clear();
        Trail.IsOn = value;
    }
}
