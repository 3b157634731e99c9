/*
 * Keeps a boss's health and passes its death on to m_DieEvent. Setup fills the health from the
 * config, subscribes to DiedEvent and makes this the present boss; after that OnHit notes where
 * and when it was struck, which ScanDecision and OnHitDecision read.
 */
namespace Game.Mission.Boss;

/// <summary>The health of a boss. It remembers from where it was hurt last.</summary>
public sealed class BossHitEntity : HitEntity
{
    static readonly PerWorld<BossHitEntity?> present = new();

    /// <summary>The one whom the hero fights now.</summary>
    public static BossHitEntity? Present => present.Living;

    public System.Action? m_DieEvent;
    public Vector3 m_ChaserPosition;                                    // where the last attacker stood
    /// <summary>
    /// Minus infinity makes the time since the last hit infinite, so OnHitDecision answers false
    /// before the first blow.
    /// </summary>
    public float m_LastHitTime = float.NegativeInfinity;                // game time

    public void Setup(HitEntityConfig config)
    {
        Health.Setup(config.m_BaseHp, config.m_BaseHp);
        Health.RegenPerSecond = config.m_BaseHpRegen;
        Defence = config.m_BaseDefence;
        Initialization(setUpHealth: true, registerIManager: false);
        DiedEvent += CaseDieEvent;
        present.Value = this;
    }

    public override void OnHit(DamageType damageType, HitEntity? owner, float damage, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        base.OnHit(damageType, owner, damage, hitPos, hitVector, defenceReduction);
        // A hit without a living owner still goes through the base, but leaves place and time as
        // they were.
        if (owner.IsAlive) (m_ChaserPosition, m_LastHitTime) = (owner.Transform.Position, (float)Clock.GameTime);
    }

    public void CaseDieEvent() => m_DieEvent.Raise();

    public float GetHpStatus() => Safe.Divide(Health.Current, Health.Max);

    protected override void Step()
    {
        if (!Dead) Health.DoFixedUpdate();
    }

    protected override void Disabled() => DiedEvent -= CaseDieEvent;
}
