using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Rims and tyres are tried on together: the larger the rim, the flatter its tyre.</summary>
public abstract class WheelChange : PartChange
{
    const float SettlingSpeed = 0.55f;                  // metres per second by which the car drops onto its new wheels

    protected WheelChange(MainGarageManager garage) : base(garage)
        => (View, CloseUp) = (new(-130, -4.5f, 0.2f, 0, 5), new(CarPart.Wheel, 1.6f, 0.08f, 28));

    protected override object Look => (TheManager.currentRimID, TheManager.currentTireSizeID);

    protected override void Begin() => CarAssembly.GetCurrentCarValues(false);

    /// <summary>They come with a turn, and the springs feel them.</summary>
    public override void ShowEntry()
    {
        var car = TheManager.carObject;
        CarAssembly.InstantiateWheels(car);
        car.Get<WheelsInView>().Turn();
        car.Get<Body>().Velocity -= Vector3.UnitY * SettlingSpeed;
    }

    public override void Store()
    {
        Save(SavedKeys.CurrentRimID, TheManager.currentRimID);
        Save(SavedKeys.CurrentTireSizeID, TheManager.currentTireSizeID);
    }
}
