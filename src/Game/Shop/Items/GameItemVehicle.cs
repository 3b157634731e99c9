namespace Game.Items;

/// <summary>A vehicle that stands in the hero's garage once he has chosen it.</summary>
public sealed class GameItemVehicle : GameItem
{
    public required Template VehiclePrefab;
}
