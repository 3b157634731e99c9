/*
 * Pays a fixed sum once its advert was watched. AdsType decides which request it answers and
 * ByGems which purse it fills, so the two have to be set to match.
 */
using System.Globalization;

namespace Game.GlobalComponent.HelpfulAds;

/// <summary>Money or gems, without the bonus of a VIP.</summary>
public sealed class MoneyAds : HelpfulAds
{
    public HelpfullAdsType AdsType = HelpfullAdsType.Money;
    public bool ByGems;
    public int AddedMoney = 300;

    public override HelpfullAdsType HelpType() => AdsType;

    public override void HelpAccepted()
    {
        if (ByGems) PlayerInfoManager.Gems += AddedMoney;
        else PlayerInfoManager.Money += AddedMoney;
        InGameLogManager.Instance.RegisterNewMessage(ByGems ? MessageType.Gems : MessageType.Money,
            AddedMoney.ToString(CultureInfo.InvariantCulture));
    }
}
