/*
 * Waits until the item with ItemID is bought, and moves the quest on at once if it is a one-off
 * that the hero owns already. Otherwise TaskStart pays the advance if one is due, then highlights
 * the item and the shop buttons that lead to it. BuyItemEvent and Finished both put these
 * highlights out.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>Buy a certain thing in the shop. The money for it may come along, once.</summary>
public sealed class BuyGameItemTask : BaseTask
{
    public int ItemID;
    public int AddMoneyBeforeStartTask;
    public bool InGems;                             // then the amount is one of gems

    public GameItem? targetItem;

    public override bool MayEndAtOnce => true;      // he owns it already

    public override void TaskStart()
    {
        base.TaskStart();
        targetItem = ItemsManager.Instance.GetItem(ItemID);
        // Only an item with a MaxAmount of 1 can be skipped; one that he may own several times has
        // to be bought anew.
        if (targetItem is { ShopVariables.MaxAmount: 1 } && ShopManager.Instance!.BoughtAlredy(targetItem))
        {
            CurrentQwest.MoveToTask(NextTask);
            return;
        }
        // Whoever gives the quest up and takes it again has had his.
        if (AddMoneyBeforeStartTask > 0 && QwestProfile.TakeAdvance(ItemID)) GiveMoney();
        if (!UIHighlightsManager.InstanceExist) return;
        UIHighlightsManager.Instance.SetTargetItem(targetItem);
        UIHighlightsManager.Instance.ActivateShopButtonsHighlights(true);
    }

    void GiveMoney()
    {
        // Gems are announced and paid as the bare amount. Money is paid with the VIP multiplier,
        // so its message shows the bonus too: 500 at a multiplier of 20 reads "500 + 100".
        string words = InGems ? $"{AddMoneyBeforeStartTask}" : UniversalReward.WithBonus(AddMoneyBeforeStartTask, PlayerInfoType.Money);
        InGameLogManager.Instance.RegisterNewMessage(InGems ? MessageType.Gems : MessageType.Money, words);
        if (InGems) PlayerInfoManager.Gems += AddMoneyBeforeStartTask;
        else PlayerInfoManager.Instance.ChangeInfoValue(PlayerInfoType.Money, AddMoneyBeforeStartTask, useVipMultipler: true);
        PlayerInfoManager.Instance.SaveAllInfoValues();
    }

    /// <summary>
    /// Compares IDs and not objects, and any other purchase leaves the task and its highlights as
    /// they are.
    /// </summary>
    public override void BuyItemEvent(GameItem item)
    {
        if (item.ID != ItemID) return;
        DeactivateHighLights();
        CurrentQwest.MoveToTask(NextTask);
    }

    public override void Finished()
    {
        DeactivateHighLights();
        base.Finished();
    }

    static void DeactivateHighLights()
    {
        if (!UIHighlightsManager.InstanceExist) return;
        var highlights = UIHighlightsManager.Instance;
        highlights.ActivateShopButtonsHighlights(false);
        highlights.SetTargetItem(null);
        highlights.ActivateExitShopButtonsHighlights(true);
    }

    public override StepHint Hint => new(Key.Escape, "Open the shop");
    public override string? Emblem => "bag";
}
