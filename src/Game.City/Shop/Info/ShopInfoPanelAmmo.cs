/*
 * Adds the kind of rounds and the number the player owns to the base panel; an item of another
 * class gets the base part and a warning.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelAmmo : ShopInfoPanelDefault
{
    public required Text AmmoTypeText, CurrAmmoAmountText;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (!Is(item, out GameItemAmmo? ammo, "Пытался показать инфо о патронах для неизвестного типа предмета.")) return;
        Write(AmmoTypeText, Fact("AmmoType", $"{ammo.AmmoType}"));
        Write(CurrAmmoAmountText, Fact("Current amount", $"{ShopManager.Instance!.CountOf(item)}"));
    }
}
