/*
 * Strikes what it touches, then leaves a pooled explosion in its place and retires. Init has to
 * run before each throw, because it sets the blast's damage and force that onHit reads.
 */
namespace Game.Weapons;

/// <summary>Goes where it was thrown. The hero's skills make its blast stronger, and his friends don't stop it.</summary>
public class BallisticProjectile : Projectile
{
    const float WidthOfAFriend = 1;                 // metres

    float finalExplosionDamage, finalExplosionForce;

    public override void Init(HitEntity? projectileOwner, float explosionMaxDamage, float projectileDamage, DamageType damageType,
        float damageReduction)
    {
        base.Init(projectileOwner, explosionMaxDamage, projectileDamage, damageType, damageReduction);
        (finalExplosionDamage, finalExplosionForce) = (ExplosionDamage, ExplosionForce);
        // The multipliers scale copies, so ExplosionDamage and ExplosionForce don't grow from
        // throw to throw.
        if (projectileOwner is not Player player) return;
        finalExplosionDamage *= player.stats.GetPlayerStat(StatsList.ExplosionDamageMult);
        finalExplosionForce *= player.stats.GetPlayerStat(StatsList.ExplosionForceMult);
    }

    protected override void ContactBegan(Contact contact)
    {
        if (contact.Other.Object.Find<HitEntity>() is { } struck)
        {
            // With no owner the pattern fails, and even a friend of the hero is struck.
            if (struck.Faction == Faction.Player && currentOwner is { Faction: Faction.Player })
            {
                FlyOn(-contact.RelativeVelocity);
                return;
            }
            struck.OnHit(HitDamageType, currentOwner, ProjectileDamage, contact.Point, contact.Normal, DefenceIgnorance);
        }
        // Walls have no HitEntity to hurt, but still set it off.
        onHit();
    }

    /// <summary>It would bounce off him, and go off at his feet.</summary>
    void FlyOn(Vector3 velocity)
    {
        body.Velocity = velocity;
        // Puts it a metre further along its path, past the friend it has just touched.
        Transform.Position += velocity.Normalized * WidthOfAFriend;
    }

    protected override void onHit()
    {
        var blast = PoolManager.Instance.GetFromPool<Explosion>(ExplosionPrefab, Transform.Position, Quaternion.Identity);
        blast.Init(currentOwner, finalExplosionDamage, ExplosionRange, finalExplosionForce, Spared);
        // Comes last, since the blast takes its position, owner and Spared from this projectile.
        DeInit();
    }
}
