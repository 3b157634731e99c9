/*
 * Builds the VIP levels 0 to 5 as bonus items. Level uses its number twice, as the BonusValue and
 * as the index into Numbers that gives the item its id, so level 3 becomes item 903. A further
 * level needs its own entry in Numbers, or the lookup throws.
 */
namespace RooftopRedline.Content;

/// <summary>How the city greets the hero: the VIP levels.</summary>
static class Memberships
{
    /// <summary>By their level.</summary>
    public static readonly int[] Numbers = [900, 901, 902, 903, 904, 905];

    public static SceneObject Build() => new("Memberships")
    {
        Level(0, "Guest", "Everyone starts at the door.", gems: 0),
        Level(1, "Regular", "They know what you order.", gems: 12),
        Level(2, "Good Customer", "They stop counting the olives.", gems: 25),
        Level(3, "Friend of the House", "Your photograph hangs by the till.", gems: 45),
        Level(4, "Almost Family", "You get asked to carry chairs.", gems: 70),
        Level(5, "Has a Key", "Lock up when you leave.", gems: 100),
    };

    static SceneObject Level(int level, string name, string description, int gems)
    {
        var membership = new GameItemBonus
        {
            BonusType = BonusTypes.VIP, BonusValue = level, ShopVariables = { HideInShop = true, InstantEquip = true },
        };
        var item = Goods.Item(membership, Numbers[level], ItemsTypes.Bonus, "star", name, description, gems: gems);
        // Written after Goods.Item, so this value stands last. It has to hold for level 0 too,
        // which is passed with 0 gems.
        membership.ShopVariables.gemPrice = true;           // the first one is free
        return item;
    }
}
