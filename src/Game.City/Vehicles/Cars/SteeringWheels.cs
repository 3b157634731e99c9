namespace Game.Vehicle;

/// <summary>Names the wheels that steer.</summary>
public sealed class SteeringWheels : Component
{
    public List<RoadWheel> Wheels = [];
}
