/*
 * Builds the shelf of packs and lessons, headed by number 800. Packs hold items that already stand
 * on other shelves, so Goods.Build calls this after those are in place and hands over the whole
 * tree. Pack and Lesson both go through OnCounter for the preview and the limit, then through
 * Goods.Item for the terms.
 */
namespace RooftopRedline.Content;

/// <summary>Several things at once, and lessons.</summary>
static class Gifts
{
    /// <summary>Packs hold things from the shelves before.</summary>
    public static SceneObject Build(SceneObject shelves)
    {
        List<GameItem> known = [];
        // Collected before the gifts are added to the tree, so a pack can hold neither another
        // gift nor anything from Holsters, Memberships or Homes, which come later.
        shelves.FindAllBelow(known, alsoInactive: true);
        var shelf = Goods.Shelf(800, ItemsTypes.Bonus, "gift", "Gifts");
        shelf.Add(Pack(801, "Picnic Basket", "Small Change, Loose Talk and Case Law. The cake is a rumour.",
            price: 200, level: 1, Things(201, 202, 203), look: "Pickups/PicnicBasket"));
        shelf.Add(Pack(802, "Long Weekend", "Ferry Tokens, Fine Print and Big Corks. Pack light.", price: 680, level: 7, Things(204, 205, 206)));
        shelf.Add(Pack(803, "Sunday Best", "Jacket, trousers, hat. The appetite is yours.", price: 8800, level: 7, Things(381, 382, 383), most: 1));
        shelf.Add(Lesson(804, "Evening Class", "250 experience. The teacher also used to run.", price: 2000, level: 1, experience: 250));
        shelf.Add(Lesson(805, "Summer School", "1,500 experience. No homework. Some rooftops.", price: 11500, level: 8, experience: 1500));
        return shelf;

        // Gives the very items on the shelves, in the order asked for. A number that is on none of
        // them makes First throw while the goods are being built.
        GameItem[] Things(params int[] numbers) => [.. numbers.Select(number => known.First(item => item.ID == number))];
    }

    static SceneObject Pack(int id, string name, string description, int price, int level, GameItem[] things, int most = 0,
        string look = "Pickups/quest_Case")
        => Goods.Item(OnCounter(new GameItemPack { PackedItems = things }, look, most),
            id, ItemsTypes.Pack, "gift", name, description, price, level: level);

    static SceneObject Lesson(int id, string name, string description, int price, int level, int experience)
        => Goods.Item(OnCounter(new GameItemBonus { BonusType = BonusTypes.EXP, BonusValue = experience }, "Pickups/quest_Book", most: 0),
            id, ItemsTypes.Bonus, "experience", name, description, price, level: level);

    /// <summary>
    /// Goods.Item writes to the same ShopVariables afterwards but leaves these two values alone.
    /// </summary>
    static GameItem OnCounter(GameItem item, string look, int most)
    {
        (item.ShopVariables.InstantEquip, item.ShopVariables.MaxAmount) = (true, most);
        item.PreviewVariables = Goods.OnCounter(look);
        return item;
    }
}
