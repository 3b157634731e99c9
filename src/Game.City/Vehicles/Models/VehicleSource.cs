namespace Game.Vehicle;

/// <summary>Marks the box by which sensors notice a vehicle.</summary>
public sealed class VehicleSource : Component
{
    BoxCollider? sourceCollider;
    DrivableVehicle? owner;

    public BoxCollider SourceCollider => sourceCollider ??= Object.Get<BoxCollider>();

    public DrivableVehicle RootVehicle
    {
        get => owner ??= Object.FindAbove<DrivableVehicle>()!;
        set => owner = value;
    }
}
