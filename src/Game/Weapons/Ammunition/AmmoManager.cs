/// <summary>Keeps the hero's spare ammunition, type by type, in the containers below it.</summary>
public sealed class AmmoManager : Component
{
    static readonly PerWorld<AmmoManager?> instance = new();

    readonly List<JointAmmoContainer> ammoContainers = [];

    public static AmmoManager? Instance => instance.Found;

    public JointAmmoContainer? GetContainer(AmmoTypes neededType)
    {
        if (ammoContainers.Count == 0) Object.FindAllBelow(ammoContainers, alsoInactive: true);
        foreach (var container in ammoContainers)
            if (container.AmmoType == neededType) return container;
        return null;
    }

    /// <summary>One pack, saved at once: what was picked up must not vanish with the power.</summary>
    public void AddAmmo(AmmoTypes neededType)
    {
        if (GetContainer(neededType) is not { } container) return;
        container.AmmoCount += container.PerStackAmount;
        container.SaveAmmo();
        var weapons = PlayerManager.Instance.WeaponController;
        if (weapons.CurrentWeapon is RangedWeapon gun && gun.AmmoType == neededType) weapons.UpdateAmmoText(gun);
    }
}
