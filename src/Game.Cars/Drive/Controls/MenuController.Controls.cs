namespace Game.Cars;

// Pedals, wheel and switches.
public sealed partial class MenuController
{
    /// <summary>Nothing is pressed any more.</summary>
    public void ResetCarInputs()
    {
        kervController.gasInput = kervController.brakeInput = kervController.steerInput = kervController.handbrakeInput = 0;
        kervController.boostInput = 1;
    }
}
