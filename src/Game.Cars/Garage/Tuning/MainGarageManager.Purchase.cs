/*
 * Sells what the open screen previews. ConfirmationAskCustomization checks the cash and asks;
 * BuyCustomizationYes closes the question and calls ApplyChanges, which checks again, lets
 * StorePreview save under the current car's keys, and only then takes the money. StorePreview
 * chooses by the title of the screen, so a title changed elsewhere must change here too.
 */
namespace Game.Cars;

public sealed partial class MainGarageManager
{
    public void ConfirmationAskCustomization()
    {
        // Cash equal to the price is enough.
        if (Saved.Int(SavedKeys.Cash) < currentCustomizationPrice)
        {
            Refuse(currentCustomizationPrice);
            return;
        }
        buyConfirmationParent1.IsShown = true;
        SetActiveAllButtons(false);
        AskFor(buyPriceLabel, buyBankLabel, currentCustomizationPrice, inDiamonds: false);
    }

    public void BuyCustomizationYes()
    {
        buyConfirmationParent1.IsShown = false;
        ApplyChanges();
    }

    /// <summary>Takes the money for what it could store, and nothing for anything else.</summary>
    public void ApplyChanges()
    {
        // StorePreview has to stay last: it saves and plays a sound, so it may run only when all
        // the other checks have passed. If it returns false, nothing is charged.
        if (!IsCustomising || !IsAtWorkbench || Saved.Int(SavedKeys.Cash) < currentCustomizationPrice || !StorePreview()) return;
        Saved.Add(SavedKeys.Cash, -currentCustomizationPrice);
        TheManager.GetCurrentCarValues(true);
        BackButton();
        closedAt = Clock.RealTime;
    }

    bool StorePreview()
    {
        var picked = tuningColorSetter.color;
        switch (currentCustomizationName)
        {
            case "CAMOUFLAGE VINYLS" or "PLAIN VINYLS" or "COLORFUL VINYLS":
                StoreVinyl(picked);
                return PlayPaint();
            case "WINDOW TINT":
                Store(SavedKeys.CurrentWindowColor, picked);
                return PlayPaint();
            case "LEDS":
                Store(SavedKeys.CurrentCarLedColor, picked);
                Saved.Set(currentCarID + SavedKeys.CurrentCarLedBreath, TheManager.ledBreath);
                // Buying also switches the light on for this car, so OpenLeds finds it bought and
                // lit next time.
                Saved.Set(currentCarID + SavedKeys.CarLedEnabled, 1);
                return PlayInstall();
            case HeadLamps:
                Saved.Set(currentCarID + SavedKeys.CurrentHeadLampBrightness, TheManager.headLampBrightness);
                return PlayInstall();
            case BrakeLamps:
                Saved.Set(currentCarID + SavedKeys.CurrentBrakeLampBrightness, TheManager.brakeLampBrightness);
                return PlayInstall();
            case "TUNING STANCE":
                Saved.Set(currentCarID + SavedKeys.CurrentCamberValue, tuningStanceSetter.Camber);
                Saved.Set(currentCarID + SavedKeys.CurrentSuspensionHeightValue, tuningStanceSetter.Height);
                return PlayInstall();
            case "RIMS" or TireScreen:
                StoreWheels();
                return PlayInstall();
            case HoodScreen:
                Saved.Set(currentCarID + SavedKeys.CurrentHoodID, TheManager.currentHoodID);
                return PlayInstall();
            case SpoilerScreen:
                Saved.Set(currentCarID + SavedKeys.CurrentSpoilerID, TheManager.currentSpoilerID);
                return PlayInstall();
        }
        // The titles of the painted areas come from PaintArea, so they are compared here and not
        // in the switch. Each area has one title for paint and one for metal.
        foreach (var area in PaintArea.All)
        {
            if (currentCustomizationName != area.PaintTitle && currentCustomizationName != area.MetalTitle) continue;
            bool isMetal = currentCustomizationName == area.MetalTitle;
            // An area may have several parts, and all of them get the same finish for one price.
            foreach (string part in area.Parts) StoreFinish(part, isMetal ? tuningColorSetter.colorToSet : picked);
            return PlayPaint();
        }
        // No screen known here was open, so nothing was saved and ApplyChanges leaves the cash
        // alone.
        return false;
    }

    /// <summary>
    /// Keeps alpha as it is, which the light below the car needs for its brightness.
    /// </summary>
    void Store(string key, Colour colour) => Saved.Set(currentCarID + key, colour);

    void StoreFinish(string part, Colour colour)
    {
        // Alpha is forced to 1: a colour picked at 0.4 is saved opaque.
        Store($"Current{part}Color", colour with { A = 1 });
        Saved.Set($"{currentCarID}Current{part}Softness", tuningColorSetter.softness);
        Saved.Set($"{currentCarID}Current{part}Metallic", tuningColorSetter.metallic);
    }

    /// <summary>
    /// Returns true, as PlayInstall does, so that StorePreview can report success in the same line.
    /// </summary>
    bool PlayPaint()
    {
        effectAudioSource.PlayOnce(visualPaintClip);
        return true;
    }

    bool PlayInstall()
    {
        effectAudioSource.PlayOnce(World.Random.Pick(installPartClips), 0.7f);
        return true;
    }
}
