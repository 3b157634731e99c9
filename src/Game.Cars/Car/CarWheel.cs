namespace Game.Cars;

/// <summary>A wheel that carries a car. It stands where its hub is while the car stands; moved, the car rolls on it there.</summary>
public sealed class CarWheel : Component
{
    public float camber;                    // degrees by which its upper edge leans in
    public float suspensionDistance = 0.2f; // metres of travel

    public readonly RoadWheel Road = new();

    public bool isGrounded => Road.OnGround;

    /// <summary>It slides easily, and can be held there.</summary>
    public bool IsLoose { get; private set; }

    /// <summary>Takes up the grip for drifting, or for driving, whichever counts now.</summary>
    public void SetProperBehaviourSettings() => IsLoose = TheManager.driftMode || TheManager.driftExtremeMode;
}
