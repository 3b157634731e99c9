/*
 * Turns a table of hats, glasses, masks, bracelets and anklets into the shelf headed by number
 * 400. Build walks the table from top to bottom, and Item makes the game item for a row, gives it
 * slot, model, stats and preview, then lets Goods.Item add number, name and terms. A new accessory
 * needs only a new row, with a number that nothing on this shelf or another has.
 */
namespace RooftopRedline.Content;

/// <summary>What the hero can put on his head, his wrists and his ankles.</summary>
static class Accessories
{
    /// <summary>
    /// What each piece must have stands in the constructor, and the rest is set in braces, so a row
    /// that says nothing more costs 0, needs level 1 and has no stats.
    /// </summary>
    sealed record Piece(int Number, SkinSlot Slot, string Model, string Name, string Description)
    {
        /// <summary>
        /// Goods.Item adds Price and Gems and counts the sum as gems once Gems is above 0, so a row
        /// sets one of the two: the crown comes to 0 + 16 = 16 gems.
        /// </summary>
        public int Price, Gems, Level = 1, Vip;
        public StatAttribute[] Stats = [];
        public bool IsPrize;                        // never sold
        /// <summary>
        /// A function and not a ready item, so that every row gets an item of its own. With one
        /// shared item, the last row would overwrite the slot, model and number of those before it.
        /// </summary>
        public Func<GameItemAccessory> Make = static () => new();       // one of its own kind, where it does more than raise a figure
    }

    /// <summary>
    /// The shop shows the rows in this order. The Sunday Hat stands here for its slot, though its
    /// number 383 follows the Sunday clothes 381 and 382, and Gifts packs the three together by
    /// those numbers.
    /// </summary>
    static readonly Piece[] all =
    [
        new(401, SkinSlot.Hat, "HatPaper", "Yesterday's Paper", "A hat until it rains, then a letter to the editor.") { Price = 250 },
        new(402, SkinSlot.Hat, "CapBackwards", "Cap, Backwards", "The wind prefers it that way.")
            { Price = 650, Stats = [new(StatsList.Stamina, 3)] },
        new(403, SkinSlot.Hat, "HatStraw", "Straw Opinion", "Wide, and easily moved.")
            { Price = 1200, Stats = [new(StatsList.HealthRegeneration, 0.1f)] },
        new(404, SkinSlot.Hat, "Beanie", "Harbour Beanie", "Knitted by somebody who worries.")
            { Price = 2900, Level = 2, Stats = [new(StatsList.Health, 6)] },
        new(405, SkinSlot.Hat, "Crown", "Understudy's Crown", "King for one night, twice on Sundays.")
            { Gems = 16, Level = 6, Vip = 1, Stats = [new(StatsList.Health, 10), new(StatsList.Stamina, 8)] },
        new(411, SkinSlot.Glass, "GlassesRound", "Reading Glasses", "You see it coming. Also the price.")
            { Price = 750, Stats = [new(StatsList.DrivingMaxSpeed, 0.03f)] },
        new(412, SkinSlot.Glass, "GlassesSun", "Sunglasses at Night", "Bold. Slightly bruised.")
            { Price = 1600, Level = 2, Stats = [new(StatsList.MeleeWeaponDamage, 0.05f)] },
        new(413, SkinSlot.Glass, "GlassesWelder", "Welder's Shades", "Look straight at the problem.")
            { Price = 4600, Level = 7, Stats = [new(StatsList.EnergyDefence, 0.08f)] },
        new(421, SkinSlot.Mask, "MaskPaint", "Paint Mask", "Keeps out paint, dust and small talk.")
            { Price = 3100, Level = 3, Stats = [new(StatsList.ExplosionsDefence, 0.05f)] },
        new(422, SkinSlot.Mask, "MaskFox", "Carnival Fox", "Left over from a very good night.")
            { Gems = 10, Level = 2, Stats = [new(StatsList.MeleeWeaponAttackSpeed, 0.04f), new(StatsList.Stamina, 4)] },
        new(431, SkinSlot.LeftBracelet, "WatchCheap", "Cheap Watch", "Right twice a day, and proud of both.")
            { Price = 500, Stats = [new(StatsList.CarAcceleration, 0.03f)] },
        new(432, SkinSlot.LeftBracelet, "WatchGold", "Expensive Watch", "Shows the same time. Somehow you arrive before it.")
            { Price = 22000, Level = 15, Stats = [new(StatsList.CarAcceleration, 0.08f), new(StatsList.DrivingMaxSpeed, 0.05f)] },
        new(433, SkinSlot.RightBracelet, "BandThread", "Friendship Band", "Tied by a child who wouldn't take no.")
            { Price = 400, Stats = [new(StatsList.Health, 2)] },
        new(434, SkinSlot.RightBracelet, "Splint", "Splint, Decorative", "The doctor signed it. Everyone did.")
            { Price = 3900, Level = 4, Stats = [new(StatsList.Health, 8)] },
        new(441, SkinSlot.LeftHuckle, "AnkletBell", "Bell Anklet", "So the cats know.") { Price = 1000, Stats = [new(StatsList.Stamina, 4)] },
        new(491, SkinSlot.Hat, "HatWeathercock", "Weathercock Hat", "Always knows where the wind is. Never does a thing about it.")
            { IsPrize = true, Stats = [new(StatsList.SuperFlySpeedMult, 0.08f), new(StatsList.Stamina, 10)] },
        new(492, SkinSlot.LeftBracelet, "BraceletShell", "Shell Bracelet", "Hums the sea, slightly flat.")
            { IsPrize = true, Stats = [new(StatsList.HealthRegeneration, 0.4f), new(StatsList.Stamina, 6)] },
        new(493, SkinSlot.RightBracelet, "BraceletPlate", "Plate Bracelet", "Registered to someone faster.")
            { IsPrize = true, Stats = [new(StatsList.DrivingMaxSpeed, 0.04f), new(StatsList.CarAcceleration, 0.05f)] },
        new(494, SkinSlot.LeftHuckle, "PegRed", "Runner's Peg", "Red, wooden, holds a city together.")
            { IsPrize = true, Stats = [new(StatsList.Stamina, 14), new(StatsList.Health, 10)] },
        new(383, SkinSlot.Hat, "HatSunday", "Sunday Hat", "Comes off for bells and grandmothers.")
            { IsPrize = true, Stats = [new(StatsList.HealthRegeneration, 0.2f)] },
    ];

