using System.Globalization;
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelWeapons : ShopInfoPanel
{
    public required Gauge DamageSlider, AttackSpeedSlider;
    public required Text DefenceIgnorenceText, DamageTypeText, AmmoTypeText;
    public required Element m_AmmoCount;                    // how many rounds he has
    public required Text m_AmmoCountLabel;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        if (item is not GameItemWeapon { Model: var weapon }) return;
        DamageSlider.Share = MathF.Min(1, weapon.Damage / GameItemWeapon.maxDamage);
        AttackSpeedSlider.Share = GameItemWeapon.minAttackDelay / weapon.AttackDelay;
        Write(DefenceIgnorenceText,
            $"Defence Ignorence: {Bright((weapon.DefenceIgnorence * 100).ToString("G7", CultureInfo.InvariantCulture) + "%")}");
        Write(DamageTypeText, $"Damage Type: {Bright($"{weapon.WeaponDamageType}")}");
        AmmoTypeText.IsShown = weapon.AmmoType != AmmoTypes.None;
        Write(AmmoTypeText, $"AmmoType: {Bright($"{weapon.AmmoType}")}");

        var shop = ShopManager.Instance!;
        var rounds = shop.CurrentSelectedAmmoItem?.GameItem;
        m_AmmoCount.IsShown = rounds != null;
        if (rounds != null) m_AmmoCountLabel.Value = StringsUtility.FormatNumber(shop.CountOf(rounds));
    }
}
