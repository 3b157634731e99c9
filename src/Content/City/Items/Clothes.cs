/*
 * Makes the shelf of clothes, headed by number 300, from one table, and names what the hero starts
 * with. Build goes through the table in order; Item asks Place for the slots and the preview of
 * the piece's cut, turns the colours into materials and passes the terms to Goods.Item. First is
 * built from FirstOnes, so FirstOnes has to stay above it, as static fields are filled in the
 * order in which they are written. FirstStart keeps its own list with the same four numbers, so a
 * change to FirstOnes belongs there too.
 */
namespace RooftopRedline.Content;

/// <summary>What the hero can wear. The first colour is that of the largest part.</summary>
static class Clothes
{
    /// <summary>
    /// The name of a member is also the name of the mesh, since Item passes Cut.ToString() as
    /// SkinMesh. Renaming one changes the mesh that is asked for, and a new one needs its own arm
    /// in Place, or it gets the slot of a vest.
    /// </summary>
    public enum Cut { Jacket, Trousers, Shoes, Gloves, Vest }

    /// <summary>
    /// Colours become materials in the order given, so their order and number matter. Every jacket
    /// has three, and Sunset writes coral twice to keep lemon in third place; trousers and shoes
    /// have two.
    /// </summary>
    sealed record Piece(int Number, Cut Cut, string Name, string Description, params uint[] Colours)
    {
        /// <summary>
        /// Level and Vip go to Goods.Item as they are. Price and Gems are added there, and the sum
        /// counts as gems when Gems is above 0: Lilac costs 0 + 12 = 12 gems, Harbour 1200 + 0 in
        /// money.
        /// </summary>
        public int Price, Gems, Level = 1, Vip;
        public StatAttribute[] Stats = [];
        /// <summary>
        /// A prize can still reach the hero through a pack: 381 and 382 are hidden in the shop, but
        /// Sunday Best in Gifts holds both.
        /// </summary>
        public bool IsPrize;                        // never sold
        /// <summary>
        /// Set for No Vest alone, and handed on as HideByDefault. First lists its number 390, so
        /// the vest's slot has a piece of its own even when the hero wears no vest.
        /// </summary>
        public bool IsNothing;                      // stands for bare cloth
    }

    /// <summary>
    /// A row lists these straight into the Colours of its Piece, and Item puts each through
    /// Colour.FromHex. A change here recolours every piece that uses the name: neonAmber is on the
    /// Redline, the Roof Trousers and the White Runners.
    /// </summary>
    const uint
        tealDark = 0x1E6268, teal = 0x2F8C8A, neonAmber = 0xFFB02E, navy = 0x22395B,
        denim = 0x44658F, coral = 0xE88468, lemon = 0xF2DA7C, mustard = 0xE3B64B,
        pine = 0x2B5546, leaf = 0x4E8A52, white = 0xF4F1EA, cream = 0xEADFC8, red = 0xC93C3A, lilac = 0xA79BC7, plum = 0x6B4470, charcoal = 0x2E3138,
        black = 0x1D1F24, neonCyan = 0x38E1E8, brass = 0xB98B47, redDark = 0x8E2A2E, silver = 0xBCC3C9, neonPink = 0xFF4F9A, terracotta = 0xC8694A,
        sand = 0xD9C29C, woodDark = 0x6A4830, olive = 0x7C7B3F, mint = 0x9CCFB2,
        neonGreen = 0x6DF08A, orange = 0xE8823A, peach = 0xF0B08D, ochre = 0xD49A3A;

    /// <summary>What he owns from the start.</summary>
    public static readonly int[] FirstOnes = [301, 321, 331, 341];

    /// <summary>What he wears unless he has put on something else.</summary>
    public static readonly int[] First = [.. FirstOnes, 390];

