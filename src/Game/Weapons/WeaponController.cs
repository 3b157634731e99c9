/*
 * Keeps one weapon current out of two stores: the slots of WeaponSet, or the plain list Weapons.
 * Both ways lead to Take, which shuts the former weapon down with DeInitWeapon and starts the next
 * with InitWeapon, where the callbacks are attached. An attack has two steps: an Attack overload
 * notes method and target, and AttackWithWeapon later hands them to the weapon. The weapon answers
 * through the callbacks, which play sound and flash, refresh the ammo text and pass damage to the
 * victim. Initialization has to come before attacks, as it finds the Owner they are made for.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Weapons;

/// <summary>Holds somebody's weapons, keeps one in his hand and turns its hits into damage.</summary>
public sealed class WeaponController : Component
{
    public SoundSource? AudioSource;
    public HitEntity? Owner;
    public Text? AmmoText;                      // the hero's
    public Icon? WeaponImage;
    public List<Weapon> Weapons = [];           // for those without slots
    public WeaponSet WeaponSet = new();

    /// <summary>
    /// Carries the last request from an Attack overload to AttackWithWeapon, which reads only the
    /// field that belongs to the method.
    /// </summary>
    readonly AttackTargetParameters attackTargetParameters = new();
    Weapon? currentWeapon;
    /// <summary>
    /// ActivateFists leaves the slot index alone, so with fists in his hand it still names the slot
    /// from which ChooseNextSlot goes on.
    /// </summary>
    int currentSlotIndex, currentWeaponIndex;
    float meleeWeaponDamageMultipler = 1;

    public Weapon? CurrentWeapon => currentWeapon;

    public void Initialization()
    {
        Owner = Object.Find<HitEntity>();
        // Takes the instance that the first slot of type None already holds; without one the hand
        // stays empty.
        ActivateFists();
        if (Owner == null) World.Log.Error("Can't find owner!", Object);
        // Until an Attack overload has asked for something, AttackWithWeapon ends in its default
        // case and logs an error.
        attackTargetParameters.AttackMethod = AttackMethod.None;
    }

    /// <summary>
    /// A gun puts the rounds of its cartridge back into the reserve here. Unlike DeInitWeapon, this
    /// doesn't switch the object off.
    /// </summary>
    public void Deinitialization() => currentWeapon?.DeInit();

    /// <summary>The hero's strength and speed have changed.</summary>
    public void UpdatePlayerStats()
    {
        if (Object.Find<Player>() is not { IsTransformer: false } player) return;
        meleeWeaponDamageMultipler = player.stats.GetPlayerStat(StatsList.MeleeWeaponDamage);
        // The cast gives null for guns and empty slots, so they are passed over.
        foreach (var slot in WeaponSet.Slots) (slot.WeaponInstance as MeleeWeapon)?.UpdateStats(player);
    }

    // ---- what he carries ---------------------------------------------------------------------------------------------

    public static WeaponSlotTypes GetTargetSlot(Weapon weapon) => weapon.Type switch
    {
        WeaponTypes.None => WeaponSlotTypes.None,
        WeaponTypes.Melee => WeaponSlotTypes.Melee,
        WeaponTypes.Pistol or WeaponTypes.SMG => WeaponSlotTypes.Additional,
        WeaponTypes.Rifle or WeaponTypes.Shotgun => WeaponSlotTypes.Main,
        WeaponTypes.Heavy => WeaponSlotTypes.Heavy,
        _ => WeaponSlotTypes.Universal,
    };

    /// <summary>
    /// Puts a weapon into a slot, not into his hand. Returns the number of the item that was there, 0 for none, or -1 if it is refused.
    /// A temporary one isn't saved, and never runs out of rounds.
    /// </summary>
    public int EquipWeapon(GameItemWeapon weaponItem, int slotIndex, bool temporary)
    {
        if (!CanChange(slotIndex)) return -1;
        // The slot's old instance goes back to the pool below, so it has to leave the hand first,
        // while DeInit can still return a gun's rounds and its callbacks can be cut.
        if (slotIndex == currentSlotIndex) ActivateFists();
        int before = Note(slotIndex, weaponItem.ID);
        var slot = WeaponSet.Slots[slotIndex];
        slot.WeaponPrefab = weaponItem.Weapon;
        UpdateWeaponSlotPlaceholder(slotIndex);
        // Written in both cases, because a gun from the pool may still carry the flag of its last
        // use. It needs the instance that the placeholder step has just made.
        if (slot.WeaponInstance is RangedWeapon gun) gun.IsFiniteAmmo = !temporary;
        if (slot.WeaponInstance is MeleeWeapon) UpdatePlayerStats();
        if (!temporary) PlayerStoreProfile.SaveLoadout();
        return before;
    }

    public void UnEquipWeapon(int slotIndex)
    {
        if (!CanChange(slotIndex)) return;
        if (slotIndex == currentSlotIndex) ActivateFists();
        // 0 means an empty slot, the same number that Note returns for a key nobody has written
        // yet.
        Note(slotIndex, 0);
        var slot = WeaponSet.Slots[slotIndex];
        if (slot.WeaponInstance != null) PoolManager.Instance.ReturnToPool(slot.WeaponInstance);
        (slot.WeaponPrefab, slot.WeaponInstance) = (null, null);
        PlayerStoreProfile.SaveLoadout();
    }

    /// <summary>Searches answer -1 where there is no slot.</summary>
    bool CanChange(int slotIndex) => !WeaponSet.Locked && slotIndex >= 0 && slotIndex < WeaponSet.Slots.Length;

    /// <summary>
    /// Changes only the loadout in memory; the callers decide whether SaveLoadout follows.
    /// </summary>
    static int Note(int slotIndex, int item)
    {
        var (carried, key) = (PlayerStoreProfile.CurrentLoadout.Weapons, Loadout.KeyFromWeaponSlot(slotIndex));
        int before = carried.GetValueOrDefault(key);
        carried[key] = item;
        return before;
    }

    /// <summary>Until it is unlocked, he keeps what he has in his hand.</summary>
    public void LockWeponSet() => WeaponSet.Locked = true;
    public void UnlockWeponSet() => WeaponSet.Locked = false;

    /// <summary>
    /// The slot must have a prefab, and its old instance must not be in the hand, since it returns
    /// to the pool. The new one stays switched off until InitWeapon.
    /// </summary>
    public void UpdateWeaponSlotPlaceholder(int slotIndex)
    {
        var slot = WeaponSet.Slots[slotIndex];
        if (slot.WeaponInstance != null) PoolManager.Instance.ReturnToPool(slot.WeaponInstance);
        var weapon = slot.WeaponInstance = PoolManager.Instance.GetFromPool<Weapon>(slot.WeaponPrefab!, slot.Placeholder);
        weapon.Object.IsOn = false;
    }

    /// <summary>The next slot with something in it; after the last one come the fists.</summary>
    public void ChooseNextSlot()
    {
        int count = WeaponSet.Slots.Length;
        // The last step comes back to the slot he started from. With 4 slots and index 2 the order
        // is 3, 0, 1, 2, so a lone weapon is chosen again.
        for (int step = 1; step <= count; step++)
        {
            int slot = (currentSlotIndex + step) % count;
            if (WeaponSet.Slots[slot].WeaponInstance == null) continue;
            ChooseSlot(slot);
            return;
        }
    }

    // ---- what is in his hand -----------------------------------------------------------------------------------------

    public void ActivateFists()
    {
        if (WeaponSet.Locked) return;
        Take(WeaponSet.GetFirstSlotOfType(WeaponSlotTypes.None)?.WeaponInstance);
    }

    /// <summary>
    /// The index isn't checked here, so it must lie within Slots. An empty slot is allowed and
    /// leaves him with nothing in his hand.
    /// </summary>
    public void ChooseSlot(int slotIndex)
    {
        if (WeaponSet.Locked) return;
        Take(WeaponSet.Slots[slotIndex].WeaponInstance);
        currentSlotIndex = slotIndex;
    }

    void Take(Weapon? weapon)
    {
        // The old weapon ends before the new one begins, even if both are the same. A gun chosen
        // again thus empties its cartridge into the reserve and refills it in Init.
        DeInitWeapon(currentWeapon);
        currentWeapon = weapon;
        InitWeapon();
    }

    public void InitWeapon()
    {
        if (currentWeapon == null) return;
        WeaponImage?.Sign = currentWeapon.image;
        currentWeapon.Object.IsOn = true;
        // An empty gun refills itself in Init, before the callbacks are attached, so that change
        // reaches nobody and the ammo text has to be written separately below.
        currentWeapon.Init();
        (currentWeapon.PerformAttackEvent, currentWeapon.InflictDamageEvent) = (PerformAttackEvent, InflictDamageEvent);
        if (currentWeapon is RangedWeapon gun)
        {
            (gun.AmmoChangedEvent, gun.RechargeStartedEvent) = (AmmoChanged, RechargeStarted);
            UpdateAmmoText(gun);
        }
        ShowAmmo(currentWeapon is RangedWeapon);
    }

    public void DeInitWeapon(Weapon? weapon)
    {
        if (weapon == null) return;
        (weapon.PerformAttackEvent, weapon.InflictDamageEvent) = (null, null);
        weapon.DeInit();
        ShowAmmo(false);
        weapon.Object.IsOn = false;
    }

    /// <summary>
    /// Only the object is switched: the weapon stays current and keeps its callbacks, as DeInit
    /// isn't called.
    /// </summary>
    public void HideWeapon() => currentWeapon?.Object.IsOn = false;
    public void ShowWeapon() => currentWeapon?.Object.IsOn = true;

    public bool CheckIsThisWeaponControllerWeapon(Weapon weapon) => weapon == currentWeapon;

    /// <summary>Whoever gets up, or out of a car, has had time to reload.</summary>
    public void CheckReloadOnWakeUp()
    {
        // Fills the cartridge at once, without RechargeDelay. An empty hand or a melee weapon
        // doesn't match the pattern.
        if (currentWeapon is RangedWeapon { IsCartridgeEmpty: true } gun) gun.RechargeFinish();
    }

    // ---- attacks: asked for here, performed by the animation ----------------------------------------------------------

    public void Attack()
    {
        if (currentWeapon != null) attackTargetParameters.AttackMethod = AttackMethod.Attack;
    }

    public void Attack(HitEntity victim) => (attackTargetParameters.AttackMethod, attackTargetParameters.Victim) = (AttackMethod.AttackEntity, victim);

    public void Attack(Vector3 direction)
        => (attackTargetParameters.AttackMethod, attackTargetParameters.Direction) = (AttackMethod.AttackByDirection, direction);

    /// <summary>
    /// The request isn't cleared afterwards, so another call repeats it with the same target.
    /// Whether a gun really fires is decided in its PrepareAttack.
    /// </summary>
    public void AttackWithWeapon()
    {
        switch (attackTargetParameters.AttackMethod)
        {
            case AttackMethod.Attack: currentWeapon?.Attack(Owner); break;
            case AttackMethod.AttackByDirection: currentWeapon?.Attack(Owner, attackTargetParameters.Direction); break;
            case AttackMethod.AttackEntity: currentWeapon?.Attack(Owner, attackTargetParameters.Victim); break;
            default: World.Log.Error("Unsupported attack method!", Object); break;
        }
    }

    public void MeleeWeaponAttack(int attackState) => (currentWeapon as MeleeWeapon)?.MeleeAttack(attackState);

    public void Aim() { }
    public void Hold() { }

    // ---- what his weapon reports -------------------------------------------------------------------------------------

    void PerformAttackEvent(Weapon weapon)
    {
        weapon.PlayAttackSound(AudioSource);
        // A gun raises this once for each shot, before its rays are cast, so a shotgun with 8 rays
        // gives one sound, one flash and one kick.
        if (weapon is not RangedWeapon gun) return;
        if (gun.Muzzle != null) WeaponManager.Instance?.StartShootSFX(gun.Muzzle, gun.ShotSfx);
        if (Owner is Player) MakeShotFireKick(gun.FireKickPower);
    }

    static void MakeShotFireKick(float kickPower)
    {
        if (EffectManager.Instance?.Create<FireKick>() is not { } kick) return;
        kick.KickAngle = kickPower;
        kick.Play();
    }

    void InflictDamageEvent(Weapon weapon, HitEntity? owner, HitEntity victim, Vector3 hitPos, Vector3 hitVector, float defenceReduction)
    {
        // Strength counts for melee only: with a multiplier of 1.5, a blow of 20 deals 30, while a
        // bullet of 20 stays at 20. A shotgun comes here once for each ray that strikes an enemy.
        float factor = weapon.Archetype == WeaponArchetype.Melee ? meleeWeaponDamageMultipler : 1;
        victim.OnHit(weapon.WeaponDamageType, owner, factor * weapon.Damage, hitPos, hitVector, defenceReduction);
    }

    /// <summary>
    /// The cast holds because InitWeapon attaches this handler to a RangedWeapon only.
    /// </summary>
    void AmmoChanged(Weapon weapon) => UpdateAmmoText((RangedWeapon)weapon);

    void RechargeStarted(Weapon weapon) => ((RangedWeapon)weapon).PlayRechargeSound(AudioSource);

    public void UpdateAmmoText(RangedWeapon weapon)
    {
        if (Owner is Player) AmmoText?.Write($"{weapon.AmmoCountText}");
    }

    void ShowAmmo(bool shown) => AmmoText?.IsShown = shown;

    // ---- weapons in a plain list -------------------------------------------------------------------------------------

    public void InitWeapon(int index)
    {
        if (Weapons.Count == 0) return;
        // The remainder lets callers pass an index beyond the end: with 3 weapons, 3 becomes 0.
        currentWeaponIndex = index % Weapons.Count;
        Take(Weapons[currentWeaponIndex]);
    }

    /// <summary>The next one in the list, or the one before; it goes round at both ends.</summary>
    public void SwitchWeapon(bool right)
    {
        if (Weapons.Count < 2) return;
        // Adding Count - 1 goes one back without a negative remainder: with 3 weapons, left from 0
        // gives 2.
        InitWeapon(currentWeaponIndex + (right ? 1 : Weapons.Count - 1));
    }

    public void AddWeaponInList(Weapon weapon)
    {
        if (!Weapons.Contains(weapon)) Weapons.Add(weapon);
    }

    public void RemoveWeaponFromList(Weapon weapon)
    {
        if (!Weapons.Contains(weapon)) return;
        ActivateWeaponByType(WeaponArchetype.Melee);
        Weapons.Remove(weapon);
        // Those behind the removed weapon move down, so the index is looked up again: if the
        // pistol leaves a list of pistol and bat, the bat goes from 1 to 0. A weapon that isn't
        // found gives -1, which becomes 0.
        currentWeaponIndex = Math.Max(0, Weapons.IndexOf(currentWeapon!));
    }

    public bool ActivateWeaponByType(WeaponArchetype archetype)
    {
        if (Weapons.Count < 2) return false;
        // A gun with neither cartridge nor reserve is passed over, so the search may settle on a
        // later one of the same archetype.
        int index = Weapons.FindIndex(weapon => weapon.Archetype == archetype && weapon is not RangedWeapon { AmmoCount: <= 0 });
        if (index < 0) return false;
        InitWeapon(index);
        return true;
    }
}
