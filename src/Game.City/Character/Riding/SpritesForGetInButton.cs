namespace Game.Character;

/// <summary>The icon for each kind of vehicle that he may get into.</summary>
public sealed class SpritesForGetInButton
{
    public string Car = "car", Motorbike = "motorcycle", Bicycle = "bicycle", Tank = "tank", Copter = "helicopter", Mech = "mech", Boat = "boat";

    public string? this[VehicleType type] => type switch
    {
        VehicleType.Car => Car,
        VehicleType.Motorbike => Motorbike,
        VehicleType.Bicycle => Bicycle,
        VehicleType.Tank => Tank,
        VehicleType.Copter => Copter,
        VehicleType.Mech => Mech,
        VehicleType.Boat => Boat,
        _ => null,
    };
}
