/// <summary>Writes down what there is to buy, or forgets it.</summary>
public sealed class TestItemSystem : Component
{
    public void ShowAllItems()
    {
        var items = ItemsManager.Instance.Items;
        World.Log.Message($"{items.Count}", Object);
        foreach (var item in items.Values) World.Log.Message($"name {item.Object.Name} ID {item.ID}", item.Object);
    }

    public void ClearAllItems()
    {
        ItemsManager.Instance.Items.Clear();
        World.Log.Message($"{ItemsManager.Instance.Items.Count}", Object);
    }
}
