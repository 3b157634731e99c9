/// <summary>Starts all outside services. Whoever plugs one in sets it before the first scene; the game goes on without.</summary>
public static class AppServices
{
    static readonly PerWorld<IAppServices?> service = new();

    public static IAppServices? Service
    {
        get => service.Value;
        set => service.Value = value;
    }

    public static void Begin(string advertsKey)
    {
        if (Adverts.Service is { } adverts)
        {
            adverts.Initialise(advertsKey, AdUnit.RewardedVideo, AdUnit.Interstitial, AdUnit.Offerwall, AdUnit.Banner);
            adverts.LoadInterstitial();
            adverts.LoadBanner();
        }
        if (Service is not { } services) return;
        var world = World.Current;
        services.CheckDependencies(problem =>
        {
            if (problem == null) services.Start();
            else world.Post(() => world.Log.Error($"Could not resolve all dependencies of the app's services: {problem}"));
        });
    }
}
