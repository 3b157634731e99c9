namespace Game.Cars;

/// <summary>Something to find, once.</summary>
public sealed class ItemProperties : Component
{
    public string itemType = "", itemID = "";

    string Key => SavedKeys.ItemFound(itemType, itemID);

    public void Take() => Saved.Set(Key, 1);

    protected override void Created()
    {
        if (Saved.Int(Key) != 1) return;
        Object.IsOn = false;                // at once, or a car that begins there would take it anew
        Object.Destroy();
    }
}
