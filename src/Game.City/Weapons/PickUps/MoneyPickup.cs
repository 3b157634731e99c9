/*
 * Pays the hero a random sum; the log shows it before any VIP multiplier is applied.
 */
namespace Game.PickUps;

public sealed class MoneyPickup : PickUp
{
    public override void TakePickUp()
    {
        int amount = World.Random.Whole(PickUpManager.MinMoney, PickUpManager.MaxMoney);
        Tell(MessageType.Money, $"{amount}");
        PlayerInfoManager.Instance.ChangeInfoValue(PlayerInfoType.Money, amount, useVipMultipler: true);
        base.TakePickUp();
    }
}
