namespace Game.GlobalComponent.HelpfulAds;

/// <summary>A night in hospital. Whoever sends the bill hears the answer and tears it up.</summary>
public sealed class RessurectAds : HelpfulAds
{
    public override HelpfullAdsType HelpType() => HelpfullAdsType.Ressurect;
    public override void HelpAccepted() { }
}
