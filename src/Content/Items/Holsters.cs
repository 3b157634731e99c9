/*
 * Builds the two bonus items that add weapon slots, priced in gems and kept out of the shop's
 * list.
 */
namespace RooftopRedline.Content;

/// <summary>Room for more weapons. Each one opens a slot of the hero's row.</summary>
public static class Holsters
{
    /// <summary>
    /// The ids have to follow each other, since the bonus is counted from them.
    /// </summary>
    public const int Second = 911, LongCoat = 912;

    public static SceneObject Build() => new("Holsters")
    {
        Slot(Second, "Second Holster", gems: 12, "One more weapon slot. Room for another opinion."),
        Slot(LongCoat, "Long Coat", gems: 32, "One more weapon slot. Don't ask what the lining costs."),
    };

    static SceneObject Slot(int id, string name, int gems, string description) => new(name)
    {
        new GameItemBonus
        {
            // Second gives 911 - 911 + 1 = 1, LongCoat 912 - 911 + 1 = 2.
            ID = id, Type = ItemsTypes.Bonus, BonusType = BonusTypes.WeaponSlot, BonusValue = id - Second + 1,
            ShopVariables = new() { Name = name, ItemIcon = "lock", Description = description, price = gems, gemPrice = true, HideInShop = true, InstantEquip = true },
        },
    };
}
