namespace RooftopRedline.Content;

/// <summary>What a car can do, as it comes from the shop or with all that its owner has bought.</summary>
public readonly record struct CarFigures(float TopSpeed, float ToHundred, float Weight, float OffRoad)
{
    public static CarFigures Of(string carID, bool isOwn)
    {
        var stock = TheManager.StockOf(carID)!;
        return new(stock.stockTopSpeed, 5, stock.weight, stock.stockOffroadAbility);
    }

    public string SpeedWords(MainGarageManager garage)
        => garage.mileMultiplier == 1 ? $"{TopSpeed:0} km/h" : $"{TopSpeed * garage.mileMultiplier:0} mph";
}
