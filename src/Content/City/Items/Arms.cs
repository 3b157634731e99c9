/*
 * Holds the table of weapons and makes the shelf headed by number 100 out of it. Build takes the
 * rows in order, and Item wraps each weapon template in a GameItemWeapon with its preview and
 * passes the terms to Goods.Item. NumberOf reads the same table the other way, from template to
 * number, so its callers need not repeat the numbers.
 */
namespace RooftopRedline.Content;

/// <summary>Every weapon that the hero can own.</summary>
public static class Arms
{
    /// <summary>
    /// Weapon serves three times: as the weapon of the shop item, as the source of its preview
    /// model and as the key that NumberOf looks for.
    /// </summary>
    sealed record Arm(int Number, Template Weapon, PreviewAnimType Pose, string Icon, string Name, string Description)
    {
        /// <summary>
        /// A row names Price or Gems, not both, because Goods.Item adds them up and any Gems above
        /// 0 turn the sum into gems. Lost Letters come to 0 + 28 = 28 gems, and a Price of 400
        /// beside that would make it 428.
        /// </summary>
        public int Price, Gems, Level = 1, Vip;
        /// <summary>
        /// Stays 0 for all but the three heavy guns, which add 0.4 or 0.5.
        /// </summary>
        public float Distance;                      // metres that the camera steps back to see it whole
        public bool IsPrize;                        // found or won, never sold
    }

    /// <summary>
    /// The order here is the order in the shop, and the numbers are what saved games keep. A row
    /// may move, but its number has to go with it.
    /// </summary>
    static readonly Arm[] all =
    [
        new(101, Blades.Baton, PreviewAnimType.Melee, "bat", "Conductor", "Keeps time. Two beats usually do.") { Price = 400 },
        new(102, Blades.OysterKnife, PreviewAnimType.Knife, "knife", "Oyster Knife", "Opens oysters and, now and then, negotiations.")
            { Price = 750 },
        new(103, Blades.Bat, PreviewAnimType.BaseBoll, "bat", "Third Base", "Made for a game that nobody here understands.") { Price = 1100 },
        new(104, Blades.Crowbar, PreviewAnimType.Melee, "bat", "Second Key", "Opens what the first key didn't.") { Price = 2000, Level = 3 },
        new(105, Blades.GolfClub, PreviewAnimType.BaseBoll, "bat", "Polite Cough", "For getting attention on a terrace.") { Price = 3200, Level = 5 },
        new(106, Blades.FireAxe, PreviewAnimType.AXE, "bat", "Break Glass", "Borrowed from a wall that asked for it.") { Price = 5600, Level = 8 },
        new(107, Blades.NeonTubes, PreviewAnimType.Melee, "laser", "Lost Letters", "Two letters that fell off the Aurora sign. They still hum.")
            { Gems = 28, Level = 12, Vip = 2 },
        new(111, Guns.Gull9, PreviewAnimType.Pistol, "pistol", "Gull 9", "Loud, common, and always after your lunch.") { Price = 900 },
        new(112, Guns.Magistrate, PreviewAnimType.Pistol, "pistol", "Magistrate", "Six rulings, no appeal.") { Price = 3000, Level = 2 },
        new(113, Guns.Paperweight, PreviewAnimType.Pistol, "pistol", "Paperweight", "Keeps papers where they are. Desks, too.")
            { Price = 5800, Level = 6 },
        new(114, Guns.SewingMachine, PreviewAnimType.Pistol, "pistol", "Sewing Machine", "Runs up a curtain in four seconds.")
            { Price = 4200, Level = 4 },
        new(115, Guns.Doorbell, PreviewAnimType.Shotgun, "shotgun", "Doorbell", "Two rings. They'll hear it.") { Price = 2300, Level = 2 },
        new(116, Guns.TownCrier, PreviewAnimType.Shotgun, "shotgun", "Town Crier", "Eight pieces of news at once.") { Price = 5400, Level = 5 },
        new(117, Guns.NightPorter, PreviewAnimType.Shotgun, "shotgun", "Night Porter", "Sees everybody out, quickly.") { Price = 11500, Level = 10 },
        new(118, Guns.Ferryman, PreviewAnimType.Rifle, "rifle", "Ferryman", "Old, heavy, and has never missed a crossing.")
            { Price = 7600, Level = 7 },
        new(119, Guns.Surveyor, PreviewAnimType.Rifle, "rifle", "Surveyor", "Straight lines, to the nearest centimetre.")
            { Price = 15500, Level = 11 },
        new(120, HeavyGuns.Carousel, PreviewAnimType.Minigun, "minigun", "Carousel", "Turns first. Then everyone gets a ride.")
            { Price = 30000, Level = 17, Distance = 0.4f },
        new(121, HeavyGuns.CorkGun, PreviewAnimType.RPG, "grenade", "Cork Gun", "The bottle was the size of a bathtub.")
            { Price = 17500, Level = 13, Distance = 0.4f },
        new(122, HeavyGuns.Birthday, PreviewAnimType.RPG, "launcher", "Birthday", "One candle. Stand well back.")
            { Price = 34000, Level = 19, Distance = 0.5f },
        new(123, Guns.Sunlamp, PreviewAnimType.Pistol, "laser", "Sunlamp", "Warms the skin through most coats.") { Gems = 20, Level = 9, Vip = 1 },
        new(124, Guns.Ruler, PreviewAnimType.Rifle, "laser", "Ruler", "Draws the line. Runs on your own breath.") { Gems = 40, Level = 15, Vip = 3 },
        new(125, Guns.FullStop, PreviewAnimType.Rifle, "laser", "Full Stop", "Ends sentences at three hundred metres.")
            { Gems = 60, Level = 21, Vip = 4 },
        new(191, Blades.Baguette, PreviewAnimType.BaseBoll, "bat", "Yesterday's Baguette", "Older than the quarrel. Harder, too.") { IsPrize = true },
    ];

    /// <summary>
    /// Goes through the table from the top and returns the first match, so a template should stand
    /// in one row only: Guns.Gull9 gives 111. A template without a row makes First throw an
    /// InvalidOperationException instead of returning 0.
    /// </summary>
    public static int NumberOf(Template weapon) => all.First(item => item.Weapon == weapon).Number;

    public static SceneObject Build()
    {
        var shelf = Goods.Shelf(100, ItemsTypes.Weapon, "pistol", "Weapons");
        foreach (var arm in all) shelf.Add(Item(arm));
        return shelf;
    }

    static SceneObject Item(Arm arm)
    {
        // The braces after PreviewVariables fill the object that GameItemWeapon already has, so
        // the fields not named here keep their values. Item in Accessories puts a new object there
        // instead.
        var item = new GameItemWeapon
        {
            Weapon = arm.Weapon,
            PreviewVariables =
            {
                PreviewModel = Armoury.Shown(arm.Weapon), PreviewAnimation = arm.Pose, AdditionalCameraDistance = arm.Distance,
            },
        };
        item.ShopVariables.HideInShop = arm.IsPrize;
        return Goods.Item(item, arm.Number, ItemsTypes.Weapon, arm.Icon, arm.Name, arm.Description, arm.Price, arm.Gems, arm.Level, arm.Vip);
    }
}