    public static SceneObject Build()
    {
        var shelf = Goods.Shelf(400, ItemsTypes.Clothes, "armour", "Accessories");
        foreach (var piece in all) shelf.Add(Item(piece));
        return shelf;
    }

    static SceneObject Item(Piece piece)
    {
        // The slot decides what the preview looks at: the splint on the right wrist gets the
        // Wardrobe camera and the Braslet pose, the anklet the view of the legs. Hats, glasses and
        // masks come to the last arm, and so would a slot that is added without an arm of its own.
        var (view, pose) = piece.Slot switch
        {
            SkinSlot.LeftBracelet or SkinSlot.RightBracelet => (PreviewCameraPositions.Wardrobe, PreviewAnimType.Braslet),
            SkinSlot.LeftHuckle => (PreviewCameraPositions.WardrobeLegs, PreviewAnimType.Legs),
            _ => (PreviewCameraPositions.WardrobeHead, PreviewAnimType.Idle),
        };
        var item = piece.Make();
        (item.OccupiedSlots, item.ModelPrefab, item.StatAttributes) = ([piece.Slot], ShownModel.Of("Worn/" + piece.Model), piece.Stats);
        item.PreviewVariables = new() { CameraPosition = view, DummyPosition = PreviewDummyPositions.Wardrobe, PreviewAnimation = pose };
        // Prizes have no price in the table, so this is what keeps them from standing in the shop
        // for 0.
        item.ShopVariables.HideInShop = piece.IsPrize;
        return Goods.Item(item, piece.Number, ItemsTypes.Accessory, "armour",
            piece.Name, piece.Description, piece.Price, piece.Gems, piece.Level, piece.Vip);
    }
}
