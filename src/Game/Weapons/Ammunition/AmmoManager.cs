/// <summary>Keeps the hero's spare ammunition, type by type, in the containers below it.</summary>
public sealed class AmmoManager : Component
{
    static readonly PerWorld<AmmoManager?> instance = new();

    readonly List<JointAmmoContainer> ammoContainers = [];

    public static AmmoManager? Instance => instance.Found;

    public JointAmmoContainer? GetContainer(AmmoTypes neededType)
    {
        foreach (var container in ammoContainers)
            if (container.GameItemAmmo.AmmoType == neededType) return container;
        return null;
    }

    /// <summary>One for each type.</summary>
    public void CreateContainer(GameItemAmmo item)
    {
        if (GetContainer(item.AmmoType) != null) return;
        var container = new JointAmmoContainer { GameItemAmmo = item };
        container.Fill();
        Object.Add(new SceneObject($"{item.AmmoType}") { container });
        ammoContainers.Add(container);
    }

    /// <summary>One pack, saved at once: what was picked up must not vanish with the power.</summary>
    public void AddAmmo(AmmoTypes neededType)
    {
        if (GetContainer(neededType) is not { } container) return;
        container.AmmoCount += container.PerStackAmount;
        container.SaveAmmo();
        ShowAmmo(neededType);
    }

    /// <summary>The shop has sold some.</summary>
    public void UpdateAmmo(AmmoTypes neededType)
    {
        GetContainer(neededType)?.UpdateAmmo();
        ShowAmmo(neededType);
    }

    static void ShowAmmo(AmmoTypes changed)
    {
        var weapons = PlayerManager.Instance.WeaponController;
        if (weapons.CurrentWeapon is RangedWeapon gun && gun.AmmoType == changed) weapons.UpdateAmmoText(gun);
    }
}
