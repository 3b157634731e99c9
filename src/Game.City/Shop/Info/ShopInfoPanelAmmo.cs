using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelAmmo : ShopInfoPanel
{
    public required Text AmmoTypeText, CurrAmmoAmountText;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (item is not GameItemAmmo ammo) return;
        Write(AmmoTypeText, $"AmmoType: {Bright($"{ammo.AmmoType}")}");
        Write(CurrAmmoAmountText, $"Current amount: {Bright($"{ShopManager.Instance!.CountOf(item)}")}");
    }
}
