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

    public override int Price => TheManager.paintPrice(200);
    protected override object Look => Percent(Brightness);

    float Brightness => isBehind ? TheManager.brakeLampBrightness : TheManager.headLampBrightness;

    protected override void Begin()
    {
        base.Begin();
        Bench.brightnessSlider.Show(Blend.ShareOf(Brightness, TheManager.DimmestLamp, TheManager.BrightestLamp));
        if (isBehind) TheManager.SetBrakeMaterial(1);
    }

    public override void SetBrightness(float share)
    {
        float lamp = Blend.Linear(TheManager.DimmestLamp, TheManager.BrightestLamp, share);
        if (!isBehind)
        {
            TheManager.headLampBrightness = lamp;
            return;
        }
        TheManager.brakeLampBrightness = lamp;
        TheManager.SetBrakeMaterial(1);
    }

    public static void Wear(CarLook car)
    {
        TheManager.headLampBrightness = car.Number(SavedKeys.CurrentHeadLampBrightness, 1, TheManager.DimmestLamp, TheManager.BrightestLamp);
        TheManager.brakeLampBrightness = car.Number(SavedKeys.CurrentBrakeLampBrightness, 1, TheManager.DimmestLamp, TheManager.BrightestLamp);
    }

    public override void Store() => Save(isBehind ? SavedKeys.CurrentBrakeLampBrightness : SavedKeys.CurrentHeadLampBrightness, Brightness);
}
