namespace Game.Weapons;

/// <summary>A place for one weapon on somebody's body.</summary>
public sealed class WeaponSlot
{
    public WeaponSlotTypes WeaponSlotType;
    public Template? WeaponPrefab;
    public Weapon? WeaponInstance;              // switched off unless it is in his hand
    public SceneObject? Placeholder;
    public GameItem? BuyToUnlock;               // takes no weapon before this is bought

    public bool Available => BuyToUnlock == null || ShopManager.Instance!.BoughtAlredy(BuyToUnlock);
}
