namespace Game.Shop;

/// <summary>The signs of the shop.</summary>
public sealed class ShopIcons
{
    public string LockedSlotSprite = "lock";
}
