namespace Game.Items;

/// <summary>
/// Tells items when the hero begins and ceases to use them, however that came about: put on, pushed out of its place, or loaded with his game.
/// </summary>
public static class ItemsInUse
{
    static readonly PerWorld<HashSet<int>?> told = new();       // nothing while a scene is still being laid out

    /// <summary>Everything else of the scene can be asked from now on.</summary>
    public static void Begin(Loadout loadout)
    {
        told.Value = [];
        Tell(loadout);
    }

    /// <summary>The items go with their scene.</summary>
    public static void End() => told.Value = null;

    public static void Tell(Loadout loadout)
    {
        if (told.Value is not { } before) return;
        HashSet<int> inUse = [.. loadout.Skin.Values, .. loadout.Weapons.Values, .. loadout.ActiveSuperpowers, .. loadout.PasiveSuperpowers];
        inUse.Remove(0);                                        // an empty slot
        told.Value = inUse;
        var hero = PlayerManager.Instance.DefaulPlayer;
        foreach (int item in before)
            if (!inUse.Contains(item)) ItemsManager.Instance.GetItem(item)?.OnUnequip(hero);
        foreach (int item in inUse)
            if (!before.Contains(item)) ItemsManager.Instance.GetItem(item)?.OnEquip(hero);
    }
}
