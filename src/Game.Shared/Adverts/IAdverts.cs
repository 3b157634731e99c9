/// <summary>The border to whoever serves adverts. All news arrive on the main thread.</summary>
public interface IAdverts
{
    string Name => GetType().Name;

    Action? InterstitialShown { get; set; }
    Action? InterstitialClosed { get; set; }
    Action? RewardedVideoStarted { get; set; }
    Action? RewardedVideoOpened { get; set; }
    Action? RewardedVideoClosed { get; set; }

    void Initialise(string appKey, params ReadOnlySpan<AdUnit> units);

    bool IsInterstitialReady { get; }
    void LoadInterstitial();
    void ShowInterstitial();

    /// <summary>At the top of the screen.</summary>
    void LoadBanner();

    bool IsRewardedVideoAvailable { get; }

    /// <summary>Tells how it ended, when it has closed.</summary>
    void ShowRewardedVideo(Action<AdsResult>? ended = null);
}
