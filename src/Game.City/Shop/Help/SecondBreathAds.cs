namespace Game.GlobalComponent.HelpfulAds;

public sealed class SecondBreathAds : HelpfulAds
{
    public float RecoveryProcent = 0.5f;            // share of all stamina

    public override HelpfullAdsType HelpType() => HelpfullAdsType.Stamina;

    public override void HelpAccepted()
    {
        var stamina = PlayerManager.Instance.Player.stats.stamina;
        stamina.SetAmount(stamina.Max * RecoveryProcent);
    }
}
