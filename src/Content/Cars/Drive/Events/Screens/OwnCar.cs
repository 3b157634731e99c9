using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The car that one drives, with all that was done to it, as the card of a won event shows it.</summary>
sealed class OwnCar() : PartPortrait(760, 330)
{
    protected override (SceneObject, Colour, Vector3, Vector3) Build()
    {
        string id = TheManager.currentCarID;
        var car = World.Assets.Get<Template>($"CarPartsSimple/{id}_PartsSimple").Build();
        car.Add(OwnCars.Stock(ShowroomTable.Current.Cars.First(plan => plan.CarID == id)));
        TheManager.InstantiateCarParts(id, car.Get<PartKeeperSimple>());
        TheManager.InstantiateWheels(car);
        return (car, Palette.Amber, new(4, 2.1f, 5.7f), new(0, 0.75f, 0));
    }
}
