namespace Game.GlobalComponent.HelpfulAds;

/// <summary>
/// Offers help to a player in a pinch, for watching an advert: once in a while, and only if there is one to watch. While he plays, the offer
/// is a line that leaves by itself, and only who answers it is asked; where the game stands still anyway, he is asked at once.
/// </summary>
public sealed class HelpfullAdsManager : Component
{
    public float HelpTimerLength = 60;              // seconds from an answer to the next offer
    public float OfferLength = 8;                   // seconds; whoever doesn't answer has declined

    const float LooksEvery = 1;                     // second

    static readonly PerWorld<HelpfullAdsManager?> instance = new();

    readonly List<HelpfulAds> helps = [];
    SlowUpdateProc look = null!;
    HelpfulAds? lastHelpfulAds;
    Action<bool>? lastCallback;
    double lastHelpTime, offeredUntil;
    bool isAsking;

    public static HelpfullAdsManager? Instance => instance.Living;

    public bool IsReady => Offered == null && !isAsking && Clock.GameTime > lastHelpTime + HelpTimerLength
        && Adverts.Service is { IsRewardedVideoAvailable: true };

    /// <summary>What waits for an answer over the running game.</summary>
    public HelpfulAds? Offered { get; private set; }

    protected override void Created()
    {
        instance.Value = this;
        Object.FindAllBelow(helps);
        lastHelpTime = Clock.GameTime - HelpTimerLength;
        look = new(OfferWhatIsUrgent, LooksEvery);
    }

    /// <summary>Who leaves without an answer pays like everybody.</summary>
    protected override void Started() => UIGame.Instance.OnExitInMenu += () => End(false);

    public HelpfulAds? GetAdsByType(HelpfullAdsType type) => helps.Find(help => help.HelpType() == type);

    // ---- offers --------------------------------------------------------------------------------------------------------

    /// <param name="helpCallback">Hears whether the player has seen the advert to its end.</param>
    public void OfferAssistance(HelpfullAdsType helpType, Action<bool>? helpCallback)
    {
        if (!IsReady)
        {
            helpCallback.Raise(false);
            return;
        }
        var help = GetAdsByType(helpType) ?? throw new InvalidOperationException($"HelpfullAds for {helpType} type not found!");
        (lastHelpfulAds, lastCallback) = (help, helpCallback);
        if (GameplayUtils.OnPause) Ask();
        else (Offered, offeredUntil) = (help, Clock.GameTime + OfferLength);
    }

    /// <summary>Whoever takes up the offer hears what he gets and what for. The game stands still until he has answered.</summary>
    public void Ask()
    {
        if (lastHelpfulAds is not { } help || isAsking) return;
        (Offered, isAsking) = (null, true);
        UniversalYesNoPanel.Instance.DisplayOffer(help.Title, help.Message, () => SelectionChoosed(true), true, () => SelectionChoosed(false), false);
    }

    protected override void Step()
    {
        if (isAsking) return;
        if (Offered == null) look.ProceedOnFixedUpdate();
        else if (Clock.GameTime > offeredUntil || !Offered.IsUseful) SelectionChoosed(false);
    }

    /// <summary>Unasked nobody gets one while he runs, fights, flees or is on an errand.</summary>
    static bool HasTime => GoodMoment.IsQuiet && GameEventManager.IsHere && GameEventManager.Instance.MarkedQwest == null && RoofRun.Goal == null
        && FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police) > -PlayerRelations.OneStarWeight;

    void OfferWhatIsUrgent()
    {
        if (!IsReady || !HasTime) return;
        if (helps.Find(static help => help.IsUrgent) is { } help) OfferAssistance(help.HelpType(), null);
    }

    // ---- answers -------------------------------------------------------------------------------------------------------

    public void SelectionChoosed(bool accepted)
    {
        (Offered, isAsking) = (null, false);
        lastHelpTime = Clock.GameTime;
        if (accepted && Adverts.Service is { IsRewardedVideoAvailable: true } adverts) adverts.ShowRewardedVideo(Callback);
        else End(false);
    }

    /// <summary>From any thread.</summary>
    public void Callback(AdsResult result) => MainThreadExecuter.Instance!.Run(() => CallbackResolver(result));

    public void CallbackResolver(AdsResult result)
    {
        if (result == AdsResult.Finished) lastHelpfulAds?.HelpAccepted();
        End(result == AdsResult.Finished);
    }

    /// <summary>Each offer is answered once.</summary>
    void End(bool wasWatched)
    {
        var callback = lastCallback;
        (lastHelpfulAds, lastCallback) = (null, null);
        callback.Raise(wasWatched);
    }
}
