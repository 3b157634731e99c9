namespace Game.Weapons;

/// <summary>The hero's spare ammunition of one type. All his guns that take it draw from here.</summary>
public sealed class JointAmmoContainer : Component
{
    public AmmoTypes AmmoType;
    public int PerStackAmount = 30;         // rounds in a pack

    public int AmmoCount { get; set; }

    string Key => $"Ammo{AmmoType}";

    protected override void Created() => UpdateAmmo();

    public void SaveAmmo() => BaseProfile.StoreValue(AmmoCount, Key);

    public void UpdateAmmo() => AmmoCount = BaseProfile.ResolveValue(Key, PerStackAmount);
}
