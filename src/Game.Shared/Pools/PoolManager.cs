using System.Diagnostics.CodeAnalysis;

namespace Game.GlobalComponent;

/// <summary>
/// Everything that appears in play is taken from here and given back: people, cars, shots, sounds. A pool belongs to a template and is
/// known by its name.
/// </summary>
[Order(-95)]
public sealed partial class PoolManager : Component
{
    const int InitialCount = 2, RefillCount = 3;
    const float RefillTime = 0.6f;          // seconds for each object that is made in advance

    static readonly PerWorld<PoolManager?> instance = new();

    readonly Dictionary<string, Pool> pools = [];
    readonly Dictionary<SceneObject, PooledItem> itemsInUse = [];
    readonly List<SceneObject> activeItems = [];            // in the order of taking
    readonly Queue<Pool> fillRequests = [];
    readonly Stack<PooledItem> records = [];
    readonly List<PooledItem> lent = [];                    // for a time: most sounds and sparks, so this must cost no memory
    SlowUpdateProc autoFill = null!;

    public static PoolManager Instance => instance.Needed;
    public static bool InstanceExists => instance.Value.IsAlive;

    public int ItemInUseCount => activeItems.Count;

    protected override void Created()
    {
        if (!instance.Value.IsAlive) instance.Value = this;
        autoFill = new(AutoFill, RefillTime);
        listing = new(ListItemsInUse, ListingTime);
    }

    protected override void Step()
    {
        autoFill.ProceedOnFixedUpdate();
        if (IsDebug) listing.ProceedOnFixedUpdate();
    }

    protected override void Frame()
    {
        for (int i = lent.Count - 1; i >= 0; i--)
        {
            if (i >= lent.Count || lent[i].ReturnAt >= Clock.GameTime) continue;
            var item = lent[i].Item;
            lent.RemoveAt(i);
            ReturnToPool(item);
        }
    }

    /// <summary>Makes a pool in advance. There is one for each name.</summary>
    public void InitPoolingPrefab(Template template, int initialCount = InitialCount) => PoolOf(template, initialCount);

    // ---- taking ------------------------------------------------------------------------------------------------------

    public SceneObject GetFromPool(Template template) => GetFromPool(template, Vector3.Zero, Quaternion.Identity);

    public SceneObject GetFromPool(Template template, Vector3 position, Quaternion rotation)
        => Take(PoolOf(template, InitialCount), position, rotation);

    public T GetFromPool<T>(Template template) where T : class => GetFromPool(template).Get<T>();

    public T GetFromPool<T>(Template template, Vector3 position, Quaternion rotation) where T : class
        => GetFromPool(template, position, rotation).Get<T>();

    /// <summary>Hangs it on another object, at that one's own place.</summary>
    public SceneObject GetFromPool(Template template, SceneObject? parent)
    {
        var item = GetFromPool(template);
        item.SetParent(parent);
        item.Transform.PlaceLocally(Vector3.Zero, Quaternion.Identity);
        return item;
    }

    public T GetFromPool<T>(Template template, SceneObject? parent) where T : class => GetFromPool(template, parent).Get<T>();

    /// <summary>For what play can do without, such as one more sound: false when the pool is empty and may not grow.</summary>
    public bool TryGetFromPool(Template template, Vector3 position, [NotNullWhen(true)] out SceneObject? item)
    {
        var pool = PoolOf(template, InitialCount);
        item = pool.Vacant.Count > 0 || !pool.IsFull ? Take(pool, position, Quaternion.Identity) : null;
        return item != null;
    }

    /// <summary>From a pool that is there already.</summary>
    public SceneObject GetFromPoolNotInitable(string poolName, Vector3 position, Quaternion rotation)
        => Take(pools.GetValueOrDefault(poolName) ?? throw Missing(poolName), position, rotation);

    SceneObject Take(Pool pool, Vector3 position, Quaternion rotation)
    {
        if (pool.Vacant.Count == 0) Fill(pool);
        if (pool.Vacant.Count == 0) throw Missing(pool.Prefab.Name);
        var item = pool.Vacant[^1];
        pool.Vacant.RemoveAt(pool.Vacant.Count - 1);
        item.SetParent(null, keepWorldPose: false);
        item.Transform.Place(position, rotation);
        var record = records.Count > 0 ? records.Pop() : new();
        (record.Item, record.Pool) = (item, pool);
        record.TakenAt = Clock.GameTime;
        itemsInUse.Add(item, record);
        activeItems.Add(item);
        pool.ItemsInUse++;
        if (pool.Vacant.Count == 0) AskToFill(pool);
        item.IsOn = true;
        for (int i = 0; i < item.Components.Count; i++) (item.Components[i] as IInitable)?.Init();
        return item;
    }

