namespace Game.GlobalComponent.Qwest;

/// <summary>A quest that ends with the chance to buy what it was about.</summary>
public sealed class QuestForBuyItem : Qwest
{
    const string Header = "We are offering you the following goods:";

    public BuyItemReward buyItemReward = new();

    public QuestForBuyItem() { }

    public QuestForBuyItem(BaseTask[] tasksList) : base(tasksList) { }

    /// <summary>The offer follows only when a task asks for the next one here, which those of these quests do.</summary>
    public new void MoveToTask(BaseTask? task)
    {
        base.MoveToTask(task);
        if (task == null && buyItemReward.isBuyRewardActive) UIGame.Instance?.questCompleteUI?.ShowBuyItemPanel(Header, buyItemReward);
    }

    internal static void GoOnFrom(BaseTask task)
    {
        if (task.CurrentQwest is QuestForBuyItem quest) quest.MoveToTask(task.NextTask);
        else task.CurrentQwest.MoveToTask(task.NextTask);
    }
}
