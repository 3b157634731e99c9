namespace Game.Vehicle;

/// <summary>How one says that somebody gets into each kind of vehicle.</summary>
public static class WayIn
{
    public static string Into(VehicleType kind) => kind switch
    {
        VehicleType.Motorbike => "onto the motorbike",
        VehicleType.Bicycle => "onto the bicycle",
        VehicleType.Copter => "into the helicopter",
        VehicleType.Tank => "into the tank",
        VehicleType.Mech => "into the machine",
        _ => "into the car",
    };
}
