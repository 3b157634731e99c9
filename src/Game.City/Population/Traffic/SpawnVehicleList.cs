namespace Game.Traffic;

/// <summary>Cars for the street, and who drives them.</summary>
public sealed class SpawnVehicleList
{
    public Template m_AutoPilotPrefab = null!;
    public CarList m_VehicleList = new();
}
