namespace Game.GlobalComponent.HelpfulAds;

/// <summary>Another pack for what the hero holds.</summary>
public sealed class AmmoAds : HelpfulAds
{
    public override HelpfullAdsType HelpType() => HelpfullAdsType.Ammo;
    public override void HelpAccepted() => PlayerManager.Instance.Player.AddAmmoForCurrentWeapon();
}
