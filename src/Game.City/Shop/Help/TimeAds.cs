/*
 * Adds a share of the quest's full time to its timer, and is useful only while that timer counts
 * down.
 */
namespace Game.GlobalComponent.HelpfulAds;

public sealed class TimeAds : HelpfulAds
{
    public float ProcentTime = 0.25f;               // share of all that the quest had

    public override bool IsUseful => QwestTimerManager.Instance.countdown;

    public override HelpfullAdsType HelpType() => HelpfullAdsType.Time;
    public override void HelpAccepted() => QwestTimerManager.Instance.AddAdditionalTimeOfProcentMaxTime(ProcentTime);
}
