namespace Game.Mission.Boss;

/// <summary>What a blow leaves in the world. It goes by itself after a while.</summary>
public abstract class ShotWeapon : Component
{
    public float m_MaxLifeTime = 15;            // seconds
    public int StoppedBy;                       // layers behind which one is safe

    protected static Vector3 HeroPosition => PlayerInteractionsManager.Instance.GetPlayerPosition();

    public abstract void Init(float damageMul, BossManager manager);

    protected override void Started() => After(m_MaxLifeTime, () => Object.Destroy());

    /// <summary>Nobody is hurt any more when the boss lies down.</summary>
    protected void Hurt(BossManager? manager, float damage, DamageType kind, float radius)
    {
        var place = HeroPosition;
        if (manager is { m_HitEntity.IsDead: true } || Vector3.Distance(place, Transform.Position) >= radius || IsSheltered(place)) return;
        PlayerManager.Instance.PlayerAsTarget.OnHit(kind, null, damage, place, Vector3.Zero, 0);
    }

    /// <summary>By something as broad as he is; a post won't do.</summary>
    bool IsSheltered(Vector3 hero)
    {
        const float Chest = 1.2f, Shoulder = 0.45f;             // metres above his feet, and from his middle
        if (StoppedBy == 0) return false;
        var (from, to) = (Transform.Position + Vector3.UnitY * Chest, hero + Vector3.UnitY * Chest);
        var aside = Vector3.Cross(Vector3.UnitY, (to - from).Normalized) * Shoulder;
        var queries = World.Physics.Queries;
        return queries.Line(from, to + aside, out _, StoppedBy, withTriggers: false)
            && queries.Line(from, to - aside, out _, StoppedBy, withTriggers: false);
    }
}
