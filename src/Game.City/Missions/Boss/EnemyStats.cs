namespace Game.Mission.Boss;

/// <summary>How far a boss sees, and how patiently it looks for somebody.</summary>
public sealed class EnemyStats
{
    public float lookRange = 40, lookSphereCastRadius = 1;      // metres
    public float searchDuration = 4;                            // seconds
    public float searchingTurnSpeed = 120;                      // radians a second
}
