namespace Game.Cars;

/// <summary>Lights the brake lamps without braking.</summary>
public sealed class BrakeButtonForLight : DrivingButton
{
    protected override void OnPress(bool pressed)
    {
        CarMaterials.SetBrakeMaterial(pressed ? 0.7f : 0);
        TheManager.SetActiveLensFlares(pressed);
    }
}
