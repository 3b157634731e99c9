/*
 * Fills the shelf headed by number 500 with one scene object for each ability. Build makes every
 * ability with its own flags and passes it to Item, which adds the preview and leaves number,
 * price and level to Goods.Item. Several entries share a class and differ in their flags, such as
 * the three built on GameItemFly.
 */
namespace RooftopRedline.Content;

/// <summary>Everything that the hero can learn to do.</summary>
static class Abilities
{
    public const int Rope = 501, Climbing = 502, SoftLanding = 503, Kick = 504, Flight = 505;

    public static SceneObject Build()
    {
        var shelf = Goods.Shelf(500, ItemsTypes.Ability, "fly", "Abilities");
        shelf.Add(Item(new GameItemRope { IsActive = true }, Rope, PreviewAnimType.ShootRope, "rope", "Line and Hook",
            "Throw a line at a wall and fly up after it. The stairs will sulk.", price: 1500, level: 1));
        // Costs 0 and no gems, and FirstStart puts it among the owned things and in the first
        // passive place of a new game.
        shelf.Add(Item(new GameItemWallClimb(), Climbing, PreviewAnimType.ClimbWalls, "climb", "Brick by Brick",
            "Run at a wall and keep going up. It can't say no.", price: 0, level: 1));
        shelf.Add(Item(new GameItemSuperLanding(), SoftLanding, PreviewAnimType.SuperLanding, "soft_landing", "Soft Knees",
            "Land from any height like a cat with plans.", price: 5600, level: 5));
        shelf.Add(Item(new GameItemSuperKick { IsActive = true }, Kick, PreviewAnimType.SuperKick, "kick", "Last Word",
            "One kick. People leave, cars reconsider.", price: 6800, level: 6));
        shelf.Add(Item(new GameItemFly { IsActive = true }, Flight, PreviewAnimType.IronFly, "fly", "Updraught",
            "Fly. The sea breeze finally carries its weight.", price: 21000, level: 9));
        // Numbers do not give the order: 509 stands before 506 because the entries run by level,
        // here 10 before 11.
        shelf.Add(Item(new GameItemSuperLanding { SuperLandingExplosion = true }, 509, PreviewAnimType.SuperLanding, "shock", "Landing Notice",
            "With Soft Knees: you land, and everyone nearby sits down.", price: 11000, level: 10));
        shelf.Add(Item(new GameItemFly { CollisionInvulnerInFly = true }, 506, PreviewAnimType.IronFly, "pigeon", "Pigeon's Pardon",
            "Bounce off a chimney in flight and simply keep flying.", price: 9600, level: 11));
        shelf.Add(Item(new GameItemRope { UseInFly = true }, 508, PreviewAnimType.ShootRope, "sky_hook", "Borrowed Altitude",
            "Throw the hook while flying. The city catches it.", price: 14500, level: 13));
        shelf.Add(Item(new GameItemFly { ExplosionInvulnerInFly = true }, 507, PreviewAnimType.IronFly, "firework", "Firework Licence",
            "No bang throws you out of the sky. Applause still might.", price: 16500, level: 14));
        return shelf;
    }

    static SceneObject Item(GameItemAbility ability, int id, PreviewAnimType pose, string icon, string name, string description, int price, int level)
    {
        ability.PreviewVariables = new()
        {
            CameraPosition = PreviewCameraPositions.CounterHigh, DummyPosition = PreviewDummyPositions.Wardrobe, PreviewAnimation = pose,
        };
        // Level is passed by name because gems comes between price and level in Goods.Item. By
        // position the rope's level 1 would land in gems and make it cost 1500 + 1 = 1501 gems.
        return Goods.Item(ability, id, ItemsTypes.Ability, icon, name, description, price, level: level);
    }
}
