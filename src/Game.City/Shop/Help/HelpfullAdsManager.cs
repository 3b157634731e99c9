namespace Game.GlobalComponent.HelpfulAds;

/// <summary>Offers help to a player in a pinch, for watching an advert: once in a while, and only if there is one to watch.</summary>
public sealed class HelpfullAdsManager : Component
{
    public float HelpTimerLength = 60;                          // seconds from an answer to the next offer
    public Dictionary<HelpfullAdsType, string> Messages = [];

    /// <summary>Whoever has adverts says whether one is ready, and shows it; it answers whether it was watched to its end.</summary>
    public Func<bool>? HasVideo;
    public Action<Action<bool>>? ShowVideo;

    static readonly PerWorld<HelpfullAdsManager?> instance = new();

    double lastHelpTime = double.NegativeInfinity;

    public static HelpfullAdsManager? Instance => instance.Living;

    public bool IsReady => Clock.GameTime > lastHelpTime + HelpTimerLength && HasVideo?.Invoke() == true;

    protected override void Created() => instance.Value = this;

    public void OfferAssistance(HelpfullAdsType helpType, Action<bool>? helpCallback)
    {
        if (!IsReady)
        {
            helpCallback.Raise(false);
            return;
        }
        if (!Messages.TryGetValue(helpType, out string? message)) throw new InvalidOperationException($"HelpfullAds for {helpType} type not found!");
        UniversalYesNoPanel.Instance.DisplayOffer(null, message, () => Answer(true, helpCallback), true, () => Answer(false, helpCallback), false);
    }

    void Answer(bool accepted, Action<bool>? helpCallback)
    {
        lastHelpTime = Clock.GameTime;
        if (accepted) ShowVideo!(wasWatched => helpCallback.Raise(wasWatched));
        else helpCallback.Raise(false);
    }
}
