namespace Game.PickUps;

public sealed class BulletsPickup : PickUp
{
    public AmmoTypes BulletType;

    public override void TakePickUp()
    {
        AmmoManager.Instance?.AddAmmo(BulletType);
        Tell(MessageType.Bullets, $"{BulletType}");
        Tell(MessageType.Collect, Carried is { } gun ? $"For your {gun.Name}" : AtHome is { } other ? $"For your {other.Name}, which you left at home" : "No gun of yours takes them");
        base.TakePickUp();
    }

    /// <summary>Nobody knows calibres by heart. While he is a robot his guns are at home, and theirs all the same.</summary>
    RangedWeapon? Carried
    {
        get
        {
            foreach (var slot in PlayerManager.Instance.DefaultWeaponController.WeaponSet.Slots)
                if (slot.WeaponPrefab?.Prototype.Find<RangedWeapon>() is { } gun && gun.AmmoType == BulletType) return gun;
            return null;
        }
    }

    /// <summary>What he has bought and put into no slot.</summary>
    RangedWeapon? AtHome
    {
        get
        {
            foreach (var item in ItemsManager.Instance.Items.Values)
                if (item is GameItemWeapon { Model: RangedWeapon gun } && gun.AmmoType == BulletType && ShopManager.Instance?.BoughtAlredy(item) == true) return gun;
            return null;
        }
    }
}
