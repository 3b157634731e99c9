namespace Game.Enemy;

/// <summary>A space beside somebody. While anything is in it, he keeps off.</summary>
public sealed class SmartHumanoidCollisionTrigger : Component
{
    public HumanoidSensorType SensorType;
    public required SmartHumanoidController HumanoidController;

    protected override void TriggerStayed(Collider other)
    {
        if (!other.IsTrigger && HumanoidController.CurrentControlledNpc is { } npc && !other.Object.IsWithin(npc.Object))
            HumanoidController.UpdateSensorInfo(SensorType);
    }
}
