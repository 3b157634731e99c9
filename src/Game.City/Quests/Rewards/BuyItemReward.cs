namespace Game.GlobalComponent.Qwest;

/// <summary>The chance, at the end of a spontaneous quest, to buy what it was about for less. It is always paid in money.</summary>
public sealed class BuyItemReward
{
    const int MoneyForAGemOfVehicle = 500, MoneyForAGemOfWeapon = 2000;

    public bool isBuyRewardActive;
    public bool rewardIsACarNotAWeapon;
    public int price;                       // of the offer that is shown

    GameItem? Item => rewardIsACarNotAWeapon ? StartSpontaiousQuest.Instance.rewardItemCar : StartSpontaiousQuest.Instance.rewardItemWeapon;

    public int takeRewardId() => Item?.ID ?? 0;

    public bool IsHaveBuyReward() => ItemsManager.Instance.GetItem(takeRewardId()) != null;

    /// <summary>When the offer is shown.</summary>
    public void SetPrice()
    {
        var terms = Item!.ShopVariables;
        price = (int)MathF.Round(terms.price * StartSpontaiousQuest.Instance.discountValue);
        if (terms.gemPrice) price *= rewardIsACarNotAWeapon ? MoneyForAGemOfVehicle : MoneyForAGemOfWeapon;
    }

    /// <summary>What he has bought elsewhere meanwhile costs nothing a second time.</summary>
    public void BuyItem()
    {
        if (Item is not { } item || PlayerInfoManager.Money < price || ShopManager.Instance!.BoughtAlredy(item)) return;
        PlayerInfoManager.Money -= price;
        var news = GameEventManager.Instance.Event;
        news.GetShopEvent();
        news.BuyItemEvent(item);
        ShopManager.Instance.Give(item, onBuy: true);
    }
}
