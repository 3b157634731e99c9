/*
 * Holds the current loadout and moves it to and from the saved profile. Whoever changes the
 * loadout calls SaveLoadout afterwards, which stores it and lets ItemsInUse tell the items what
 * has changed. LoadLoadout replaces the current one with a repaired copy or an empty one, but
 * doesn't store the result.
 */
namespace Game.Shop;

/// <summary>Keeps what the hero wears, carries and is able to do, from scene to scene and from run to run.</summary>
public sealed class PlayerStoreProfile : Component
{
    const string loadoutSavingKey = "Loadout";

    static readonly PerWorld<PlayerStoreProfile?> instance = new();
    static readonly PerWorld<Loadout> current = new(static () => new());

    public static PlayerStoreProfile Instance => instance.Needed;

    public static Loadout CurrentLoadout { get => current.Value; set => current.Value = value; }

    protected override void Created() => instance.Value = this;

    public static void SaveLoadout()
    {
        BaseProfile.StoreValue(CurrentLoadout, loadoutSavingKey);
        // Without effect until ItemsInUse.Begin has run, so a save before that only stores.
        ItemsInUse.Tell(CurrentLoadout);
    }

    public static void LoadLoadout()
    {
        // A key whose value resolves to null is treated like a missing one.
        if (BaseProfile.HasKey(loadoutSavingKey) && BaseProfile.ResolveValueWitoutDefault<Loadout>(loadoutSavingKey) is { } saved)
        {
            current.Value = saved;
            foreach (string gone in saved.Repair(static item => ItemsManager.Instance.GetItem(item) != null))
                World.Current.Log.Warning($"The saved loadout names what doesn't exist, and goes on without it: {gone}.");
            return;
        }
        World.Current.Log.Warning("Cant find saved loadout. Creating new one.");
        current.Value = new();
    }

    /// <summary>
    /// Only the stored copy goes. CurrentLoadout stays as it is, and the next SaveLoadout would
    /// store it again.
    /// </summary>
    public static void ClearLoadout() => BaseProfile.ClearValue(loadoutSavingKey);
}
