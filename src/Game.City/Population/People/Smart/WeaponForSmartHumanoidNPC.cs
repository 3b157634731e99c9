/*
 * Carries one set of weapons from person to person by way of the pool. Init restores the spare
 * rounds, hangs the placeholders in his hands and lists the weapons with his controller; DeInit
 * undoes the last two before the kit is returned.
 */
namespace Game.Enemy;

/// <summary>The weapons of one kind of person. They lie in his hands while he fights.</summary>
public sealed class WeaponForSmartHumanoidNPC : Component
{
    public SceneObject? RightHandWeaponPlaceholder, LeftHandWeaponPlaceholder;

    Weapon[]? weaponsInCase;
    /// <summary>
    /// Runs parallel to weaponsInCase, with 0 for whatever isn't a gun.
    /// </summary>
    int[] weaponsStartAmmo = [];
    SmartHumanoidWeaponController? currentWeaponController;

    public void Init(BaseNPC controlledNPC, SmartHumanoidWeaponController parentWeaponController)
    {
        // Only the first Init collects. Later ones refill: a gun found with 30 spare rounds and
        // left with 12 has 30 again.
        if (weaponsInCase == null) Collect();
        else
            for (int i = 0; i < weaponsInCase.Length; i++)
                if (weaponsInCase[i] is RangedWeapon gun) gun.AmmoOutOfCartridgeCount = weaponsStartAmmo[i];
        Hang(RightHandWeaponPlaceholder, controlledNPC.SpecificNpcLinks.RightHand);
        Hang(LeftHandWeaponPlaceholder, controlledNPC.SpecificNpcLinks.LeftHand);
        currentWeaponController = parentWeaponController;
        parentWeaponController.Weapons.AddRange(weaponsInCase!);
    }

    public void DeInit()
    {
        currentWeaponController?.Weapons.Clear();
        currentWeaponController = null;
        // Otherwise the placeholders would stay behind on his body.
        Hang(RightHandWeaponPlaceholder, Object);
        Hang(LeftHandWeaponPlaceholder, Object);
    }

    void Collect()
    {
        List<Weapon> found = [];
        Object.FindAllBelow(found, alsoInactive: true);
        weaponsInCase = [.. found];
        weaponsStartAmmo = [.. found.Select(static weapon => weapon is RangedWeapon gun ? gun.AmmoOutOfCartridgeCount : 0)];
        // Off until ChangeWeapon turns one on.
        foreach (var weapon in found) weapon.Object.IsOn = false;
    }

    static void Hang(SceneObject? placeholder, SceneObject? place)
    {
        if (placeholder != null && place != null) placeholder.SetParent(place, keepWorldPose: false);
    }
}
