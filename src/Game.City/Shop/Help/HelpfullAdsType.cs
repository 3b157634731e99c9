/*
 * Names the kinds of help by which HelpfullAdsManager finds the component.
 */
namespace Game.GlobalComponent.HelpfulAds;

public enum HelpfullAdsType { None, Heal, Time, Stamina, VehicleRepair, Money, Ammo, FreeMoney, FreeGems, Ressurect }
