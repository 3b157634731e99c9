/// <summary>A pause in the open world, as long as somebody serves one each time it is due.</summary>
public sealed class AdBreak : Component
{
    public float Period = 240;              // seconds

    protected override void Started() => After(Period, Show);

    void Show()
    {
        if (Adverts.Service is not { IsInterstitialReady: true }) return;
        Adverts.ShowInterstitialIfReady();
        After(Period, Show);
    }
}
