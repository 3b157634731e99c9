/// <summary>
/// Keeps the hero's spare ammunition, type by type, in the containers below it. Each kind of rounds that the shop sells brings its own.
/// </summary>
public sealed class AmmoManager : Component
{
    static readonly PerWorld<AmmoManager?> instance = new();

    readonly List<JointAmmoContainer> ammoContainers = [];
    bool inited;

    public static AmmoManager? Instance => instance.Found;

    /// <summary>Containers that the scene has laid out are filled with what was left of them.</summary>
    public void Init()
    {
        if (inited) return;
        inited = true;
        Object.FindAllBelow(ammoContainers, alsoInactive: true);
        foreach (var container in ammoContainers) container.UpdateAmmo();
    }

    public JointAmmoContainer? GetContainer(AmmoTypes neededType)
    {
        Init();
        foreach (var container in ammoContainers)
            if (container.GameItemAmmo.AmmoType == neededType) return container;
        return null;
    }

    /// <summary>One for each type. A new game begins with one pack, every other one with what was left.</summary>
    public void CreateContainer(GameItemAmmo item)
    {
        if (GetContainer(item.AmmoType) != null) return;
        var container = new JointAmmoContainer { GameItemAmmo = item };
        Object.Add(new SceneObject($"{item.AmmoType}") { container });
        ammoContainers.Add(container);
        if (ShopManager.Instance!.BoughtAlredy(item)) container.UpdateAmmo();
        else container.AddPack();
    }

    public void AddContainer(GameItemAmmo item)
    {
        Init();
        if (ammoContainers.Find(container => container.GameItemAmmo.ID == item.ID) is { } known) known.AddPack();
        else CreateContainer(item);
    }

    public void AddAmmo(AmmoTypes neededType)
    {
        if (neededType == AmmoTypes.None) return;
        GetContainer(neededType)?.AddPack();
        var weapons = PlayerManager.Instance.WeaponController;
        if (weapons.CurrentWeapon is RangedWeapon gun && gun.AmmoType == neededType) weapons.UpdateAmmoText(gun);
    }

    /// <summary>The shop has sold some.</summary>
    public void UpdateAmmo(AmmoTypes neededType) => GetContainer(neededType)?.UpdateAmmo();
}
