/*
 * Keeps the progress of one set in step with CollectionPickUpsManager. Init subscribes to it; its
 * init event sets target and count together, and each find of the set then adds one. The count
 * alone completes nothing while the game runs: that is left to PickUpCollectionEvent, and to
 * Started for a set that is already full.
 */
using CollectionTypes = Game.GlobalComponent.CollectionPickUpsManager.CollectionTypes;

/// <summary>Find everything that belongs to one set.</summary>
public abstract class CollectionAchievement(CollectionTypes type) : Achievement
{
    public CollectionTypes collectionType = type;

    public override void Init()
    {
        base.Init();
        if (CollectionPickUpsManager.Instance is not { } finds) return;
        finds.OnManagerInitAction += Count;
        finds.OnElementTakenEvent += OnElementTaken;
    }

    /// <summary>The set may have been complete before there was a reward for it.</summary>
    protected override void Started()
    {
        // Before Count has run the target may still be 0, and 0 >= 0 would complete the
        // achievement at once.
        if (achiveParams is { isDone: false, achiveTarget: > 0 } && achiveParams.achiveCounter >= achiveParams.achiveTarget) AchievComplite();
    }

    void Count()
    {
        var finds = CollectionPickUpsManager.Instance!;
        (achiveParams.achiveTarget, achiveParams.achiveCounter) = (finds.TotalAmmount(collectionType), finds.CountAmmount(collectionType));
    }

    public void OnElementTaken(CollectionTypes type)
    {
        if (type == collectionType) achiveParams.achiveCounter++;
    }

    public override void PickUpCollectionEvent(string collectionName)
    {
        // The name must equal that of the enum member to the letter.
        if (collectionName == $"{collectionType}") AchievComplite();
    }
}
