namespace Game.PickUps;

/// <summary>A taste of what the shop sells: one charge of it, at once.</summary>
public sealed class PowerUpPickup : PickUp
{
    public int GameItemId;

    public override void TakePickUp()
    {
        if (PlayerInteractionsManager.Instance.inVehicle) return;
        if (ItemsManager.Instance.GetItem(GameItemId) is not GameItemPowerUp { isActive: false, HasRoom: true } item) return;
        Tell(MessageType.Item, item.ShopVariables.Name);
        base.TakePickUp();
        item.Lend();
    }
}
