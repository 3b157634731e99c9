using Game.Mission.Boss.AI;

namespace Game.Mission.Boss;

/// <summary>Tells the bosses who the hero is.</summary>
public sealed class PlayerTransformTracker : Component
{
    public required SelectPlayerTransformDecision m_PlayerTransformDecision;

    protected override void Enabled()
    {
        if (m_PlayerTransformDecision.PlayerTransfromIsNull()) m_PlayerTransformDecision.SetPlayerTransform(Transform);
    }

    /// <summary>Or he would keep his whole scene in memory.</summary>
    protected override void Destroyed()
    {
        if (m_PlayerTransformDecision.m_PlayerTransform == Transform) m_PlayerTransformDecision.SetPlayerTransform(null);
    }
}
