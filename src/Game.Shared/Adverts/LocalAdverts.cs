/// <summary>
/// Stands in for a service: a video is a page of our own, which can be closed when it is over. Nothing ever appears unasked, and there
/// are few, or nobody would earn his money in the city.
/// </summary>
public sealed class LocalAdverts : Component, IAdverts
{
    const string LastKey = "LastVideo", CountKey = "VideosToday";

    public OfflineAdsFullscreen View = null!;
    public int VideosPerDay = 3, MinutesBetween = 20;

    long last;                              // a file time
    int count;                              // on that day
    bool isServed;

    public Action? InterstitialShown { get; set; }
    public Action? InterstitialClosed { get; set; }
    public Action? RewardedVideoStarted { get; set; }
    public Action? RewardedVideoOpened { get; set; }
    public Action? RewardedVideoClosed { get; set; }

    public bool IsInterstitialReady => false;
    public bool IsRewardedVideoAvailable => isServed && !TimeManager.OnCoolDown(last, MinutesBetween * 60)
        && (count < VideosPerDay || TimeManager.AnotherDay(last));

    public void Initialise(string appKey, params ReadOnlySpan<AdUnit> units)
    {
        isServed = units.Contains(AdUnit.RewardedVideo);
        (last, count) = (TimeManager.Last(LastKey, TimeManager.MostAhead), BaseProfile.ResolveValue(CountKey, 0));
    }

    public void LoadInterstitial() { }
    public void ShowInterstitial() { }
    public void LoadBanner() { }

    public void ShowRewardedVideo(Action<AdsResult>? ended = null)
    {
        RewardedVideoOpened.Raise();
        RewardedVideoStarted.Raise();
        View.ShowAd(_ =>
        {
            (count, last) = (TimeManager.AnotherDay(last) ? 1 : count + 1, TimeManager.Now);
            BaseProfile.StoreValue(last, LastKey);
            BaseProfile.StoreValue(count, CountKey);
            RewardedVideoClosed.Raise();
            ended?.Invoke(AdsResult.Finished);
        });
    }
}
