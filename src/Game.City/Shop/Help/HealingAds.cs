/*
 * Gives back health for an advert: useful to a living hero with any wound, but urgent, and so
 * offered unasked, only below the share in OfferedBelow.
 */
namespace Game.GlobalComponent.HelpfulAds;

public sealed class HealingAds : HelpfulAds
{
    public float HealProcent = 0.25f;               // share of all health
    public float OfferedBelow = 0.2f;

    static Player Hero => PlayerManager.Instance.Player;

    public override bool IsUseful => !Hero.Dead && Hero.Health.Current < Hero.Health.Max;
    public override bool IsUrgent => !Hero.Dead && Hero.Health.Current < Hero.Health.Max * OfferedBelow;

    public override HelpfullAdsType HelpType() => HelpfullAdsType.Heal;

    public override void HelpAccepted()
    {
        // A share of the maximum, not of what is left: 200 at most brings 50.
        Hero.AddHealth(Hero.Health.Max * HealProcent);
        InGameLogManager.Instance.RegisterNewMessage(MessageType.HealthPack, $"{(int)(HealProcent * 100)}% ");
    }
}
