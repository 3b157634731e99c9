namespace RooftopRedline.Content;

/// <summary>Somebody wants to pay for a thing that he has bought himself the minute before: he gets the money all the same.</summary>
sealed class Refunds : Component
{
    protected override void Started() => GameEventManager.Instance.Began += Pay;

    static void Pay(Qwest quest)
    {
        foreach (var task in quest.TasksList)
        {
            if (task is not BuyGameItemTask { AddMoneyBeforeStartTask: > 0, InGems: false } buy || quest.currentTask == buy) continue;
            if (!ShopManager.Instance!.BoughtAlredy(ItemsManager.Instance.GetItem(buy.ItemID)!) || !QwestProfile.TakeAdvance(buy.ItemID)) continue;
            PlayerInfoManager.Money += buy.AddMoneyBeforeStartTask;
            InGameLogManager.Instance.RegisterNewMessage(MessageType.Money, $"{buy.AddMoneyBeforeStartTask}");
        }
    }
}
