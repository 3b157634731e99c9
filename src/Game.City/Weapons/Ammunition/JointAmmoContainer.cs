namespace Game.Weapons;

/// <summary>The hero's spare ammunition of one type. All his guns that take it draw from here; the shop keeps the number.</summary>
public class JointAmmoContainer : Component
{
    public required GameItemAmmo GameItemAmmo;      // a pack of it

    int ammoCount;

    public int AmmoCount
    {
        get => GetAmmoCount();
        set => ammoCount = value;
    }

    public int PerStackAmount => GameItemAmmo.ShopVariables.PerStackAmount;

    protected virtual int GetAmmoCount() => ammoCount;

    public void SaveAmmo() => ShopManager.Instance!.SetBIValue(GameItemAmmo.ID, AmmoCount);

    /// <summary>Takes what the shop has noted, and shows it if the gun in his hand draws from here.</summary>
    public void UpdateAmmo()
    {
        ammoCount = ShopManager.Instance!.GetBIValue(GameItemAmmo.ID, inGems: false);
        var weapons = PlayerManager.Instance.WeaponController;
        if (weapons.CurrentWeapon is RangedWeapon gun && gun.AmmoContainer == this) weapons.UpdateAmmoText(gun);
    }

    /// <summary>Saved at once: what was found must not vanish with the power, nor with the next purchase.</summary>
    public void AddPack()
    {
        ammoCount += PerStackAmount;
        SaveAmmo();
    }
}
