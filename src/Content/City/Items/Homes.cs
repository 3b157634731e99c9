/*
 * Makes the homes and one envelope of money, gathered under a single scene object. Home and
 * Envelope each fill a game item with its own settings, mark it HideInShop, and pass it to
 * Goods.Item, which takes the number, texts and price and returns the object that Build lists.
 */
namespace RooftopRedline.Content;

/// <summary>Homes, which pay rent, and what their owner may find in an envelope.</summary>
static class Homes
{
    /// <summary>Ten rents pay for a home, or nobody would wait for them.</summary>
    public static SceneObject Build() => new("Homes")
    {
        Home(931, "Room under the Bells", "Charming. Twelve times at noon.", period: "1:00:00", income: 550, price: 5500),
        Home(932, "Beach Flat", "Sand included.", period: "2:00:00", income: 1200, price: 11500, level: 5),
        Home(933, "Loft at Pier 9", "Cranes for neighbours, ships for curtains.", period: "4:00:00", income: 2000, price: 19000, level: 9),
        Home(934, "Terrace Villa", "Front row. Tonight, as always: the sunset.", period: "8:00:00", income: 3500, price: 32000, level: 13),
        Home(935, "Sky Apartment", "On clear days you can see your rent.", period: "20:00:00", income: 6, gems: 60, level: 17, vip: 1),
        Envelope(),
    };

    /// <summary>
    /// Prices run from about nine to ten times the income: 5500 / 550 is 10, 32000 / 3500 about
    /// 9.1. A home sold for gems leaves price at 0, as 935 does.
    /// </summary>
    static SceneObject Home(int id, string name, string description, string period, int income,
        int price = 0, int gems = 0, int level = 1, int vip = 0)
    {
        var home = new GameItemProperty { Period = period, Income = income, ShopVariables = { HideInShop = true } };
        return Goods.Item(home, id, ItemsTypes.Property, "property", name, description, price, gems, level, vip);
    }

    static SceneObject Envelope()
    {
        // The sum stands here as BonusValue, below as the price, and in words in the description:
        // change all three together.
        var envelope = new GameItemBonus
        {
            BonusType = BonusTypes.Money, BonusValue = 2000, ShopVariables = { HideInShop = true, InstantEquip = true, MaxAmount = 0 },
        };
        return Goods.Item(envelope, 921, ItemsTypes.Money, "money", "Envelope", "Two thousand, and a drawing of you as a bird.", price: 2000);
    }
}
