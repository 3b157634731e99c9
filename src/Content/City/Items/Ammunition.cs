/*
 * Builds the shelf of ammunition, headed by number 200, with one pack for each row in Build. Pack
 * sets the kind of rounds, the pack size and the limit, and Goods.Item adds the rest to the same
 * ShopVariables. Gifts finds 201 to 206 by number, so this shelf has to be built before it.
 */
namespace RooftopRedline.Content;

/// <summary>Rounds, by the pack.</summary>
static class Ammunition
{
    public static SceneObject Build()
    {
        var shelf = Goods.Shelf(200, ItemsTypes.PatronContainer, "ammo", "Ammunition");
        // Each limit is a whole number of packs plus one, as the sum must stay below it: ten packs
        // of 48 make 480, which passes under 481, while 480 + 48 = 528 does not.
        shelf.Add(Pack(201, AmmoTypes.mm9, "Small Change", "Feeds the Gull 9 and the Sewing Machine.", price: 60, rounds: 48, below: 481));
        shelf.Add(Pack(202, AmmoTypes.cal12, "Loose Talk", "Feeds the Doorbell, the Town Crier and the Night Porter.",
            price: 90, rounds: 16, below: 129));
        shelf.Add(Pack(203, AmmoTypes.Magnum357, "Case Law", "Feeds the Magistrate and the Paperweight.", price: 110, rounds: 24, below: 193));
        shelf.Add(Pack(204, AmmoTypes.mm762, "Ferry Tokens", "Feeds the Ferryman. No return tickets.", price: 140, rounds: 60, below: 481));
        shelf.Add(Pack(205, AmmoTypes.NATO556mm, "Fine Print", "Feeds the Surveyor, and the Carousel for as long as it lasts.",
            price: 260, rounds: 150, below: 1501));
        shelf.Add(Pack(206, AmmoTypes.Grenade, "Big Corks", "Feeds the Cork Gun. Keep away from bottles.", price: 450, rounds: 5, below: 26));
        shelf.Add(Pack(207, AmmoTypes.Rocket, "Candles", "Feeds the Birthday. Sold one wish at a time.", price: 420, rounds: 2, below: 13));
        shelf.Add(Pack(208, AmmoTypes.Battery, "Lamp Batteries", "Feeds the Sunlamp. Also several toys.", price: 180, rounds: 36, below: 289));
        shelf.Add(Pack(209, AmmoTypes.HVBattery, "Punctuation", "Feeds the Full Stop.", price: 520, rounds: 8, below: 41));
        return shelf;
    }

    /// <summary>With a new pack he has to stay below the limit.</summary>
    static SceneObject Pack(int id, AmmoTypes type, string name, string description, int price, int rounds, int below)
    {
        // The name of the AmmoTypes member is part of the model's path, as in
        // Pickups/pickup_ammo_mm9, so renaming a member also changes which model is asked for.
        var pack = new GameItemAmmo
        {
            AmmoType = type, ShopVariables = { InstantEquip = true, PerStackAmount = rounds, MaxAmount = below },
            PreviewVariables = Goods.OnCounter($"Pickups/pickup_ammo_{type}"),
        };
        return Goods.Item(pack, id, ItemsTypes.PatronContainer, "ammo", name, description, price);
    }
}
