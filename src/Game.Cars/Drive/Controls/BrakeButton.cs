/*
 * Turns each change of the press that DrivingButton reports into full brake or none, and moves the
 * pedal, lamps and flares along with it.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The brake, with its lamps.</summary>
public sealed class BrakeButton : DrivingButton
{
    public Element? brakeSpritePivot;       // the pedal's picture

    protected override void OnPress(bool pressed)
    {
        Push(brakeSpritePivot, pressed);
        Car.brakeInput = pressed ? 1 : 0;
        CarMaterials.SetBrakeMaterial(pressed ? 1 : CarMaterials.brakeLightsOnDefaultEmmision);
        TheManager.SetActiveLensFlares(pressed);
    }
}