    /// <summary>
    /// Place in the shop and number are independent: Sunset, 302, follows Pine, 306. Redline, Roof
    /// Trousers, White Runners and Courier Gloves are the four in FirstOnes and have no price.
    /// </summary>
    static readonly Piece[] all =
    [
        new(301, Cut.Jacket, "Redline", "Yours since the first roof.", tealDark, teal, neonAmber),
        new(303, Cut.Jacket, "Harbour", "Smells of rope and sound decisions.", navy, denim, coral)
            { Price = 1200, Stats = [new(StatsList.Health, 6)] },
        new(304, Cut.Jacket, "Citrus", "Sharp first, sweet later.", lemon, mustard, teal)
            { Price = 1200, Stats = [new(StatsList.MeleeWeaponAttackSpeed, 0.05f)] },
        new(306, Cut.Jacket, "Pine", "Goes quiet near trees.", pine, leaf, white) { Price = 1500, Stats = [new(StatsList.HealthRegeneration, 0.2f)] },
        new(302, Cut.Jacket, "Sunset", "Light as an evening walk. Your breath returns sooner.", coral, coral, lemon)
            { Price = 1800, Stats = [new(StatsList.Stamina, 10)] },
        new(305, Cut.Jacket, "Chalk", "White, on roofs. You must be very sure of yourself.", white, cream, red)
            { Price = 2400, Level = 3, Stats = [new(StatsList.Health, 12)] },
        new(307, Cut.Jacket, "Lilac", "Nobody has ever been rude to lilac.", lilac, white, plum)
            { Gems = 12, Stats = [new(StatsList.SuperFlySpeedMult, 0.05f), new(StatsList.Stamina, 8)] },
        new(308, Cut.Jacket, "Night Shift", "For people who start when the lamps do.", charcoal, black, neonCyan)
            { Gems = 30, Level = 12, Stats = [new(StatsList.BulletsDefence, 0.06f), new(StatsList.Stamina, 18)] },
        new(310, Cut.Jacket, "Second Captain", "The first captain wants it back.", white, navy, brass)
            { Price = 7400, Level = 7, Stats = [new(StatsList.Health, 18), new(StatsList.DrivingMaxSpeed, 0.03f)] },
        new(311, Cut.Jacket, "Dress Rehearsal", "Tomorrow it counts.", redDark, brass, black)
            { Price = 13500, Level = 12, Stats = [new(StatsList.Health, 12), new(StatsList.MeleeWeaponDamage, 0.15f)] },
        new(312, Cut.Jacket, "Top Floor", "Cut so well that lifts stop for it.", silver, white, neonPink)
        {
            Price = 23000, Level = 16, Vip = 2,
            Stats = [new(StatsList.Health, 25), new(StatsList.HealthRegeneration, 0.4f), new(StatsList.Stamina, 12)],
        },
        new(321, Cut.Trousers, "Roof Trousers", "Know every tile by name.", charcoal, neonAmber),
        new(322, Cut.Trousers, "Deckhands", "Rolled up since spring.", denim, white) { Price = 1000, Stats = [new(StatsList.Health, 4)] },
        new(323, Cut.Trousers, "Market Stripes", "You can hear them haggle.", mustard, terracotta)
            { Price = 2600, Level = 2, Stats = [new(StatsList.Stamina, 8)] },
        new(324, Cut.Trousers, "Pressed for Time", "Ironed once, in a hurry.", navy, silver)
            { Price = 8200, Level = 9, Stats = [new(StatsList.Stamina, 10), new(StatsList.CarAcceleration, 0.04f)] },
        new(331, Cut.Shoes, "White Runners", "White until Tuesday.", white, neonAmber),
        new(332, Cut.Shoes, "Rope Soles", "Quiet on stone, silent on awnings.", sand, coral) { Price = 900, Stats = [new(StatsList.Stamina, 5)] },
        new(333, Cut.Shoes, "Ladder Boots", "Skip every second rung.", woodDark, olive)
            { Price = 3600, Level = 3, Stats = [new(StatsList.Stamina, 9)] },
        new(334, Cut.Shoes, "Second Wind", "The first wind came with the other shoes.", mint, neonGreen)
            { Price = 9800, Level = 10, Stats = [new(StatsList.Stamina, 18)] },
        new(341, Cut.Gloves, "Courier Gloves", "Half a finger each. Budget cuts.", charcoal),
        new(342, Cut.Gloves, "Baker's Mitts", "Warm hands, early mornings.", cream, terracotta)
            { Price = 850, Stats = [new(StatsList.HealthRegeneration, 0.1f)] },
        new(343, Cut.Gloves, "Safe Hands", "Never dropped a thing, except names.", red, black)
            { Price = 3800, Level = 4, Stats = [new(StatsList.MeleeWeaponDamage, 0.1f)] },
        new(344, Cut.Gloves, "Piano Gloves", "Eight fingers of evidence and two thumbs.", white, black)
            { Gems = 18, Level = 7, Vip = 1, Stats = [new(StatsList.MeleeWeaponAttackSpeed, 0.12f)] },
        new(351, Cut.Vest, "Lifejacket", "Floats, mostly. Stops bullets, partly.", orange, white)
            { Price = 3400, Level = 3, Stats = [new(StatsList.BulletsDefence, 0.05f)] },
        new(352, Cut.Vest, "Stage Armour", "The sword was fake. This wasn't.", silver, brass)
            { Price = 9400, Level = 9, Stats = [new(StatsList.BulletsDefence, 0.08f), new(StatsList.ExplosionsDefence, 0.06f)] },
        new(353, Cut.Vest, "Diver's Plate", "Tested at forty metres and two weddings.", brass, tealDark)
        {
            Gems = 32, Level = 14, Vip = 3,
            Stats = [new(StatsList.BulletsDefence, 0.12f), new(StatsList.EnergyDefence, 0.1f), new(StatsList.ExplosionsDefence, 0.1f)],
        },
        new(381, Cut.Jacket, "Sunday Jacket", "Only argues after lunch.", peach, white, ochre)
            { IsPrize = true, Stats = [new(StatsList.Health, 14), new(StatsList.Stamina, 6)] },
        new(382, Cut.Trousers, "Sunday Trousers", "One size up. There will be cake.", cream, ochre)
            { IsPrize = true, Stats = [new(StatsList.Health, 8)] },
        new(390, Cut.Vest, "No Vest", "Nothing, worn with confidence.", charcoal) { IsPrize = true, IsNothing = true },
    ];

