/*
 * Sets the car's boost input on press and release, and starts the burning effects only if tank and
 * gas pedal allow it.
 */
namespace Game.Cars;

/// <summary>Lets nitro burn while it is held.</summary>
public sealed class NOSButton : DrivingButton
{
    public bool pressed;

    const float Boost = 1.51f, LeastTank = 10, LeastGas = 0.5f;

    static readonly PerWorld<float> extra = new();

    /// <summary>More of it, for all buttons.</summary>
    public static float extraNos { get => extra.Value; set => extra.Value = value; }

    protected override void OnPress(bool pressed)
    {
        this.pressed = pressed;
        Car.boostInput = pressed ? extraNos + Boost : 1;
        bool burns = pressed && Car.NoS > LeastTank && Car.gasInput > LeastGas;
        // A press that can't burn leaves the effects as they are, while a release goes on and
        // switches them off.
        if (burns) TheManager.lastFov = TheManager.mainGamePlayCam.FieldOfView;
        else if (pressed) return;
        TheManager.boosting = burns;
        TheManager.nosLightEffectParent?.IsOn = burns;
    }
}
