/*
 * Builds the hero's abilities as items under one object, each with its id, its kind and what the
 * shop shows. The first loadouts refer to the same ids through the constants, so an ability is
 * known by number and not by its object.
 */
namespace RooftopRedline.Content;

/// <summary>Everything that the hero can learn to do.</summary>
static class Abilities
{
    /// <summary>
    /// FirstStart also uses Climbing, both for what is owned and for what is worn. An id that
    /// changes here changes there too, but not in what has already been saved.
    /// </summary>
    const int Rope = 501, Climbing = 502, SoftLanding = 503, Kick = 504;

    /// <summary>What he can do from the start.</summary>
    public static readonly int[] FirstActive = [Rope, Kick, 0], FirstPassive = [Climbing, SoftLanding, 0, 0, 0];

    /// <summary>
    /// Listed by rising level, not by id. One class can serve several items: GameItemFly stands
    /// here three times, plain as 505 and with one flag set as 506 and 507. Each needs an id of its
    /// own, or loadouts couldn't tell them apart.
    /// </summary>
    public static SceneObject Build() => new("Abilities")
    {
        Item(new GameItemRope(), Rope, true, "Line and Hook", "rope", 1500, 1, "Throw a line at a wall and follow it. The stairs will sulk."),
        Item(new GameItemWallClimb(), Climbing, false, "Brick by Brick", "up", 0, 1, "Jump at a wall and keep going up. It can't say no."),
        Item(new GameItemSuperLanding(), SoftLanding, false, "Soft Knees", "down", 5600, 5, "Land from any height like a cat with plans."),
        Item(new GameItemSuperKick(), Kick, true, "Last Word", "kick", 6800, 6, "One kick. People leave, cars reconsider."),
        Item(new GameItemFly(), 505, true, "Updraught", "fly", 21000, 9, "Fly. The sea breeze finally carries its weight."),
        Item(new GameItemSuperLanding { SuperLandingExplosion = true }, 509, false, "Landing Notice", "action", 11000, 10, "With Soft Knees: you land, and everyone nearby sits down."),
        Item(new GameItemFly { CollisionInvulnerInFly = true }, 506, false, "Pigeon's Pardon", "armour", 9600, 11, "Bounce off a chimney in flight and simply keep flying."),
        Item(new GameItemRope { UseInFly = true }, 508, false, "Borrowed Altitude", "rope", 14500, 13, "Throw the hook while flying. The city catches it."),
        Item(new GameItemFly { ExplosionInvulnerInFly = true }, 507, false, "Firework Licence", "fire", 16500, 14, "No bang throws you out of the sky. Applause still might."),
    };

    /// <summary>
    /// Completes the ability it is given and wraps it in an object of the same name. Flags set by
    /// the caller stay, since only the id, type, activity and shop entry are written.
    /// </summary>
    static SceneObject Item(GameItemAbility ability, int id, bool isActive, string name, string icon, int price, int level, string description)
    {
        (ability.ID, ability.Type, ability.IsActive) = (id, ItemsTypes.Ability, isActive);
        // Replaces the whole shop entry, so anything set in it beforehand would be lost.
        ability.ShopVariables = new() { Name = name, ItemIcon = icon, price = price, playerLvl = level, Description = description };
        return new SceneObject(name) { ability };
    }
}
