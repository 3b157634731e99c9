/*
 * Keeps the found marks of the collection pickups on their respawners and in the saved profile.
 * Created copies the saved marks onto the respawners; ElementWasTaken sets a new one, saves them
 * all, reports the progress and then raises the event. The marks are matched by position alone, so
 * reordering the respawners would assign old marks to other places.
 */
namespace Game.GlobalComponent;

/// <summary>Remembers which of the city's hidden things have been found.</summary>
public sealed class CollectionPickUpsManager : Component
{
    const string Saved = "Collections";

    public enum CollectionTypes { Qorvin, Velkaro, Zirelle }

    public ObjectRespawner[] collectionRespauners = [];     // in the order of the saved marks

    public delegate void OnElementTaken(CollectionTypes collection);

    public event OnElementTaken? OnElementTakenEvent;

    static readonly PerWorld<CollectionPickUpsManager?> instance = new();

    public static CollectionPickUpsManager? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        // Marks of another length are ignored as a whole: 10 saved marks for 12 respawners leave
        // each IsTaken as it was.
        if (BaseProfile.ResolveArray<bool>(Saved) is not { } found || found.Length != collectionRespauners.Length) return;
        for (int i = 0; i < found.Length; i++) collectionRespauners[i].IsTaken = found[i];
    }

    public (int Taken, int Total) Count(CollectionTypes collection)
    {
        int taken = 0, total = 0;
        foreach (var element in collectionRespauners)
        {
            // The kind is read from the template, so things that are taken or not laid out at
            // present are counted too.
            if (element.ObjectPrefab.Prototype.Get<CollectionPickup>().CollectionType != collection) continue;
            total++;
            if (element.IsTaken) taken++;
        }
        return (taken, total);
    }

    /// <summary>Kept at once, as the money for it is.</summary>
    public void ElementWasTaken(CollectionPickup pickup)
    {
        // The pickup is found by the object its respawner holds, so this must run before the
        // object is returned to the pool and the respawner lets go of it.
        if (Array.Find(collectionRespauners, element => element.ControlledObject == pickup.Object) is not { } element) return;
        // Marked before saving and counting, so both include this find; it also keeps the
        // respawner from laying the thing out again.
        element.IsTaken = true;
        BaseProfile.StoreArray<bool>([.. collectionRespauners.Select(static element => element.IsTaken)], Saved);
        var (taken, total) = Count(pickup.CollectionType);
        InGameLogManager.Instance?.RegisterNewMessage(MessageType.Collect, $"You have collected {taken} / {total} of {pickup.m_ShowedName}");
        OnElementTakenEvent?.Invoke(pickup.CollectionType);
    }
}
