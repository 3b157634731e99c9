namespace Game.Items;

/// <summary>A vehicle that waits for the hero at his garage.</summary>
public sealed class GameItemVehicle : GameItem
{
    public required Template VehiclePrefab;

    static readonly PerWorld<(float Speed, float Acceleration)?> best = new();

    /// <summary>Of all vehicles that are sold; the shop's bars end there.</summary>
    public static float maxSpeed => Best.Speed;
    public static float maxAcceleration => Best.Acceleration;

    public float Speed => Vehicle.MaxSpeed;
    public float Accelation => Vehicle.Acceleration;

    // Only for who asks: a city that had to build a dozen vehicles first would begin later.
    DrivableVehicle Vehicle => VehiclePrefab.Prototype.Get<DrivableVehicle>();

    static (float Speed, float Acceleration) Best
    {
        get
        {
            if (best.Value is { } known) return known;
            var sold = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().ToList();
            best.Value = known = (sold.Max(static item => item.Speed), sold.Max(static item => item.Accelation));
            return known;
        }
    }

    public override bool SameParametrWithOther(object[] parametrs) => parametrs[0] == VehiclePrefab;
}
