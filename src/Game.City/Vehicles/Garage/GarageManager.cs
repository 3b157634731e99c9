/// <summary>Knows which vehicle the hero has chosen in the shop, and has it stand in his garage.</summary>
public sealed class GarageManager : Component
{
    public const string VehicleKey = "MainVehicle";

    public required ControlableObjectRespawner MainRespawner;
    public required GarageSensor GarageSensor;

    static readonly PerWorld<GarageManager?> instance = new();

    public static GarageManager? Instance => instance.Found;

    protected override void Created() => instance.Value = this;

    protected override void Started() => ResetVehicle(checkSpawnAvaible: false);

    public void ResetVehicle() => ResetVehicle(checkSpawnAvaible: true);

    /// <summary>A new one of the chosen kind, when the garage can take it.</summary>
    public void ResetVehicle(bool checkSpawnAvaible)
    {
        if (checkSpawnAvaible && !GarageSensor.CheckSpawnAvaible()) return;
        if (ItemsManager.Instance.GetItem(BaseProfile.ResolveValue(VehicleKey, 0)) is GameItemVehicle item)
            MainRespawner.SetNewObject(item.VehiclePrefab, RespawnedObjectType.None, instantReturn: true);
    }

    public void SetVehicle(GameItemVehicle vehicle)
    {
        if (vehicle.VehiclePrefab == MainRespawner.ObjectPrefab) return;
        BaseProfile.StoreValue(vehicle.ID, VehicleKey);
        GarageSensor.SpawnNewVehicle(vehicle.VehiclePrefab);
    }

    /// <summary>A new game begins without one.</summary>
    public static void ClearGarageInfo() => BaseProfile.ClearValue(VehicleKey);
}
