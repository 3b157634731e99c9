namespace Game.GlobalComponent.HelpfulAds;

/// <summary>
/// Offers help to a player in a pinch, for watching an advert: once in a while, and only if there is one to watch. While he plays, the offer
/// is a card that leaves by itself, and waits until he has nothing else to do; where the game stands still anyway, it is a question like all others.
/// </summary>
public sealed class HelpfullAdsManager : Component
{
    public float HelpTimerLength = 60;              // seconds from an answer to the next offer
    public float OfferLength = 8;                   // seconds; whoever doesn't answer has declined

    const float LooksEvery = 1;                     // second

    static readonly PerWorld<HelpfullAdsManager?> instance = new();

    readonly List<HelpfulAds> helps = [];
    SlowUpdateProc look = null!;
    HelpfulAds? lastHelpfulAds, postponed;
    Action<bool>? lastCallback;
    double lastHelpTime, offeredUntil;

    public static HelpfullAdsManager? Instance => instance.Living;

    public bool IsReady => Offered == null && Clock.GameTime > lastHelpTime + HelpTimerLength
        && Adverts.Service is { IsRewardedVideoAvailable: true };

    /// <summary>What waits for an answer over the running game.</summary>
    public HelpfulAds? Offered { get; private set; }

    /// <summary>Seconds that it still waits, as a share.</summary>
    public float Left => (float)Math.Clamp((offeredUntil - Clock.GameTime) / OfferLength, 0, 1);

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
        if (!GameplayUtils.OnPause && !help.HelpsOnlyNow && !HasTime)
        {
            postponed = help;
            helpCallback.Raise(false);
            return;
        }
        (lastHelpfulAds, lastCallback) = (help, helpCallback);
        if (GameplayUtils.OnPause)
            UniversalYesNoPanel.Instance.DisplayOffer(help.Title, help.Message,
                () => SelectionChoosed(true), true, () => SelectionChoosed(false), false);
        else (Offered, offeredUntil) = (help, Clock.GameTime + OfferLength);
    }

    protected override void Step()
    {
        if (Offered == null) look.ProceedOnFixedUpdate();
        else if (Clock.GameTime > offeredUntil || !Offered.IsUseful) SelectionChoosed(false);
    }

    /// <summary>Nobody reads it while he runs, fights, flees or is on an errand.</summary>
    static bool HasTime => GoodMoment.IsQuiet && GameEventManager.IsHere && GameEventManager.Instance.MarkedQwest == null && RoofRun.Goal == null
        && FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police) > -PlayerRelations.OneStarWeight;

    void OfferWhatIsUrgent()
    {
        if (!IsReady || !HasTime) return;
        var help = postponed is { IsUseful: true } ? postponed : helps.Find(static help => help.IsUrgent);
        postponed = null;
        if (help != null) OfferAssistance(help.HelpType(), null);
    }

    // ---- answers -------------------------------------------------------------------------------------------------------

    public void SelectionChoosed(bool accepted)
    {
        Offered = null;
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
