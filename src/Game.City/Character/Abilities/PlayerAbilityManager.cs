namespace Game.Character.Superpowers;

/// <summary>The abilities that the hero has ready: three that he uses, five that work by themselves. They are saved with what he wears.</summary>
public static class PlayerAbilityManager
{
    static readonly PerWorld<GameItemAbility?[]> active = new(static () => new GameItemAbility?[3]),
        passive = new(static () => new GameItemAbility?[5]);

    public static GameItemAbility?[] ActiveAbilities => active.Value;
    public static GameItemAbility?[] PasiveAbilities => passive.Value;

    static IEnumerable<GameItemAbility> All => ActiveAbilities.Concat(PasiveAbilities).OfType<GameItemAbility>();

    static GameItemAbility?[] RowOf(GameItemAbility ability) => ability.IsActive ? ActiveAbilities : PasiveAbilities;

    public static void LoadAbilities()
    {
        Load(PlayerStoreProfile.CurrentLoadout.ActiveSuperpowers, ActiveAbilities);
        Load(PlayerStoreProfile.CurrentLoadout.PasiveSuperpowers, PasiveAbilities);

        // An empty one is emptied, too: the slots outlive a game, and its abilities mustn't.
        static void Load(int[] saved, GameItemAbility?[] row)
        {
            for (int i = 0; i < row.Length; i++) row[i] = saved[i] == 0 ? null : ItemsManager.Instance.GetItem(saved[i]) as GameItemAbility;
        }
    }

    public static void EnableEbilities()
    {
        foreach (var ability in All) ability.Enable();
    }

    public static void AddAbility(GameItemAbility ability, int slotNumber)
    {
        ref var slot = ref RowOf(ability)[slotNumber];
        var replaced = slot;
        slot = ability;
        replaced?.Disable();
        ability.Enable();
        SaveAbilities();
    }

    public static void RemoveAbility(GameItemAbility ability)
    {
        int slot = GetSlotIndex(ability);
        if (slot >= 0)
        {
            RowOf(ability)[slot] = null;
            if (!IsAbilityAdded(ability)) ability.Disable();        // it may fill a second slot
        }
        SaveAbilities();
    }

    public static bool IsAbilityAdded(GameItemAbility ability) => GetSlotIndex(ability) >= 0;

    public static int GetSlotIndex(GameItemAbility ability)
    {
        var row = RowOf(ability);
        for (int i = 0; i < row.Length; i++)
            if (row[i]?.ID == ability.ID) return i;
        return -1;
    }

    /// <summary>Below 0 when all of its kind are taken.</summary>
    public static int FreeSlotFor(GameItemAbility ability) => Array.IndexOf(RowOf(ability), null);

    /// <summary>Not while another ability needs it.</summary>
    public static bool SkinCanBeRemoved(GameItemSkin skin, GameItemAbility ability)
        => !All.Any(other => other != ability && other.RelatedSkins.Contains(skin));

    public static void SaveAbilities()
    {
        var loadout = PlayerStoreProfile.CurrentLoadout;
        loadout.ActiveSuperpowers = [.. ActiveAbilities.Select(static ability => ability?.ID ?? 0)];
        loadout.PasiveSuperpowers = [.. PasiveAbilities.Select(static ability => ability?.ID ?? 0)];
        PlayerStoreProfile.SaveLoadout();
    }
}
