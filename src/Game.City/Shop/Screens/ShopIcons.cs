namespace Game.Shop;

/// <summary>Signs, words and colours that the shop uses everywhere.</summary>
public sealed class ShopIcons
{
    public string Money = "money", Gems = "gem", LockedSlotSprite = "lock";
    public Colour MoneyColor = Colour.FromHex(0xD49A3A), GemColor = Colour.FromHex(0x2E86A6);
    public Colour AvailablePriceColor = Colour.FromHex(0xF4F1EA), NotAvailablePriceColor = Colour.FromHex(0xF4F1EA) with { A = 0.5f };
    public string Equip = "EQUIP", Unequip = "UNEQUIP";
}
