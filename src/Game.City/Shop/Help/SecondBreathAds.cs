/*
 * Sets stamina to a share of its maximum instead of adding to it: with 100 at most, 20 becomes 50,
 * and from 50 up the help isn't useful.
 */
namespace Game.GlobalComponent.HelpfulAds;

public sealed class SecondBreathAds : HelpfulAds
{
    public float RecoveryProcent = 0.5f;            // share of all stamina

    static CharacterStat Breath => PlayerManager.Instance.Player.stats.stamina;

    public override bool IsUseful => Breath.Current < Breath.Max * RecoveryProcent;

    public override HelpfullAdsType HelpType() => HelpfullAdsType.Stamina;

    public override void HelpAccepted() => Breath.SetAmount(Breath.Max * RecoveryProcent);
}
