/// <summary>
/// Stops the game while an advert covers it. Whether it goes on afterwards is its own affair: the question that led to the advert may have closed
/// meanwhile. It sits beside the holder of the adverts.
/// </summary>
public sealed class CallBackMethodCall : Component
{
    bool wasSilent;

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
        if (Clock.IsHeld) return;
        wasSilent = World.Audio.IsPaused;
        Clock.IsHeld = World.Audio.IsPaused = true;
    }

    void Resume()
    {
        if (Clock.IsHeld) (Clock.IsHeld, World.Audio.IsPaused) = (false, wasSilent);
        Adverts.Service!.LoadInterstitial();
    }
}
