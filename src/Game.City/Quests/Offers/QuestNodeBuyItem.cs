/*
 * Builds a QuestForBuyItem that holds this node's own BuyItemReward object, so a price set later
 * shows in both.
 */
namespace Game.GlobalComponent.Qwest;

public sealed class QuestNodeBuyItem : QwestNode
{
    public BuyItemReward BuyItemReward = new();

    public override Qwest GetTask(List<BaseTask> tasks, int markid)
        => Fill(new QuestForBuyItem([.. tasks]) { buyItemReward = BuyItemReward }, markid);
}
