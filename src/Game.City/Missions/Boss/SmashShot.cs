namespace Game.Mission.Boss;

/// <summary>A blast. It hurts the hero at once if he is near.</summary>
public sealed class SmashShot : ShotWeapon
{
    public float m_Damage = 100;
    public float m_ExplosionRadius = 5;         // metres
    public DamageType dmgType;

    public SmashShot() => m_MaxLifeTime = 2;

    public override void Init(float damageMul, BossManager manager)
    {
        m_Damage *= damageMul;
        Hurt(manager, m_Damage, dmgType, m_ExplosionRadius);
    }
}
