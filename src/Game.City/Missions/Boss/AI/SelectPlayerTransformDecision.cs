namespace Game.Mission.Boss.AI;

/// <summary>Chooses the hero, wherever he is. All who share it chase the same one.</summary>
public sealed class SelectPlayerTransformDecision : Decision
{
    public Transform? m_PlayerTransform;

    public void SetPlayerTransform(Transform? transform) => m_PlayerTransform = transform;

    public bool PlayerTransfromIsNull() => m_PlayerTransform is not { Object.IsAlive: true };

    public override bool Decide(StateController controller)
    {
        if (PlayerTransfromIsNull()) return false;
        controller.chaseTarget = m_PlayerTransform;
        return true;
    }
}
