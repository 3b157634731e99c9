using RooftopRedline.Engine.Navigation;

namespace Game.Mission.Boss;

/// <summary>Walks and turns a boss. While it strikes it stands, and once it dies it stays where it is.</summary>
public sealed class BossMovment : Component
{
    public required BossAnimationController m_BossAnimationController;
    public required Agent m_NavMeshAgent;
    public float m_SpeedModifier = 1;

    public float remainingDistance => m_NavMeshAgent.RemainingDistance;
    public float stoppingDistance => m_NavMeshAgent.StoppingDistance;
    public bool pathPending => m_NavMeshAgent.IsPending;

    protected override void Frame() => m_BossAnimationController.m_Speed = m_NavMeshAgent.DesiredVelocity.Length() * m_SpeedModifier;

    public void Stoping(bool stopMove)
        => m_NavMeshAgent.IsStopped = stopMove || !m_BossAnimationController.CanPlayAction() || m_BossAnimationController.m_Die;

    public void SetDestination(Vector3 point) => m_NavMeshAgent.GoTo(point);

    public void SetActiveAgent(bool active) => m_NavMeshAgent.IsOn = active;

    /// <summary>Upright: whoever is above or below it doesn't make it lean.</summary>
    /// <param name="speed">Radians, at most.</param>
    /// <param name="actionControl">Not while it strikes.</param>
    public void RotateToTarget(Vector3 target, float speed, bool actionControl)
    {
        if (IsHeld(actionControl) || Rotations.Looking((target - Transform.Position).Level) is not { } goal) return;
        Transform.Rotation = Rotations.Towards(Transform.Rotation, goal, speed * Angles.ToDegrees);
    }

    /// <summary>By some degrees.</summary>
    public void Rotate(float x, float y, float z, bool actionControl)
    {
        if (!IsHeld(actionControl)) Transform.Turn(new(x, y, z));
    }

    bool IsHeld(bool actionControl) => m_BossAnimationController.m_Die || actionControl && !m_BossAnimationController.CanPlayAction();
}
