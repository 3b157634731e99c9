/*
 * Holds the settings of a purchase step, which ToPo copies unchanged into a new BuyGameItemTask.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class BuyGameItemTaskNode : TaskNode
{
    public int AddMoneyBeforeStartTask, ItemID;
    public bool InGems;

    public override BaseTask ToPo()
        => ToPoBase(new BuyGameItemTask { AddMoneyBeforeStartTask = AddMoneyBeforeStartTask, ItemID = ItemID, InGems = InGems });
}
