namespace RooftopRedline.Content;

/// <summary>An arrow over the car leads to the next gate, also when that is behind a house.</summary>
public sealed class GatePointer : Component
{
    protected override void Enabled() => TheManager.menuController.InstantiateNavArrow(Transform, TheManager.carObject.Transform);

    protected override void Disabled() => TheManager.menuController.navArrow?.Destroy();
}
