/*
 * Sells the light under the car and switches it. Begin dims the sky through the base class, hands
 * carLedMat to the mixer, sets the sliders, and shows the switch only if a glow colour is stored.
 * Store writes colour and breath and marks the light as on, while Switch stores only whether it is
 * lit, outside any purchase. Wear fills the same material and breath from a car's stored look.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Coloured light below the car.</summary>
public sealed class GlowChange : LightChange
{
    public Slider breathSlider = null!;
    public Element ledSwitchParent = null!;
    public Toggle ledSwitch = null!;                    // for whoever has paid for it

    const float DimmestGlow = 0.2f;

    public GlowChange(MainGarageManager garage) : base(garage)
    {
        (Title, Tab, View) = ("LEDS", "Underglow", new(-130, -4, 0.2f, 1.1f, 5));
        Help = "Light for the ground below the car. It costs no speed, and everybody knows who is coming.";
    }

    public override Element[] Tools => [Bench.colorSetterParent, Bench.brightnessSlider, breathSlider];
    public override int Price => Career.paintPrice(500);
    protected override object Look => (CarMaterials.carLedMat.Colour.Packed, Percent(CarMaterials.ledBreath));
    /// <summary>
    /// A stored colour is the sign of a glow that the car has. Without one Open remembers null, so
    /// IsOnCar is false even for the colour the tools begin with.
    /// </summary>
    protected override bool BeginsWithOwn => Saved.Text(Cars.currentCarID + SavedKeys.CurrentCarLedColor) != "";

    protected override void Begin()
    {
        base.Begin();
        Mixed.Begin("carLed", CarMaterials.carLedMat);
        Bench.brightnessSlider.Show(Blend.ShareOf(Mixed.color.A, DimmestGlow, 1));
        breathSlider.Show(CarMaterials.ledBreath);
        ledSwitchParent.IsShown = BeginsWithOwn;
        ledSwitch.Show(Saved.Int(Cars.currentCarID + SavedKeys.CarLedEnabled) == 1);
        // A car without a glow is lit for the preview; one that has it follows its switch.
        Cars.ShowLeds(!BeginsWithOwn || ledSwitch.Value);
    }

    /// <summary>Whoever has it may drive without it, and pays nothing for that.</summary>
    public void Switch(bool isLit)
    {
        Saved.Set(Cars.currentCarID + SavedKeys.CarLedEnabled, isLit ? 1 : 0);
        Cars.ShowLeds(isLit);
    }

    public override void Reveal()
    {
        ledSwitch.Show(true);
        Cars.ShowLeds(true);
    }

    public override void SetBrightness(float share)
    {
        // The alpha of the colour carries the brightness: share 0.5 gives 0.2 + 0.8 * 0.5 = 0.6,
        // and share 0 still leaves 0.2.
        Mixed.color = Mixed.color with { A = Blend.Linear(DimmestGlow, 1, share) };
        Mixed.ApplyColor();
    }

    public static void Wear(CarLook car)
    {
        CarMaterials.carLedMat.Colour = car.Colour(SavedKeys.CurrentCarLedColor, Palette.Cyan);
        CarMaterials.ledBreath = car.Number(SavedKeys.CurrentCarLedBreath, 0);
    }

    public override void Store()
    {
        Save(SavedKeys.CurrentCarLedColor, Mixed.color);
        Save(SavedKeys.CurrentCarLedBreath, CarMaterials.ledBreath);
        Saved.Set(Cars.currentCarID + SavedKeys.CarLedEnabled, 1);
    }

    public override void Leave()
    {
        base.Leave();
        ledSwitchParent.IsShown = false;
    }
}
