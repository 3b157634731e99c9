/*
 * Makes two scene objects that each hold a bonus item and the SlotLock for the place it opens,
 * with no shelf heading above them and the items hidden in the shop.
 */
namespace RooftopRedline.Content;

/// <summary>Room for more weapons. Each one opens a slot of the hero's row.</summary>
public static class Holsters
{
    public const int Second = 911, LongCoat = 912;

    const int FirstForSale = 5;                 // in his row

    public static SceneObject Build() => new("Holsters")
    {
        Slot(Second, 1, "Second Holster", "One more weapon slot. Room for another opinion.", gems: 12),
        Slot(LongCoat, 2, "Long Coat", "One more weapon slot. Don't ask what the lining costs.", gems: 32),
    };

    static SceneObject Slot(int id, int value, string name, string description, int gems)
    {
        var slot = new GameItemBonus
        {
            BonusType = BonusTypes.WeaponSlot, BonusValue = value, ShopVariables = { HideInShop = true, InstantEquip = true },
        };
        var item = Goods.Item(slot, id, ItemsTypes.Bonus, "lock", name, description, gems: gems);
        // Value counts from 1, so 1 is taken off: the Second Holster gets 5 + 1 - 1 = 5 and the
        // Long Coat 5 + 2 - 1 = 6.
        item.Add(new SlotLock { Slot = FirstForSale + value - 1 });
        return item;
    }
}
