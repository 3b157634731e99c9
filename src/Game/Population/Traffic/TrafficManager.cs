/*
 * Holds the traffic manager of a world and, ten seconds after its creation, enters the points of
 * both road maps into their sectors. Awaked turns true only then.
 */
namespace Game.Traffic;

/// <summary>Keeps the cells around the camera populated.</summary>
public sealed partial class TrafficManager : Component
{
    const float StartDelay = 10;            // seconds

    public int MaxCountVehicles = 5, MaxCountPedestrians = 5;

    static readonly PerWorld<TrafficManager?> instance = new();

    public static TrafficManager Instance => instance.Value.IsAlive ? instance.Value : throw new InvalidOperationException("TrafficManager is not initialized");
    public static bool InstanceExists => instance.Value.IsAlive;

    /// <summary>Nothing appears in the first seconds of a scene.</summary>
    public bool Awaked { get; private set; }

    protected override void Created()
    {
        // A second manager doesn't replace a living one, but a dead one gives way, since IsAlive
        // is asked and not just null.
        if (!instance.Value.IsAlive) instance.Value = this;
        After(StartDelay, AwakeDeferred);
    }

    void AwakeDeferred()
    {
        if (m_RoadMapCars != null) AddPoints(sectorToRoadPoints, m_RoadMapCars);
        else World.Log.Error("Missing SerializedMapForVehicle", Object);
        if (m_RoadMapPedestrian != null) AddPoints(sectorToSidewalkPoints, m_RoadMapPedestrian);
        else World.Log.Error("Missing SerializedMapForPedestrian", Object);
        // Set even if a map is missing, so the other one can still be used.
        Awaked = true;
    }
}
