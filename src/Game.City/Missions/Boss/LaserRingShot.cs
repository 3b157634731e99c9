/*
 * Spawns a row of shots from a routine, each at the place where the boss's eyes are by then.
 */
namespace Game.Mission.Boss;

/// <summary>Several shots, one after the other, from the boss's eyes.</summary>
public sealed class LaserRingShot : ShotWeapon
{
    const float Between = 0.5f;                 // seconds

    public int countShot = 5;
    public required Template m_ShotPrefab;

    public override void Init(float damageMul, BossManager manager) => Cast(damageMul, manager);

    public void Cast(float damageMul, BossManager manager) => StartRoutine(Shoot(damageMul, manager));

    IEnumerator<Wait> Shoot(float damageMul, BossManager manager)
    {
        // The field itself is counted down: 5 shots leave 0, 0.5, 1, 1.5 and 2 seconds after the
        // start. A boss found inactive when one is due ends the row.
        for (; manager.IsActive && countShot > 0; countShot--)
        {
            World.Instantiate(m_ShotPrefab, manager.m_StateController.eyes.Position, Quaternion.Identity).Get<ShotWeapon>().Init(damageMul, manager);
            yield return Wait.Seconds(Between);
        }
    }
}
