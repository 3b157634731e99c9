namespace Game.Shop;

/// <summary>Stands for an item on the shop's screen.</summary>
public abstract class ShopElement : Component
{
    public GameItem GameItem = null!;

    public abstract void OnClick();
}
