namespace Game.GlobalComponent;

/// <summary>Remembers which of the city's hidden things have been found, each of them once and for good.</summary>
public sealed class CollectionPickUpsManager : Component
{
    const string Saved = "Collections";

    public enum CollectionTypes { Qorvin, Velkaro, Zirelle }

    /// <summary>What happens when so many of a set have been found.</summary>
    public sealed record Reward(CollectionTypes collectionType, int count, Action Action);

    public delegate void OnElementTaken(CollectionTypes collection);

    public required SceneObject collectionsContainer;           // of the places where they hide: the saved marks follow their order
    public bool restart;                                        // forgets what was found

    public readonly List<Reward> RewardList = [];
    public Action? OnManagerInitAction;

    public event OnElementTaken? OnElementTakenEvent;

    static readonly PerWorld<CollectionPickUpsManager?> instance = new();
    static readonly CollectionTypes[] all = Enum.GetValues<CollectionTypes>();

    readonly Dictionary<CollectionTypes, int> totalAmmount = [], countAmmount = [];
    readonly Dictionary<SceneObject, ObjectRespawner> pickUpRespawnerDict = [];
    ObjectRespawner[] collectionRespauners = [];
    bool[] collectinBools = [];

    public static CollectionPickUpsManager? Instance => instance.Found;

    public int TotalAmmount(CollectionTypes collection) => totalAmmount[collection];
    public int CountAmmount(CollectionTypes collection) => countAmmount[collection];

    protected override void Created()
    {
        instance.Value = this;
        List<ObjectRespawner> found = [];
        collectionsContainer.FindAllBelow(found);
        collectionRespauners = [.. found];
        if (restart) ResetCollections();
        LoadCollections();
        RefreshAmmount();
        foreach (var (i, place) in collectionRespauners.Index()) Adopt(place, collectinBools[i]);
        AddRevard();
        OnManagerInitAction.Raise();
    }

    /// <summary>Something may lie there already.</summary>
    void Adopt(ObjectRespawner place, bool isTaken)
    {
        place.SetCollectionRespawner();
        if (place.ControlledObject is not { } thing) return;
        if (isTaken) PoolManager.Instance.ReturnToPool(thing);
        else OnPickupCreate(place, thing);
    }

    // ---- what is saved -------------------------------------------------------------------------------------------------

    /// <summary>A new game hides everything again.</summary>
    public static void ClearCollections() => BaseProfile.ClearArray(Saved);

    public void SaveCollections() => BaseProfile.StoreArray(collectinBools, Saved);

    public void ResetCollections()
    {
        collectinBools = new bool[collectionRespauners.Length];
        SaveCollections();
    }

    /// <summary>A mark that can't be read costs that find alone, and so does a new place.</summary>
    public void LoadCollections()
    {
        var marks = BaseProfile.ResolveReadable<bool>(Saved, atLeast: collectionRespauners.Length);
        collectinBools = [.. collectionRespauners.Select((_, i) => marks.ElementAtOrDefault(i) == true)];
    }

    // ---- how many there are --------------------------------------------------------------------------------------------

    public void RefreshAmmount()
    {
        foreach (var collection in all) totalAmmount[collection] = countAmmount[collection] = 0;
        foreach (var (i, place) in collectionRespauners.Index())
        {
            place.SetIsTaken(collectinBools[i]);
            if (ModelOf(place) is not { CollectionType: var collection }) continue;
            totalAmmount[collection]++;
            if (collectinBools[i]) countAmmount[collection]++;
        }
    }

    /// <summary>A weapon may hide here, too. It belongs to no set.</summary>
    static CollectionPickup? ModelOf(ObjectRespawner place) => place.ObjectPrefab?.Prototype.Find<CollectionPickup>();

    public void AddRevard()
    {
        foreach (var collection in (ReadOnlySpan<CollectionTypes>)[CollectionTypes.Zirelle, CollectionTypes.Qorvin, CollectionTypes.Velkaro])
            RewardList.Add(new(collection, totalAmmount[collection], () => Complete(collection)));
    }

    void Complete(CollectionTypes collection)
    {
        if (GameManager.ShowDebugs) World.Log.Message($"You Have Collected All {collection}.", Object);
        GameEventManager.Instance.Event.PickUpCollectionEvent($"{collection}");
    }

    // ---- finding them --------------------------------------------------------------------------------------------------

    /// <summary>It lies in its place now. The same one may have lain elsewhere before.</summary>
    public void OnPickupCreate(ObjectRespawner respawner, SceneObject? pickUp)
    {
        if (pickUp != null) pickUpRespawnerDict[pickUp] = respawner;
    }

    public void ElementWasTaken(SceneObject pickUp)
    {
        if (!pickUpRespawnerDict.TryGetValue(pickUp, out var place)) return;
        collectinBools[Array.IndexOf(collectionRespauners, place)] = true;
        SaveCollections();              // or a crash would leave him its worth and let him find it again
        RefreshAmmount();
        if (ModelOf(place) is not { CollectionType: var collection } model) return;
        string name = model.m_ShowedName.Length > 0 ? model.m_ShowedName : $"{collection}";
        InGameLogManager.Instance.RegisterNewMessage(MessageType.Collect,
            $"You have collected {countAmmount[collection]} / {totalAmmount[collection]} of {name}");
        OnElementTakenEvent?.Invoke(collection);
        foreach (var reward in RewardList)
            if (reward.collectionType == collection && reward.count == countAmmount[collection]) reward.Action();
    }
}
