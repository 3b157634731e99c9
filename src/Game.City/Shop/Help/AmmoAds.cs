namespace Game.GlobalComponent.HelpfulAds;

/// <summary>Another pack for what the hero holds.</summary>
public sealed class AmmoAds : HelpfulAds
{
    public override HelpfullAdsType HelpType() => HelpfullAdsType.Ammo;
    public override void HelpAccepted() => PlayerManager.Instance.Player.AddAmmoForCurrentWeapon();

    /// <summary>The offer may have waited, and he may hold something else by now.</summary>
    public override bool IsUseful
        => PlayerManager.Instance.WeaponController.CurrentWeapon is RangedWeapon { AmmoContainer.AmmoCount: 0 };
}
