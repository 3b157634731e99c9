namespace Game.Weapons;

/// <summary>What he carries, slot by slot, and how that is saved.</summary>
public sealed partial class WeaponController
{
    public static WeaponSlotTypes GetTargetSlot(Weapon weapon) => weapon.Type switch
    {
        WeaponTypes.None => WeaponSlotTypes.None,
        WeaponTypes.Melee => WeaponSlotTypes.Melee,
        WeaponTypes.Pistol or WeaponTypes.SMG => WeaponSlotTypes.Additional,
        WeaponTypes.Rifle or WeaponTypes.Shotgun => WeaponSlotTypes.Main,
        WeaponTypes.Heavy => WeaponSlotTypes.Heavy,
        _ => WeaponSlotTypes.Universal,
    };

    public bool WeaponSlotIsEmpty(int slotIndex) => WeaponSet.SlotIsEmpty(slotIndex);

    /// <summary>
    /// Puts a weapon into a slot, not into his hand. Returns the number of the item that was there, 0 for none, or -1 if it is refused.
    /// A temporary one isn't his: it is never saved, what was there stays in his loadout, and it doesn't run out of rounds.
    /// </summary>
    public int EquipWeapon(GameItemWeapon weaponItem, int slotIndex, bool temporary)
    {
        if (!CanChange(slotIndex)) return -1;
        if (slotIndex == currentSlotIndex) ActivateFists();
        int before = temporary ? Noted(slotIndex) : Note(slotIndex, weaponItem.ID);
        var slot = WeaponSet.Slots[slotIndex];
        slot.WeaponPrefab = weaponItem.Weapon;
        UpdateWeaponSlotPlaceholder(slotIndex);
        if (slot.WeaponInstance is RangedWeapon gun) gun.IsFiniteAmmo = !temporary;
        if (slot.WeaponInstance is MeleeWeapon) UpdatePlayerStats();
        if (!temporary) PlayerStoreProfile.SaveLoadout();
        return before;
    }

    public void UnEquipWeapon(int slotIndex)
    {
        if (!CanChange(slotIndex)) return;
        if (slotIndex == currentSlotIndex) ActivateFists();
        Note(slotIndex, 0);
        var slot = WeaponSet.Slots[slotIndex];
        PoolManager.Instance.ReturnToPool(slot.WeaponInstance);
        (slot.WeaponPrefab, slot.WeaponInstance) = (null, null);
        PlayerStoreProfile.SaveLoadout();
    }

    /// <summary>Searches answer -1 where there is no slot.</summary>
    bool CanChange(int slotIndex) => !WeaponSet.Locked && slotIndex >= 0 && slotIndex < WeaponSet.Slots.Length;

    static int Noted(int slotIndex) => PlayerStoreProfile.CurrentLoadout.Weapons.GetValueOrDefault(Loadout.KeyFromWeaponSlot(slotIndex));

    static int Note(int slotIndex, int item)
    {
        int before = Noted(slotIndex);
        PlayerStoreProfile.CurrentLoadout.Weapons[Loadout.KeyFromWeaponSlot(slotIndex)] = item;
        return before;
    }

    public void UpdateWeaponSlotPlaceholder(int slotIndex)
    {
        var slot = WeaponSet.Slots[slotIndex];
        PoolManager.Instance.ReturnToPool(slot.WeaponInstance);
        slot.WeaponInstance = PoolManager.Instance.GetFromPool<Weapon>(slot.WeaponPrefab!, slot.Placeholder);
        slot.WeaponInstance.Object.IsOn = false;
    }

    /// <summary>Until it is unlocked, he keeps what he has in his hand.</summary>
    public void LockWeponSet() => WeaponSet.Locked = true;
    public void UnlockWeponSet() => WeaponSet.Locked = false;

    /// <summary>
    /// The next slot with something in it, or the one before; it goes round at both ends. Whoever had to put his weapon away, to swim or to
    /// climb, takes up that one first.
    /// </summary>
    public void ChooseNextSlot(bool right)
    {
        int count = WeaponSet.Slots.Length, first = WeaponSet.Slots[currentSlotIndex].WeaponInstance == currentWeapon ? 1 : 0;
        for (int step = first; step < count; step++)
        {
            int slot = (currentSlotIndex + (right ? step : count - step)) % count;
            if (WeaponSet.Slots[slot].WeaponInstance == null) continue;
            ChooseSlot(slot);
            return;
        }
    }
}
