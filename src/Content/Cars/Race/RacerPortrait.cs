using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Somebody's car as it has just raced: the player's is the first.</summary>
sealed class RacerPortrait(int racer) : PartPortrait(150, 84)
{
    protected override (SceneObject, Colour, Vector3, Vector3) Build()
    {
        var car = racer == 0 ? OwnCars.Worn() : RivalCar(Racer.Rivals[racer - 1]);
        return (car, Palette.Pure, new(4.5f, 2.4f, 6.4f), new(0, 0.6f, 0));
    }

    static SceneObject RivalCar(Racer rival)
    {
        var stock = OwnCars.Stock(ShowroomTable.Current.Cars.First(plan => plan.CarID == rival.Car));
        var car = World.Current.Assets.Get<Template>($"CarPartsSimple/{rival.Car}_PartsSimple").Build();
        car.Add(stock);
        TheManager.InstantiateCarParts(rival.Car, car.Get<PartKeeperSimple>(), TheManager.OwnPart, TheManager.OwnPart);
        TheManager.InstantiateWheels(car, stock.stockRimID, stock.stockTireSizeID);
        RaceCars.Paint(car.Get<PartKeeperSimple>(), rival);
        return car;
    }
}
