namespace Game.GlobalComponent;

/// <summary>Money that the player has earned outside the games.</summary>
public static class FreeMoney
{
    public const int Amount = 2000;

    public static void Pay() => PlayerInfoManager.Money += Amount;

    /// <summary>Pays when the video has been seen to its end.</summary>
    public static void RewardVideo()
    {
        if (Adverts.Service is { IsRewardedVideoAvailable: true } adverts)
            adverts.ShowRewardedVideo(static result => { if (result == AdsResult.Finished) Pay(); });
    }
}
