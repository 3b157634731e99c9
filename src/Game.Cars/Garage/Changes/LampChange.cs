/*
 * Sets the brightness of the head lamps or the brake lamps; isBehind picks the texts, the view,
 * the value and the key it is saved under. The slider's share becomes a brightness between
 * DimmestLamp and BrightestLamp and goes straight into CarMaterials, from where Look and Store
 * read it back. Wear fills both values from a car's stored look.
 */
namespace Game.Cars;

/// <summary>How bright the lamps ahead are, or those behind, which light up as if somebody braked.</summary>
public sealed class LampChange : LightChange
{
    readonly bool isBehind;

    public LampChange(MainGarageManager garage, bool isBehind) : base(garage)
    {
        this.isBehind = isBehind;
        (Title, Tab) = isBehind ? ("BRAKE LAMPS", "Brake lamps") : ("HEAD LAMPS", "Head lamps");
        (View, CloseUp) = isBehind ? (new(-20, -4, 0.2f, 0, 5), new(CarPart.BrakeLamps, 3.6f, 0.4f))
            : (new View(-150, -4, 0.2f, 0, 5), new CloseUp(CarPart.HeadLamps, 3.6f, 0.4f));
        Help = "Brighter lamps show more of the road at night, and more of you.";
    }

    public override int Price => Career.paintPrice(200);
    /// <summary>
    /// Whole percents: 1.196 and 1.204 are both 120, so so small a move makes no new look.
    /// </summary>
    protected override object Look => Percent(Brightness);

    float Brightness => isBehind ? CarMaterials.brakeLampBrightness : CarMaterials.headLampBrightness;

    protected override void Begin()
    {
        base.Begin();
        Bench.brightnessSlider.Show(Blend.ShareOf(Brightness, CarMaterials.DimmestLamp, CarMaterials.BrightestLamp));
        // Lights the brake lamps before the slider is touched; LightChange.Leave sets the material
        // back.
        if (isBehind) CarMaterials.SetBrakeMaterial(1);
    }

    public override void SetBrightness(float share)
    {
        float lamp = Blend.Linear(CarMaterials.DimmestLamp, CarMaterials.BrightestLamp, share);
        if (!isBehind)
        {
            CarMaterials.headLampBrightness = lamp;
            return;
        }
        CarMaterials.brakeLampBrightness = lamp;
        CarMaterials.SetBrakeMaterial(1);
    }

    public static void Wear(CarLook car)
    {
        // 1 is for a car that has stored nothing, and the limits are those of the slider.
        CarMaterials.headLampBrightness = car.Number(SavedKeys.CurrentHeadLampBrightness, 1, CarMaterials.DimmestLamp, CarMaterials.BrightestLamp);
        CarMaterials.brakeLampBrightness = car.Number(SavedKeys.CurrentBrakeLampBrightness, 1, CarMaterials.DimmestLamp, CarMaterials.BrightestLamp);
    }

    public override void Store() => Save(isBehind ? SavedKeys.CurrentBrakeLampBrightness : SavedKeys.CurrentHeadLampBrightness, Brightness);
}
