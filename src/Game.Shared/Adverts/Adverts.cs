/// <summary>Who serves adverts in this run. Until somebody does, there are none.</summary>
public static class Adverts
{
    static readonly PerWorld<IAdverts?> service = new();

    public static IAdverts? Service
    {
        get => service.Value;
        set => service.Value = value;
    }

    /// <summary>What every button with an advert behind it does: nothing, if none is ready.</summary>
    public static void ShowInterstitialIfReady()
    {
        if (Service is not { IsInterstitialReady: true } adverts) return;
        adverts.ShowInterstitial();
        adverts.LoadInterstitial();
    }
}
