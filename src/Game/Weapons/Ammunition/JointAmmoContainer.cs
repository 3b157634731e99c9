namespace Game.Weapons;

/// <summary>The hero's spare ammunition of one type. All his guns that take it draw from here; the shop keeps the number.</summary>
public sealed class JointAmmoContainer : Component
{
    public required GameItemAmmo GameItemAmmo;      // a pack of it

    public int AmmoCount { get; set; }

    public int PerStackAmount => GameItemAmmo.ShopVariables.PerStackAmount;

    /// <summary>What was left of it; a new game begins with one pack.</summary>
    public void Fill()
    {
        if (!ShopManager.Instance!.BoughtAlredy(GameItemAmmo)) ShopManager.Instance.SetBIValue(GameItemAmmo.ID, PerStackAmount);
        UpdateAmmo();
    }

    public void SaveAmmo() => ShopManager.Instance!.SetBIValue(GameItemAmmo.ID, AmmoCount);

    public void UpdateAmmo() => AmmoCount = ShopManager.Instance!.GetBIValue(GameItemAmmo.ID, inGems: false);
}
