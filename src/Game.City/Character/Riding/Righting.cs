namespace Game.Character;

/// <summary>Nobody gets away in a vehicle that lies there like a beetle: whoever wants it finds it on its wheels.</summary>
static class Righting
{
    const float LongestHalf = 4;                        // metres from the middle of a car or a tank to its end

    public static void SetUp(DrivableVehicle vehicle)
    {
        switch (vehicle.GetVehicleType())
        {
            case VehicleType.Motorbike:
                PickUp(vehicle);
                vehicle.MainRigidbody.Velocity = Vector3.Zero;
                break;
            case VehicleType.Bicycle:
                PickUp(vehicle);
                break;
            default:
                if (vehicle.IsOverturned) PutOnWheels(vehicle);
                else if (vehicle.GetVehicleType() == VehicleType.Copter) vehicle.Transform.Angles = vehicle.Transform.Angles with { Z = 0 };
                break;
        }
    }

    static void PickUp(DrivableVehicle bike)
    {
        Upright.Set(bike);
        var wheels = new List<SimpleWheelController>();
        bike.Object.FindAllBelow(wheels);
        foreach (var wheel in wheels) wheel.ResetWheelCollider();
        bike.MainRigidbody.IsRollLocked = true;
    }

    static void PutOnWheels(DrivableVehicle vehicle)
    {
        var (place, man) = (vehicle.Transform, Ride.Hero.Transform);
        place.Place(place.Position + Vector3.UnitY, Rotations.About(Vector3.UnitY, Angles.Heading(place.Forward)));
        (vehicle.MainRigidbody.Velocity, vehicle.MainRigidbody.Spin) = (Vector3.Zero, Vector3.Zero);
        // One that stood on its nose would come down on him and press him through the ground.
        var door = vehicle.VehiclePoints.EnterFromPositions[0].Position;
        var (hero, beside) = (place.ToLocal(man.Position), place.ToLocal(door));
        if (MathF.Abs(hero.X) < MathF.Abs(beside.X) && MathF.Abs(hero.Z) < LongestHalf) man.Position = door;
    }
}