    public static SceneObject Build()
    {
        var shelf = Goods.Shelf(300, ItemsTypes.Clothes, "shop", "Clothes");
        foreach (var piece in all) shelf.Add(Item(piece));
        return shelf;
    }

    static SceneObject Item(Piece piece)
    {
        // The cut alone decides slots, camera and pose, so two pieces of the same cut claim the
        // same slots.
        var (slots, view, pose) = Place(piece.Cut);
        var item = new GameItemClothes
        {
            OccupiedSlots = slots, SkinMesh = piece.Cut.ToString(), SkinMaterials = [.. piece.Colours.Select(Colour.FromHex)],
            StatAttributes = piece.Stats, HideByDefault = piece.IsNothing,
            PreviewVariables = { CameraPosition = view, DummyPosition = PreviewDummyPositions.Wardrobe, PreviewAnimation = pose },
        };
        item.ShopVariables.HideInShop = piece.IsPrize;
        return Goods.Item(item, piece.Number, ItemsTypes.Clothes, piece.Cut == Cut.Vest ? "armour" : "shop",
            piece.Name, piece.Description, piece.Price, piece.Gems, piece.Level, piece.Vip);
    }

    /// <summary>
    /// The slots of one cut never appear under another, so a jacket, trousers, shoes, gloves and a
    /// vest each fill their own. The jacket takes three, Body, Arms and Forearms, while the vest
    /// takes ExternalBody and leaves Body to the jacket. The last arm is the vest's, and it also
    /// catches a cut that has no arm.
    /// </summary>
    static (SkinSlot[] Slots, PreviewCameraPositions View, PreviewAnimType Pose) Place(Cut cut) => cut switch
    {
        Cut.Jacket => ([SkinSlot.Body, SkinSlot.Arms, SkinSlot.Forearms], PreviewCameraPositions.Wardrobe, PreviewAnimType.Body),
        Cut.Trousers => ([SkinSlot.Thighs, SkinSlot.Shins], PreviewCameraPositions.WardrobeLegs, PreviewAnimType.Legs),
        Cut.Shoes => ([SkinSlot.Foots], PreviewCameraPositions.WardrobeLegs, PreviewAnimType.Legs),
        Cut.Gloves => ([SkinSlot.Hands], PreviewCameraPositions.Wardrobe, PreviewAnimType.Hands),
        _ => ([SkinSlot.ExternalBody], PreviewCameraPositions.Wardrobe, PreviewAnimType.Body),
    };
}