    // ---- giving back -------------------------------------------------------------------------------------------------

    public bool ReturnToPool(Component? component) => component.IsAlive && ReturnToPool(component.Object);

    /// <summary>False for an object that never came from here: its owner destroys it.</summary>
    public bool ReturnToPool(SceneObject? item)
    {
        if (!item.IsAlive) return false;
        if (!itemsInUse.TryGetValue(item, out var record)) return item.IsWithin(Object);
        record.RunEvents(item, World.Log);
        // An event may have given it back itself.
        if (!itemsInUse.Remove(item)) return true;
        activeItems.Remove(item);
        item.IsOn = false;
        record.Pool.ItemsInUse--;
        for (int i = 0; i < item.Components.Count; i++) (item.Components[i] as IInitable)?.DeInit();
        record.Pool.Park(item);
        if (record.ReturnAt != null) lent.Remove(record);
        record.Clear();
        records.Push(record);
        return true;
    }

    public bool ReturnToPoolWithDelay(Component? component, float timeDelay)
        => component.IsAlive && ReturnToPoolWithDelay(component.Object, timeDelay);

    /// <summary>Ends this use only: whoever gives it back earlier ends the wait as well.</summary>
    public bool ReturnToPoolWithDelay(SceneObject? item, float timeDelay)
    {
        if (item == null || !itemsInUse.TryGetValue(item, out var record)) return false;
        if (record.ReturnAt == null) lent.Add(record);
        record.ReturnAt = Clock.GameTime + timeDelay;
        return true;
    }

    /// <summary>Calls back once, just before the object goes back. Who asked last is called first.</summary>
    public bool AddBeforeReturnEvent(SceneObject? item, Action<SceneObject> poolEvent)
    {
        if (item == null || !itemsInUse.TryGetValue(item, out var record)) return false;
        record.Add(poolEvent);
        return true;
    }

    public bool AddBeforeReturnEvent(Component? component, Action<SceneObject> poolEvent)
        => component.IsAlive && AddBeforeReturnEvent(component.Object, poolEvent);

    // ---- asking ------------------------------------------------------------------------------------------------------

    public Template? PrefabOf(SceneObject? pooledObject)
        => pooledObject != null && itemsInUse.TryGetValue(pooledObject, out var record) ? record.Pool.Prefab : null;

    /// <summary>Fills the array with what is in use, the oldest first.</summary>
    public int GetItemInUse<T>(T[] items) where T : class
    {
        int count = 0;
        for (int i = 0; i < activeItems.Count && count < items.Length; i++)
            if (activeItems[i].Find<T>() is { } found) items[count++] = found;
        return count;
    }

    // ---- filling -----------------------------------------------------------------------------------------------------

    Pool PoolOf(Template template, int initialCount)
    {
        if (pools.TryGetValue(template.Name, out var known)) return known;
        if (template.Name.Contains("(Clone)")) throw new InvalidOperationException("Prefab based objects are only allowed");
        var pool = new Pool(template, Object.Add(new SceneObject(template.Name + "_Pool")));
        for (int i = 0; i < initialCount; i++) pool.Make();
        pools.Add(template.Name, pool);
        return pool;
    }

    /// <summary>One object at a time, so that no frame pays for many.</summary>
    bool Fill(Pool pool)
    {
        if (pool.ItemsInUse >= Pool.MaximumCount)
            World.Log.Warning($"PoolManager: pool, named {pool.Prefab.Name} exceed maximum object count {Pool.MaximumCount}");
        if (pool.IsFull) return false;
        pool.Make();
        return true;
    }

    void AskToFill(Pool pool)
    {
        if (pool.ToFillCount == 0) fillRequests.Enqueue(pool);
        pool.ToFillCount += RefillCount;
    }

    /// <summary>A full pool lets the others go on, and so does one that has got back what it lacked.</summary>
    void AutoFill()
    {
        if (!fillRequests.TryPeek(out var pool)) return;
        pool.ToFillCount = pool.Vacant.Count < RefillCount && !pool.IsFull && Fill(pool) ? pool.ToFillCount - 1 : 0;
        if (pool.ToFillCount == 0) fillRequests.Dequeue();
    }

    static InvalidOperationException Missing(string pool) => new("No such pool named " + pool);
}
