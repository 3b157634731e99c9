namespace Game.Shop;

/// <summary>Puts what the hero owns to use when the city begins, one thing after the other.</summary>
public sealed class ShopManager : Component
{
    protected override void Created()
    {
        ItemsManager.Instance.Init();
        PlayerStoreProfile.LoadLoadout();
        PlayerAbilityManager.LoadAbilities();
        PlayerAbilityManager.EnableEbilities();
    }
}
