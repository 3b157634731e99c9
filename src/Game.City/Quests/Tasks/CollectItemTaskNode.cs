/*
 * Holds the settings of a collecting step, which ToPo copies into a new CollectItemsTask.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class CollectItemTaskNode : TaskNode
{
    public int ItemCount;
    public QwestPickupType QwestPickupType;
    public Faction TagetFaction;
    /// <summary>
    /// Goes to both searches, so 2 allows two marks over people and two over things.
    /// </summary>
    public int MarksCount = 2;
    public string MarksTypeNPC = "Kill", MarksTypePickUp = "Pickup";

    public override BaseTask ToPo() => ToPoBase(new CollectItemsTask
    {
        InitialCountToCollect = ItemCount, PickupType = QwestPickupType, TargetFaction = TagetFaction,
        MarksCount = MarksCount, MarksTypeNPC = MarksTypeNPC, MarksTypePickUp = MarksTypePickUp,
    });
}
