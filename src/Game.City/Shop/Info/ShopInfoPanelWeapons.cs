/*
 * Shows a weapon's numbers, read from its prototype, and the rounds the player has for it. The two
 * bars are measured against limits that GameItemWeapon.Init gathers, so the items must be
 * registered before a panel is filled. The rounds come last, since a weapon may have none in the
 * shop.
 */
using System.Globalization;
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelWeapons : ShopInfoPanelDefault
{
    public required Gauge DamageSlider, AttackSpeedSlider;
    public required Text DefenceIgnorenceText, DamageTypeText, AmmoTypeText;
    public required Element m_AmmoCount;                    // how many rounds he has
    public required Icon m_AmmoIcon;
    public required Text m_AmmoCountLabel;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (!Is(item, out GameItemWeapon? arm, "Пытался показать инфо оружия для неизвестного типа предмета.")) return;
        var weapon = arm.Model;
        // maxDamage stops at 300, so a weapon of 450 would reach 1.5 without the Min.
        DamageSlider.Share = MathF.Min(1, weapon.Damage / GameItemWeapon.maxDamage);
        // A shorter delay fills more: where the shortest is 0.1, a delay of 0.4 gives 0.25.
        AttackSpeedSlider.Share = GameItemWeapon.minAttackDelay / weapon.AttackDelay;
        Write(DefenceIgnorenceText, Fact("Defence Ignorence", (weapon.DefenceIgnorence * 100).ToString("G7", CultureInfo.InvariantCulture) + "%"));
        Write(DamageTypeText, Fact("Damage Type", $"{weapon.WeaponDamageType}"));
        AmmoTypeText.IsShown = weapon.AmmoType != AmmoTypes.None;
        Write(AmmoTypeText, Fact("AmmoType", $"{weapon.AmmoType}"));

        var shop = ShopManager.Instance!;
        var rounds = shop.GetShopItemByType<GameItemAmmo>(ItemsTypes.PatronContainer, [weapon.AmmoType], out var shelf, out _);
        m_AmmoCount.IsShown = rounds != null;
        if (rounds == null) return;
        m_AmmoIcon.Sign = shelf!.GameItem.ShopVariables.ItemIcon;
        m_AmmoCountLabel.Value = StringsUtility.FormatNumber(shop.CountOf(rounds));
    }
}
