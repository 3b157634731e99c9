namespace Game.Weapons;

/// <summary>An attack that somebody has asked for and the animation hasn't performed yet.</summary>
public sealed class AttackTargetParameters
{
    public AttackMethod AttackMethod = AttackMethod.None;
    public HitEntity? Victim;
    public Vector3 Direction;
}
