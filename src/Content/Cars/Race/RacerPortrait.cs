/*
 * Builds the car for a 150 by 84 portrait of one racer: the player's comes ready from OwnCars,
 * while a rival's starts bare and gets parts, then wheels, then paint.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Somebody's car as it has just raced: the player's is the first.</summary>
sealed class RacerPortrait(int racer) : PartPortrait(150, 84)
{
    protected override (SceneObject, Colour, Vector3, Vector3) Build()
    {
        // Racer 0 is the player, so rivals are shifted by one: racer 1 is Rivals[0].
        var car = racer == 0 ? OwnCars.Worn() : RivalCar(Racer.Rivals[racer - 1]);
        return (car, Palette.Pure, new(4.5f, 2.4f, 6.4f), new(0, 0.6f, 0));
    }

    static SceneObject RivalCar(Racer rival)
    {
        var car = OwnCars.Bare(rival.Car);
        var (stock, parts) = (car.Get<StockCarProperties>(), car.Get<PartKeeperSimple>());
        CarAssembly.InstantiateCarParts(rival.Car, parts, CarAssembly.OwnPart, CarAssembly.OwnPart);
        CarAssembly.InstantiateWheels(car, stock.stockRimID, stock.stockTireSizeID);
        RaceCars.Paint(parts, rival);
        return car;
    }
}
