namespace Game.Vehicle;

/// <summary>Feels what stands in the garage. A new vehicle waits until there is room for it.</summary>
public sealed class GarageSensor : Component
{
    const float CheckPeriod = 1;                        // seconds

    public required ControlableObjectRespawner GarageRespawner;

    static readonly PerWorld<GarageSensor?> instance = new();

    readonly List<VehicleSource> enteredVehicles = [];
    SlowUpdateProc slowUpdateProc = null!;
    Template? newVehicle;                               // waits
    bool spawnRequest, garageOccupied;

    public static GarageSensor? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        slowUpdateProc = new(SlowUpdate, CheckPeriod);
    }

    protected override void Enabled()
    {
        if (newVehicle != null) SpawnNewVehicle(newVehicle);
    }

    protected override void Disabled() => spawnRequest = false;

    // ---- who is there --------------------------------------------------------------------------------------------------

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    void SlowUpdate()
    {
        if (spawnRequest) SpawnNewVehicle(newVehicle!);
        garageOccupied = false;
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.Find<VehicleSource>() is not { } vehicle || enteredVehicles.Contains(vehicle)) return;
        enteredVehicles.Add(vehicle);
        if (vehicle.RootVehicle.CurrentDriver == null) vehicle.RootVehicle.ConstraintsSetup(true);      // motorbikes have no stand
    }

    protected override void TriggerLeft(Collider other)
    {
        if (other.Object.Find<VehicleSource>() is { } vehicle) enteredVehicles.Remove(vehicle);
    }

    /// <summary>One that went back to its pool and came out again in the same step never left, so it is counted anew here.</summary>
    protected override void TriggerStayed(Collider other)
    {
        TriggerEntered(other);
        garageOccupied |= other.Object.FindAbove<DrivableVehicle>() == null;
    }

    // ---- a new one -----------------------------------------------------------------------------------------------------

    /// <summary>Whether a new one stands there only once this one is gone.</summary>
    public bool WaitsFor(SceneObject vehicle) => newVehicle != null && GarageRespawner.GetControlledObject() == vehicle;

    public void SpawnNewVehicle(Template template)
    {
        newVehicle = template;
        if (CheckSpawnAvaible())
        {
            GarageRespawner.SetNewObject(template, RespawnedObjectType.None, instantReturn: !spawnRequest);
            (newVehicle, spawnRequest) = (null, false);
            return;
        }
        GarageRespawner.ObjectPrefab = template;        // for the next time that it lays one out by itself
        spawnRequest = IsActive;
    }

    /// <summary>
    /// Makes room: vehicles without the hero go. Not while he sits in the last one or has left it elsewhere, nor while anybody stands here.
    /// </summary>
    public bool CheckSpawnAvaible()
    {
        var hero = PlayerManager.Instance.Player.Object;
        if (GarageRespawner.GetControlledObject() is { } last && (hero.IsWithin(last) || !enteredVehicles.Contains(last.FindBelow<VehicleSource>()!)))
            return false;
        if (garageOccupied) return false;
        for (int i = enteredVehicles.Count - 1; i >= 0; i--)
        {
            var vehicle = enteredVehicles[i].RootVehicle;
            if (!hero.IsWithin(vehicle.Object) && PoolManager.Instance.ReturnToPool(vehicle)) enteredVehicles.RemoveAt(i);
        }
        return enteredVehicles.Count == 0;
    }
}
