using System.Diagnostics.CodeAnalysis;

namespace Game.Items;

/// <summary>Puts items to use, each kind in its way, and keeps what is in use with what the hero carries.</summary>
public sealed partial class StuffManager : Component
{
    static readonly PerWorld<StuffManager?> instance = new();
    static readonly PerWorld<List<GameItemPowerUp>> activePowerUps = new(static () => []);

    /// <summary>In the order in which they were switched on.</summary>
    public static List<GameItemPowerUp> ActivePowerUps => activePowerUps.Value;

    public static StuffManager? Instance => instance.Found;

    /// <summary>Weapons and clothes belong to the hero whom the scene began with, whoever stands in for him.</summary>
    public StuffHelper? CurrentHelper => PlayerManager.Instance?.DefaultStuffHelper;
    public StuffHelper? CurrentHelperRagdoll => PlayerManager.Instance?.DefaultRagdollStuffHelper;

    static WeaponController Weapons => PlayerManager.Instance.DefaultWeaponController;
    static ShopManager Shop => ShopManager.Instance!;

    public void Init()
    {
        instance.Value = this;
        PlayerStoreProfile.LoadLoadout();
        EquipAll();
    }

    /// <summary>A number that no item has any more stays in the saved game.</summary>
    public void EquipAll()
    {
        if (CurrentHelper == null) return;
        foreach (var (slot, id) in PlayerStoreProfile.CurrentLoadout.Weapons.ToArray())     // equipping writes there
            EquipWeapon(ItemsManager.Instance.GetItem(id) as GameItemWeapon, Loadout.WeaponSlotFromKey(slot), equipOnly: true);
        Refresh();
        RefreshStats();
    }

    // ---- one item ------------------------------------------------------------------------------------------------------

    /// <summary>Puts it to use; what is in use already is taken off, unless it shall only be put on.</summary>
    public void EquipItem(GameItem? item, bool equipOnly)
    {
        if (item != null) Proceed(item, equipOnly);
        RefreshStats();
        if (item != null) PlayerStoreProfile.SaveLoadout();
    }

    void Proceed(GameItem item, bool equipOnly)
    {
        switch (item.Type)
        {
            case ItemsTypes.Weapon when Is(item, out GameItemWeapon? weapon, "weapon"): ProceedWeapon(weapon, equipOnly); break;
            case ItemsTypes.PatronContainer when Is(item, out GameItemAmmo? ammo, "ammo"): AmmoManager.Instance?.UpdateAmmo(ammo.AmmoType); break;
            case ItemsTypes.Clothes or ItemsTypes.Accessory when Is(item, out GameItemSkin? skin, "skin"): ProceedSkin(skin, equipOnly); break;
            case ItemsTypes.Ability when Is(item, out GameItemAbility? ability, "ability"): ProceedAbility(ability, equipOnly); break;
            case ItemsTypes.Pack when Is(item, out GameItemPack? pack, "ItemPack"): ProceedPack(pack); break;
            case ItemsTypes.Bonus or ItemsTypes.Money when Is(item, out GameItemBonus? bonus, "bonus"): ProceedBonus(bonus); break;
            case ItemsTypes.PowerUp when Is(item, out GameItemPowerUp? powerUp, "PowerUp"): ProceedPowerUp(powerUp, equipOnly); break;
            case ItemsTypes.Vehicle when Is(item, out GameItemVehicle? vehicle, "vehicle"): GarageManager.Instance?.SetVehicle(vehicle); break;
            case ItemsTypes.None or ItemsTypes.Property or > ItemsTypes.Property: World.Log.Error("Unknown item type"); break;
        }
    }

    bool Is<T>(GameItem item, [NotNullWhen(true)] out T? fitting, string kind) where T : GameItem
    {
        fitting = item as T;
        if (fitting == null) World.Log.Warning($"Trying to proceed unknown item as {kind}.", item.Object);
        return fitting != null;
    }

    /// <summary>It goes into the first slot that is free. Only if there is none, the player chooses what it shall replace.</summary>
    void ProceedWeapon(GameItemWeapon weapon, bool equipOnly)
    {
        if (AlredyEquiped(weapon, out string slot))
        {
            if (!equipOnly) UnequipWeapon(slot);
        }
        else if (FreeSlotFor(weapon) is var free and >= 0)
        {
            EquipWeapon(weapon, free, equipOnly: true);
            if (ShopManager.IsOpen) Weapons.TakeSoon(free);
        }
        else if (ShopManager.IsOpen) Shop.OpenDialogPanel(weapon);
    }

    /// <summary>What he has just learnt works at once, while there is room for it. Later the player chooses the slot.</summary>
    void ProceedAbility(GameItemAbility ability, bool equipOnly)
    {
        if (PlayerAbilityManager.IsAbilityAdded(ability))
        {
            if (!equipOnly) UnequipAbility(ability, withSkin: true);
        }
        else if (equipOnly && PlayerAbilityManager.FreeSlotFor(ability) is var free and >= 0) EquipAbility(ability, free);
        else if (ShopManager.IsOpen) Shop.OpenDialogPanel(ability);
    }

    static void ProceedPack(GameItemPack pack)
    {
        foreach (var item in pack.PackedItems) Shop.Give(item, onBuy: false);
    }

