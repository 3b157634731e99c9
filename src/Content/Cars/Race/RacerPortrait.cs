using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Somebody's car as it has just raced: the player's is the first.</summary>
sealed class RacerPortrait(int racer) : PartPortrait(150, 84)
{
    protected override (SceneObject, Colour, Vector3, Vector3) Build()
    {
        var rival = racer > 0 ? Racer.Rivals[racer - 1] : null;
        string id = rival?.Car ?? TheManager.currentCarID;
        var stock = OwnCars.Stock(ShowroomTable.Current.Cars.First(plan => plan.CarID == id));
        var car = World.Assets.Get<Template>($"CarPartsSimple/{id}_PartsSimple").Build();
        car.Add(stock);
        if (rival == null)
        {
            TheManager.InstantiateCarParts(id, car.Get<PartKeeperSimple>());
            TheManager.InstantiateWheels(car);
        }
        else
        {
            TheManager.InstantiateCarParts(id, car.Get<PartKeeperSimple>(), TheManager.OwnPart, TheManager.OwnPart);
            TheManager.InstantiateWheels(car, stock.stockRimID, stock.stockTireSizeID);
            RaceCars.Paint(car.Get<PartKeeperSimple>(), rival);
        }
        return (car, Palette.Pure, new(4.5f, 2.4f, 6.4f), new(0, 0.6f, 0));
    }
}
