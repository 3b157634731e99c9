using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>One of the car's lights. Everything else goes dim while one looks at it.</summary>
public abstract class LightChange(MainGarageManager garage) : Change(garage)
{
    public override Element[] Tools => [Bench.brightnessSlider];

    protected override void Begin() => Garage.todSky.IsDim = true;

    /// <summary>From 0 to 1, by the slider.</summary>
    public abstract void SetBrightness(float share);

    public override void Leave()
    {
        base.Leave();
        Garage.todSky.IsDim = false;
        CarMaterials.SetBrakeMaterial(CarMaterials.brakeLightsOnDefaultEmmision);
        Cars.UpdateCarLeds();
    }
}
