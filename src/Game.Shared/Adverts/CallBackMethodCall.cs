/// <summary>Stops the game while an advert covers it, and then lets it go on as it was. It sits beside the holder of the adverts.</summary>
public sealed class CallBackMethodCall : Component
{
    float scale;
    bool wasSilent, isCovered;

    protected override void Started()
    {
        if (!Object.Get<AdHolder>().IsFirst || Adverts.Service is not { } adverts) return;
        adverts.InterstitialShown += Pause;
        adverts.RewardedVideoStarted += Pause;
        adverts.RewardedVideoOpened += Pause;
        adverts.InterstitialClosed += Resume;
        adverts.RewardedVideoClosed += Resume;
    }

    /// <summary>One video may tell twice that it has begun.</summary>
    void Pause()
    {
        if (isCovered) return;
        (isCovered, scale, wasSilent) = (true, Clock.Scale, World.Audio.IsPaused);
        (Clock.Scale, World.Audio.IsPaused) = (0, true);
    }

    void Resume()
    {
        if (isCovered) (isCovered, Clock.Scale, World.Audio.IsPaused) = (false, scale, wasSilent);
        Adverts.Service!.LoadInterstitial();
    }
}
