namespace Game.Cars;

/// <summary>Something to find, once.</summary>
public sealed class ItemProperties : Component
{
    public string itemType = "", itemID = "";

    protected override void Created()
    {
        if (Saved.Int(itemType + itemID) == 1) Object.Destroy();
    }
}
