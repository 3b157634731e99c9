namespace Game.Weapons;

/// <summary>Goes where it was thrown. The hero's skills make its blast stronger, and his friends don't stop it.</summary>
public class BallisticProjectile : Projectile
{
    const float WidthOfAFriend = 1;                 // metres

    public Template? DetachedTrail;                 // smoke behind it, which stays in the air where it ends
    public float DetachedTrailLifeTime;             // seconds from then on

    float finalExplosionDamage, finalExplosionForce;
    Action<SceneObject> leaveSmoke = null!;
    Particles? smoke;

    protected override void Created()
    {
        base.Created();
        leaveSmoke = LeaveSmoke;
    }

    public override void Init(HitEntity? projectileOwner, float explosionMaxDamage, float projectileDamage, DamageType damageType,
        float damageReduction)
    {
        base.Init(projectileOwner, explosionMaxDamage, projectileDamage, damageType, damageReduction);
        TakeSmoke();
        (finalExplosionDamage, finalExplosionForce) = (ExplosionDamage, ExplosionForce);
        if (projectileOwner is not Player player) return;
        finalExplosionDamage *= player.stats.GetPlayerStat(StatsList.ExplosionDamageMult);
        finalExplosionForce *= player.stats.GetPlayerStat(StatsList.ExplosionForceMult);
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

    protected override void ContactBegan(Contact contact)
    {
        if (contact.Other.Object.Find<HitEntity>() is { } struck)
        {
            if (struck.Faction == Faction.Player && currentOwner is { Faction: Faction.Player })
            {
                FlyOn(-contact.RelativeVelocity);
                return;
            }
            struck.OnHit(HitDamageType, currentOwner, ProjectileDamage, contact.Point, contact.Normal, DefenceIgnorance);
        }
        onHit();
    }

    /// <summary>It would bounce off him, and go off at his feet.</summary>
    void FlyOn(Vector3 velocity)
    {
        body.Velocity = velocity;
        Transform.Position += velocity.Normalized * WidthOfAFriend;
    }

    protected override void onHit()
    {
        var blast = PoolManager.Instance.GetFromPool<Explosion>(ExplosionPrefab, Transform.Position, Quaternion.Identity);
        blast.Init(currentOwner, finalExplosionDamage, ExplosionRange, finalExplosionForce);
        DeInit();
    }
}
