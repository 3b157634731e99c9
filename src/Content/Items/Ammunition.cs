/*
 * Builds one item for each kind of ammunition, sold by the pack. Build holds the table of prices
 * and amounts; Pack turns a row into an object whose shop entry carries the size of a pack and the
 * limit.
 */
namespace RooftopRedline.Content;

/// <summary>Rounds, by the pack.</summary>
static class Ammunition
{
    /// <summary>
    /// Each limit is a whole number of packs and one round more. Small Change: 10 * 48 = 480, so
    /// 481; Big Corks: 5 * 5 = 25, so 26. Whoever changes the rounds has to work out the limit
    /// again, or the last pack no longer fills up to it.
    /// </summary>
    public static SceneObject Build() => new("Ammunition")
    {
        Pack(201, AmmoTypes.mm9, "Small Change", price: 60, rounds: 48, most: 481, "Feeds the Gull 9 and the Sewing Machine."),
        Pack(202, AmmoTypes.cal12, "Loose Talk", price: 90, rounds: 16, most: 129, "Feeds the Doorbell, the Town Crier and the Night Porter."),
        Pack(203, AmmoTypes.Magnum357, "Case Law", price: 110, rounds: 24, most: 193, "Feeds the Magistrate and the Paperweight."),
        Pack(204, AmmoTypes.mm762, "Ferry Tokens", price: 140, rounds: 60, most: 481, "Feeds the Ferryman. No return tickets."),
        Pack(205, AmmoTypes.NATO556mm, "Fine Print", price: 260, rounds: 150, most: 1501, "Feeds the Surveyor, and the Carousel for as long as it lasts."),
        Pack(206, AmmoTypes.Grenade, "Big Corks", price: 450, rounds: 5, most: 26, "Feeds the Cork Gun. Keep away from bottles."),
        Pack(207, AmmoTypes.Rocket, "Candles", price: 420, rounds: 2, most: 13, "Feeds the Birthday. Sold one wish at a time."),
        Pack(208, AmmoTypes.Battery, "Lamp Batteries", price: 180, rounds: 36, most: 289, "Feeds the Sunlamp. Also several toys."),
        Pack(209, AmmoTypes.HVBattery, "Punctuation", price: 520, rounds: 8, most: 41, "Feeds the Full Stop."),
    };

    /// <summary>One round less than the most that he can have: a pack has to fit in below it.</summary>
    static SceneObject Pack(int id, AmmoTypes type, string name, int price, int rounds, int most, string description) => new(name)
    {
        new GameItemAmmo
        {
            // The name serves the object and the shop alike, and every pack has the same icon.
            ID = id, Type = ItemsTypes.PatronContainer, AmmoType = type,
            ShopVariables = new() { Name = name, ItemIcon = "ammo", Description = description, price = price, InstantEquip = true, MaxAmount = most, PerStackAmount = rounds },
        },
    };
}
