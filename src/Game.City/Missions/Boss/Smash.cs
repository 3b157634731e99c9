namespace Game.Mission.Boss;

/// <summary>A blow that leaves something: a blast, a rocket, a row of them.</summary>
public class Smash : BossWeapon
{
    public float reloadTime = 1;                // seconds
    public double lastShotTime;                 // it isn't ready until then
    public required Transform m_ShotPosition;
    public required Template m_ShotPrefab;

    public override bool IsReady() => Clock.GameTime > lastShotTime;

    public override void Shot(float damageMul, BossManager? bossManager)
    {
        if (!IsReady()) return;
        lastShotTime = Clock.GameTime + reloadTime;
        if (!bossManager.IsAlive) return;
        World.Instantiate(m_ShotPrefab, m_ShotPosition.Position, Quaternion.Identity).Get<ShotWeapon>().Init(damageMul, bossManager);
    }
}
