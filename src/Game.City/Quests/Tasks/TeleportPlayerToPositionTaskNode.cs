/*
 * Makes the teleport task from a position and rotation, either set on the node or read from a
 * transform when ToPo runs.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class TeleportPlayerToPositionTaskNode : TaskNode
{
    public Vector3 m_TargetPositon;
    public Quaternion m_TargetRotation = Quaternion.Identity;
    public Transform? m_TargetPoint;
    public bool m_LoadPositionFromTargetTransform;

    public override BaseTask ToPo()
    {
        UpdatePostions();
        return ToPoBase(new TeleportPlayerToPositionTask { targetPosition = m_TargetPositon, targetRotarion = m_TargetRotation });
    }

    public void UpdatePostions()
    {
        // With the flag set the point must exist, and its values overwrite the node's own.
        if (m_LoadPositionFromTargetTransform) (m_TargetPositon, m_TargetRotation) = (m_TargetPoint!.Position, m_TargetPoint.Rotation);
    }
}
