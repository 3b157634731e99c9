/// <summary>Stands in for a service: a video is a page of our own, which can be closed when it is over. Nothing ever appears unasked.</summary>
public sealed class LocalAdverts : Component, IAdverts
{
    public OfflineAdsFullscreen View = null!;

    public Action? InterstitialShown { get; set; }
    public Action? InterstitialClosed { get; set; }
    public Action? RewardedVideoStarted { get; set; }
    public Action? RewardedVideoOpened { get; set; }
    public Action? RewardedVideoClosed { get; set; }

    public bool IsInterstitialReady => false;
    public bool IsRewardedVideoAvailable { get; private set; }

    public void Initialise(string appKey, params ReadOnlySpan<AdUnit> units) => IsRewardedVideoAvailable = units.Contains(AdUnit.RewardedVideo);

    public void LoadInterstitial() { }
    public void ShowInterstitial() { }
    public void LoadBanner() { }

    public void ShowRewardedVideo(Action<AdsResult>? ended = null)
    {
        RewardedVideoOpened.Raise();
        RewardedVideoStarted.Raise();
        View.ShowAd(_ =>
        {
            RewardedVideoClosed.Raise();
            ended?.Invoke(AdsResult.Finished);
        });
    }
}
