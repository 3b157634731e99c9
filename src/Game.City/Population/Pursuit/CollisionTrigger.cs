namespace Game.Vehicle;

/// <summary>One of the boxes by which an autopilot notices what is around its car.</summary>
public sealed class CollisionTrigger : Component
{
    public enum Sensor { Front, Right, Left, RightBlocking, LeftBlocking }

    public Sensor SensorType;

    Autopilot? autopilot;

    protected override void TriggerStayed(Collider other) => (autopilot ??= Object.FindAbove<Autopilot>())?.OnSensorStay(other, SensorType);
}
