/*
 * Lists the objects that carry the hero's controls, progress, items and shop, and gives the store
 * profile a way to make the first loadout.
 */
namespace RooftopRedline.Content;

/// <summary>What the open world knows about its hero.</summary>
public static class HeroServices
{
    public static IEnumerable<SceneObject> Build() =>
    [
        new("Player") { new PlayerManager(), new PlayerInteractionsManager(), new RidingButtons() },
        SpeedLines.Build(),
        new("Progress") { new LevelManager() },
        new("Items") { new ItemsManager(), Abilities.Build(), Arms.Build(), Ammunition.Build(), Holsters.Build() },
        new("Shop") { new PlayerStoreProfile { FirstLoadout = Beginner }, new StuffManager(), new ShopManager() },
    ];

    /// <summary>
    /// Passed as a method, so it runs when called for. The spreads copy the arrays: a changed
    /// loadout leaves those in Abilities as they are.
    /// </summary>
    static Loadout Beginner() => new() { Weapons = Arms.First(), ActiveSuperpowers = [.. Abilities.FirstActive], PasiveSuperpowers = [.. Abilities.FirstPassive] };
}
