namespace Game.Items;

/// <summary>Finds every item of the game by its number. They stand below it.</summary>
public sealed class ItemsManager : Component
{
    public bool ShowDebug;

    static readonly PerWorld<ItemsManager?> instance = new();

    bool inited;

    public static ItemsManager Instance => instance.Found!;

    /// <summary>In the order in which they stand.</summary>
    public OrderedDictionary<int, GameItem> Items { get; private set; } = [];

    protected override void Created() => instance.Value = this;

    public void Init()
    {
        if (inited) return;
        instance.Value = this;
        AssembleGameitems();
        inited = true;
    }

    public OrderedDictionary<int, GameItem> AssembleGameitems()
    {
        Items = [];
        List<GameItem> found = [];
        Object.FindAllBelow(found);
        foreach (var item in found)
        {
            AddItem(item);
            item.Init();
        }
        return Items;
    }

    /// <summary>The second one of a number gets a new one, under which no saved game will find it.</summary>
    public bool AddItem(GameItem item)
    {
        string name = item.ShopVariables.Name;
        if (Items.ContainsKey(item.ID))
        {
            if (ShowDebug) World.Log.Warning(name + " - предмет с таким ID уже сеществует. Пытаюсь переполучить ID.", item.Object);
            GenerateID(item);
        }
        if (!Items.TryAdd(item.ID, item))
        {
            if (ShowDebug) World.Log.Error(name + " не добавлен. Предмет с таким ID уже сеществует.", item.Object);
            return false;
        }
        if (ShowDebug) World.Log.Message($"{item.ID} Added item name : {item.Object.Name}", item.Object);
        return true;
    }

    public int GenerateID(GameItem item) => item.ID = int.MinValue + item.Object.Id;

    public GameItem? GetItem(int id)
    {
        if (ShowDebug)
            foreach (var (known, item) in Items) World.Log.Message($"{known} {item.ShopVariables.Name} {!item.IsAlive}");
        return Items.GetValueOrDefault(id);
    }
}
