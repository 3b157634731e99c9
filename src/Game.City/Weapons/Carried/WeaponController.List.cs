namespace Game.Weapons;

/// <summary>Weapons in a plain list, for whoever has no slots.</summary>
public sealed partial class WeaponController
{
    public void AddWeaponInList(Weapon weapon)
    {
        if (!Weapons.Contains(weapon)) Weapons.Add(weapon);
    }

    public void RemoveWeaponFromList(Weapon weapon)
    {
        if (!Weapons.Contains(weapon)) return;
        ActivateWeaponByType(WeaponArchetype.Melee);
        Weapons.Remove(weapon);
        currentWeaponIndex = Math.Max(0, Weapons.IndexOf(currentWeapon!));      // those behind it have moved up
    }

    /// <summary>Makes it the current one, but not ready. The index goes round.</summary>
    public void GetWeapon(int index)
    {
        if (Weapons.Count == 0) return;
        currentWeaponIndex = index % Weapons.Count;
        currentWeapon = Weapons[currentWeaponIndex];
    }

    /// <summary>The first one if none has this name.</summary>
    public void GetWeapon(string name) => GetWeapon(Math.Max(0, Weapons.FindIndex(weapon => weapon.Object.Name == name)));

    public void InitWeapon(int index)
    {
        DeInitWeapon(currentWeapon);
        GetWeapon(index);
        InitWeapon();
    }

    /// <summary>The next one in the list, or the one before; it goes round at both ends.</summary>
    public void SwitchWeapon(bool right)
    {
        if (Weapons.Count > 1) InitWeapon(currentWeaponIndex + (right ? 1 : Weapons.Count - 1));
    }

    /// <summary>The first of a kind that isn't empty.</summary>
    public bool ActivateWeaponByType(WeaponArchetype archetype)
    {
        if (Weapons.Count < 2) return false;
        int index = Weapons.FindIndex(weapon => weapon.Archetype == archetype && weapon is not RangedWeapon { AmmoCount: <= 0 });
        if (index < 0) return false;
        InitWeapon(index);
        return true;
    }
}
