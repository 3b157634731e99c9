namespace RooftopRedline.Content;

/// <summary>Drives on into the garage and opens the right page there.</summary>
sealed class ShopVisit(Action<MainGarageManager> open) : Component
{
    const float DoorOpens = 0.5f;           // seconds: before the page is seen

    protected override void Created() => Object.OutliveScenes();

    protected override void Started() => World.Scenes.Load("MainGarage");

    protected override void Frame()
    {
        if (MainGarageManager.instance is not { } garage) return;
        IsOn = false;
        garage.After(DoorOpens, () => open(garage));
        Object.Destroy();
    }
}
