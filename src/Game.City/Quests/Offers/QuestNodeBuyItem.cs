namespace Game.GlobalComponent.Qwest;

public sealed class QuestNodeBuyItem : QwestNode
{
    public BuyItemReward BuyItemReward = new();

    public override Qwest GetTask(List<BaseTask> tasks, int markid)
        => new QuestForBuyItem(base.GetTask(tasks, markid)) { TasksList = [.. tasks], currentTask = tasks[0], buyItemReward = BuyItemReward };
}
