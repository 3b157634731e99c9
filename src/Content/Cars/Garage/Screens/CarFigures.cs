namespace RooftopRedline.Content;

/// <summary>What a car can do, with all that it has: asked of the very car that one will drive.</summary>
public readonly record struct CarFigures(float TopSpeed, float WithNitro, float ToHundred, float Weight, float OffRoad)
{
    public static CarFigures Of(SceneObject car)
    {
        var drive = car.Get<RoadCar>();
        return new(drive.TopSpeed, drive.NitroTopSpeed, drive.SecondsTo(100 / 3.6f), car.Get<Body>().Mass, drive.offroadAbility);
    }

    /// <summary>Of the car that the player drives now.</summary>
    public static CarFigures OfOwn(MainGarageManager garage)
    {
        string own = Saved.Text(SavedKeys.CurrentCarID);
        return Of(garage.lineUp.cars.First(car => car.Get<StockCarProperties>().carID == own));
    }

    public string SpeedWords(MainGarageManager garage)
        => garage.settings.mileMultiplier == 1 ? $"{TopSpeed:0} km/h" : $"{TopSpeed * garage.settings.mileMultiplier:0} mph";
}