    static void ProceedBonus(GameItemBonus bonus)
    {
        switch (bonus.BonusType)
        {
            case BonusTypes.VIP: PlayerInfoManager.VipLevel = Math.Max(PlayerInfoManager.VipLevel, bonus.BonusValue); break;
            case BonusTypes.Money: PlayerInfoManager.Money += bonus.BonusValue; break;
            case BonusTypes.EXP: LevelManager.Instance?.AddExperience(bonus.BonusValue, useVIPmult: false); break;
        }
    }

    static void ProceedPowerUp(GameItemPowerUp powerUp, bool equipOnly)
    {
        if (powerUp.isActive && !equipOnly) powerUp.Deactivate();
        else powerUp.Activate();
    }

    protected override void Started() => ItemsInUse.Begin(PlayerStoreProfile.CurrentLoadout);

    protected override void Destroyed()
    {
        ActivePowerUps.Clear();
        ItemsInUse.End();
    }

    // ---- questions -----------------------------------------------------------------------------------------------------

    /// <summary>Whether it is put to use as soon as the player has it.</summary>
    public bool CanEquipInstantly(GameItem item, bool onBuy) => item.Type switch
    {
        ItemsTypes.Weapon => onBuy || item is GameItemWeapon weapon && FreeSlotFor(weapon) >= 0,
        ItemsTypes.Ability => onBuy || item is GameItemAbility ability && PlayerAbilityManager.FreeSlotFor(ability) >= 0,
        ItemsTypes.Clothes or ItemsTypes.Accessory or ItemsTypes.Vehicle => true,
        _ => false,
    };

    static int FreeSlotFor(GameItemWeapon item)
        => Weapons.WeaponSet.GetEmptySlotOfTypeInt(WeaponController.GetTargetSlot(item.Model));

    public static bool WeaponSlotIsEmpty(int slotIndex) => Weapons.WeaponSlotIsEmpty(slotIndex);

    public static bool AlredyEquiped(GameItem item) => AlredyEquiped(item, out _);

    /// <summary>The key is that of the slot in the loadout, for weapons and clothes.</summary>
    public static bool AlredyEquiped(GameItem item, out string key)
    {
        key = "";
        if (item is GameItemPowerUp powerUp) return powerUp.isActive;
        if (item is GameItemVehicle vehicle) return GarageManager.Instance?.MainRespawner.ObjectPrefab == vehicle.VehiclePrefab;
        if (item is GameItemAbility ability) return PlayerAbilityManager.IsAbilityAdded(ability);
        key = SlotOf(item.ID, PlayerStoreProfile.CurrentLoadout.Weapons) ?? SlotOf(item.ID, PlayerStoreProfile.CurrentLoadout.Skin) ?? "";
        return key != "";
    }

    static string? SlotOf(int item, Dictionary<string, int> slots)
    {
        foreach (var (slot, id) in slots)
            if (id == item) return slot;
        return null;
    }

    // ---- weapons and abilities -----------------------------------------------------------------------------------------

    /// <summary>Moves a weapon that is in another slot; the player's second choice of its own slot takes it off.</summary>
    public void EquipWeapon(GameItemWeapon? weaponItem, int slotIndex, bool equipOnly)
    {
        if (weaponItem == null) return;
        if (!equipOnly && AlredyEquiped(weaponItem, out string key))
        {
            int before = Loadout.WeaponSlotFromKey(key);
            Weapons.UnEquipWeapon(before);
            if (before != slotIndex) Weapons.EquipWeapon(weaponItem, slotIndex, temporary: false);
        }
        else Weapons.EquipWeapon(weaponItem, slotIndex, temporary: false);
        ShopManager.Instance?.UpdateInfo();
    }

    public void UnequipWeapon(string slotKey) => Weapons.UnEquipWeapon(Loadout.WeaponSlotFromKey(slotKey));

    public void EquipAbility(GameItemAbility? abilityItem, int slotIndex)
    {
        if (abilityItem == null) return;
        PlayerAbilityManager.AddAbility(abilityItem, slotIndex);
        foreach (var skin in abilityItem.RelatedSkins) EquipSkin(skin);
    }

    public void UnequipAbility(GameItemAbility? abilityItem, bool withSkin)
    {
        if (abilityItem == null) return;
        PlayerAbilityManager.RemoveAbility(abilityItem);
        if (!withSkin) return;
        foreach (var skin in abilityItem.RelatedSkins)
            if (PlayerAbilityManager.SkinCanBeRemoved(skin, abilityItem)) UnequipSkin(skin, withAbility: false);
    }

    // ---- what clothes do for him -----------------------------------------------------------------------------------------

    static void RefreshStats()
    {
        if (PlayerManager.Instance?.Player is not { } hero) return;
        CalculateBonusStats(hero.stats.upgradeValues);
        hero.UpdateStats(resetCurrent: false);
    }

    /// <summary>A piece that covers several places counts once.</summary>
    public static void CalculateBonusStats(UpgradeList upgradeValues)
    {
        upgradeValues.ResetBonusValues();
        foreach (int id in PlayerStoreProfile.CurrentLoadout.GetEquipedSkinIDs())
        {
            if (ItemsManager.Instance.GetItem(id) is not GameItemSkin skin) continue;
            upgradeValues.BonusDefence.Add(skin.Defence);
            foreach (var attribute in skin.StatAttributes)
                if (upgradeValues.GetStatMas(attribute.StatType) is { } row) row.bonusvalue += attribute.GetStatValue;
        }
    }
}
