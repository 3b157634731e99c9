/// <summary>Takes off what has no room in a cabin, until the hero has got out.</summary>
public sealed class HideMe : Component
{
    public required SceneObject[] Models;

    bool isHiden;

    protected override void Frame()
    {
        if (PlayerInteractionsManager.Instance is not { } riding || riding.sitInVehicle == isHiden) return;
        isHiden = riding.sitInVehicle;
        foreach (var model in Models) model.IsOn = !isHiden;
    }
}
