namespace Game.Traffic;

/// <summary>Drives a car of the city along its streets.</summary>
public abstract class TrafficDriver : Component
{
    /// <summary>Gives the car back to the city.</summary>
    public abstract void DestroyVehicle();
}
