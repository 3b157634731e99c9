using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Loads the gun in his hand. A gamepad has one button for this and for the kick: it loads whatever can be loaded, unless somebody stands there to be
/// kicked and the gun can wait. Whoever presses it once more while he loads doesn't ask for a kick.
/// </summary>
sealed class ReloadKey : Element
{
    const float Low = 0.25f;                        // share of what fits in
    const int Least = 4;                            // a gun with fewer rounds is always nearly empty

    public ReloadKey() : base("Reload") => this.Sized(1).Clickable(static () => PlayerManager.Instance.Player.Reload(), Key.G);

    public static bool IsLow(RangedWeapon gun) => gun.AmmoCartridgeCapacity >= Least && gun.AmmoInCartridgeCount <= gun.AmmoCartridgeCapacity * Low;

    protected override void Frame() => Key = Screen.Hand != Hand.Pad || IsMeant(PlayerManager.Instance.Player) ? Key.G : Key.None;

    static bool IsMeant(Player hero)
        => hero.WeaponController.CurrentWeapon is RangedWeapon { EnergyCost: 0, HasReserve: true } gun and not EnergyAmmoRangedWeapon
        && gun.AmmoInCartridgeCount < gun.AmmoCartridgeCapacity && (IsLow(gun) && !gun.IsRecharging || hero.Object.FindBelow<SuperKick>() is not { KickConditions: true });
}
