namespace Game.Cars;

/// <summary>Something to find, once.</summary>
public sealed class ItemProperties : Component
{
    public string itemType = "", itemID = "";

    protected override void Created()
    {
        if (Saved.Int(itemType + itemID) != 1) return;
        Object.IsOn = false;                // at once, or a car that begins there would take it anew
        Object.Destroy();
    }
}
