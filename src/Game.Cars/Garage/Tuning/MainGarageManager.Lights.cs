/*
 * Runs three screens, for the light below the car, the head lamps and the brake lamps, which share
 * OpenLights and one brightness slider. The name of the open screen decides what SetBrightness
 * changes and what StorePreview later saves. Until then a change lives only in TheManager or the
 * colour setter; the switch for a light already paid for is the exception and saves at once.
 * LeaveLights puts the hall and the brake material back.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Coloured light below the car, and how bright its lamps are.</summary>
public sealed partial class MainGarageManager
{
    public Slider brightnessSlider = null!, breathSlider = null!;
    public Element lightsParent = null!;                // where one chooses between them
    public Element ledSwitchParent = null!;
    public Toggle ledSwitch = null!;                    // for whoever has paid for the light below the car

    const string HeadLamps = "HEAD LAMPS", BrakeLamps = "BRAKE LAMPS";
    const float DimmestGlow = 0.2f;                     // of the light below the car

    public void OpenLeds()
    {
        OpenLights("LEDS", 500, new(-130, -4, 0.2f, 1.1f, 5));
        TheManager.carLedMat.Colour = TheManager.ColourOf(SavedKeys.CurrentCarLedColor, Palette.Cyan);
        tuningColorSetter.Begin("carLed", TheManager.carLedMat);
        colorSetterParent.IsShown = breathSlider.IsShown = true;
        // Brightness is kept in the alpha of the colour, so this must wait until Begin has set the
        // colour setter up for the material.
        brightnessSlider.Show(Blend.ShareOf(tuningColorSetter.color.A, DimmestGlow, 1));
        breathSlider.Show(TheManager.ledBreath);
        // A stored colour is the proof of purchase; there is no separate key for it.
        bool isBought = Saved.Text(currentCarID + SavedKeys.CurrentCarLedColor) != "";
        ledSwitchParent.IsShown = isBought;
        ledSwitch.Show(Saved.Int(currentCarID + SavedKeys.CarLedEnabled) == 1);
        // Before it is bought the light is always lit, as a preview. Afterwards the car's own
        // switch decides.
        ShowLeds(!isBought || ledSwitch.Value);
        if (isBought) ShowAsOwned(installedSprite);
        else OfferInstall();
    }

    /// <summary>Whoever has it may drive without it, and pays nothing for that.</summary>
    public void SwitchLeds(bool isLit)
    {
        Saved.Set(currentCarID + SavedKeys.CarLedEnabled, isLit ? 1 : 0);
        ShowLeds(isLit);
    }

    void ShowLeds(bool isLit)
    {
        // A car without this projector skips the step, but its shadow below still changes.
        carKeeper.ledProjector?.IsOn = isLit;
        carKeeper.shadowProjector.Get<GroundProjector>().Alpha = isLit ? ShadeOverLight : GroundProjector.Shade;
    }

    public void OpenHeadLamps() => OpenLamps(HeadLamps, new(-150, -4, 0.2f, 0, 5), TheManager.headLampBrightness);

    /// <summary>They light up as if somebody braked.</summary>
    public void OpenBrakeLamps()
    {
        OpenLamps(BrakeLamps, new(-20, -4, 0.2f, 0, 5), TheManager.brakeLampBrightness);
        // Must follow OpenLamps, since OpenLights sets the brake material back to its default.
        TheManager.SetBrakeMaterial(1);
    }

    void OpenLamps(string name, View view, float brightness)
    {
        OpenLights(name, 200, view);
        // The player may come straight from the light below the car, whose colour, breath and
        // switch mean nothing for lamps.
        colorSetterParent.IsShown = breathSlider.IsShown = ledSwitchParent.IsShown = false;
        UpdateCarLeds();
        brightnessSlider.Show(Blend.ShareOf(brightness, TheManager.DimmestLamp, TheManager.BrightestLamp));
        ShowAsOwned(installedSprite);
    }

    void OpenLights(string name, int price, View view)
    {
        OpenScreen("Leds", name, "Visual", "INSTALL");
        LookAt(view);
        TheManager.SetBrakeMaterial(TheManager.brakeLightsOnDefaultEmmision);
        TheManager.ReadLamps();
        todSky.IsDim = lightsParent.IsShown = brightnessSlider.IsShown = true;
        SetPrice(TheManager.paintPrice(price));
    }

    /// <summary>Of whatever the open screen is about.</summary>
    public void SetBrightness(float share)
    {
        // The slider gives a share from 0 to 1. Lamps spread it between TheManager's limits; the
        // light below the car uses its own range further down.
        float lamp = Blend.Linear(TheManager.DimmestLamp, TheManager.BrightestLamp, share);
        switch (currentCustomizationName)
        {
            case HeadLamps: TheManager.headLampBrightness = lamp; break;
            case BrakeLamps:
                TheManager.brakeLampBrightness = lamp;
                TheManager.SetBrakeMaterial(1);
                break;
            default:
                // Half way gives an alpha of 0.6, that is 0.2 plus half of 0.8, so the lowest
                // setting still glows.
                tuningColorSetter.color = tuningColorSetter.color with { A = Blend.Linear(DimmestGlow, 1, share) };
                tuningColorSetter.ApplyColor();
                break;
        }
    }

    void LeaveLights()
    {
        ReturnFromPicker(brightnessSlider, breathSlider, lightsParent, ledSwitchParent);
        todSky.IsDim = false;
        TheManager.SetBrakeMaterial(TheManager.brakeLightsOnDefaultEmmision);
        UpdateCarLeds();
    }
}
