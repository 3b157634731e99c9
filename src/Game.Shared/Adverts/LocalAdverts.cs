/// <summary>
/// Stands in for a service: the town's cinema on the beach. It shows one film a day, after dark, and whoever is new here hasn't heard of it yet:
/// he has better ways to money.
/// </summary>
public sealed class LocalAdverts : Component, IAdverts
{
    const string LastKey = "LastVideo";
    const float Dark = 0.5f;

    public OfflineAdsFullscreen View = null!;

    long last;                              // a file time
    bool isServed;

    public Action? InterstitialShown { get; set; }
    public Action? InterstitialClosed { get; set; }
    public Action? RewardedVideoStarted { get; set; }
    public Action? RewardedVideoOpened { get; set; }
    public Action? RewardedVideoClosed { get; set; }

    public bool IsInterstitialReady => false;
    public bool IsRewardedVideoAvailable
        => isServed && World.Graphics.Sky.Night > Dark && !TimeManager.IsFirstDay && TimeManager.AnotherDay(last);

    public void Initialise(string appKey, params ReadOnlySpan<AdUnit> units)
        => (isServed, last) = (units.Contains(AdUnit.RewardedVideo), TimeManager.Last(LastKey, TimeManager.MostAhead));

    public void LoadInterstitial() { }
    public void ShowInterstitial() { }
    public void LoadBanner() { }

    public void ShowRewardedVideo(Action<AdsResult>? ended = null)
    {
        RewardedVideoOpened.Raise();
        RewardedVideoStarted.Raise();
        View.ShowAd(_ =>
        {
            last = TimeManager.Now;
            BaseProfile.StoreValue(last, LastKey);
            RewardedVideoClosed.Raise();
            ended?.Invoke(AdsResult.Finished);
        });
    }
}
