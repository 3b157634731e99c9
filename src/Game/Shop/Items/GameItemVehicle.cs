namespace Game.Items;

/// <summary>A vehicle that waits for the hero at his garage.</summary>
public sealed class GameItemVehicle : GameItem
{
    public required Template VehiclePrefab;

    static readonly PerWorld<float> fastest = new(), liveliest = new();

    /// <summary>Of all vehicles that are sold; the shop's bars end there.</summary>
    public static float maxSpeed { get => fastest.Value; private set => fastest.Value = value; }
    public static float maxAcceleration { get => liveliest.Value; private set => liveliest.Value = value; }

    public float Speed { get; private set; }
    public float Accelation { get; private set; }

    public override void Init()
    {
        var vehicle = VehiclePrefab.Prototype.Get<DrivableVehicle>();
        (Speed, Accelation) = (vehicle.MaxSpeed, vehicle.Acceleration);
        (maxSpeed, maxAcceleration) = (Math.Max(maxSpeed, Speed), Math.Max(maxAcceleration, Accelation));
    }

    public override bool SameParametrWithOther(object[] parametrs) => parametrs[0] == VehiclePrefab;
}
