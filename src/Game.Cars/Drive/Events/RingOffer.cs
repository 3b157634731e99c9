using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The way into an event: an offer while the car stands in its ring, then the page with the stakes.</summary>
public sealed class RingOffer : DrivePart
{
    public Element eventTriggerParent = null!, firstParent = null!, firstTitlePivot = null!;
    public Text eventTitleLabel = null!, acceptWinCashLabel = null!, acceptLoseCashLabel = null!;
    public Text laterLabel = null!;
    public Element laterParent = null!;                                     // the key that opens the page again, for whoever has closed it and still stands there
    public Element acceptBetParent = null!, acceptBetPivot = null!, loseBackground = null!;
    public Button startEventButton = null!, cancelBetButton = null!;        // to start, to think again
    public Colour loseBackgroundColor = new(1, 1, 1);

    public bool zeroLose;                                                   // the next start takes no stake
    public bool eventMenu;                                                  // the page with the stakes is open

    const float OfferLasts = 4;                                             // seconds that it is there at least
    const float Gone = 25;                                                  // metres from the ring where nobody means it any more
    const float InItsLight = 10;                                            // metres
    const float AfterResult = 2;                                            // seconds in which a key may still be meant for the page with the result

    bool isPassing;                                                         // he has left the ring, and may still read
    double opensAt, openedAt;
    Vector3? wonAt;                                                         // where he stands since then

    /// <summary>What keeps the event from beginning, in words for the player. Nothing, if it can.</summary>
    public string? WhyNot
    {
        get
        {
            if (!Drive.Run.HasCourse()) return "This course is closed for repairs.";
            int missing = zeroLose ? 0 : Drive.eventProperties!.loseCash - Saved.Int(SavedKeys.Cash);
            return missing > 0 ? $"You are {missing:N0} short of the stake." : null;
        }
    }

    /// <summary>A run is over, and he may stand in its ring again. Whoever has won has the road before him, and a key if he wants more.</summary>
    internal void Rest(bool hasWon) => (opensAt, wonAt) = (Clock.GameTime + AfterResult, hasWon ? Car.Position : null);

    public void ActivateEventTriggerParent()
    {
        if (Clock.GameTime < opensAt)
        {
            CancelCalls(ActivateEventTriggerParent);
            After((float)(opensAt - Clock.GameTime), ActivateEventTriggerParent);
            return;
        }
        CancelCalls(CancelEventTrigger);
        isPassing = false;
        if (wonAt != null)
        {
            ShowLater();
            return;
        }
        openedAt = Clock.GameTime;
        acceptWinCashLabel.Write($"{Drive.eventProperties!.winCash:N0}");
        Drive.Signposts.shopEnterParent.IsShown = false;        // one card at a time, since both want the same key
        firstParent.IsShown = true;
        acceptBetParent.IsShown = laterParent.IsShown = false;
        eventTriggerParent.IsShown = true;
        firstTitlePivot.Shift = Vector2.Zero;
        eventTitleLabel.Value = Drive.eventProperties.Kind?.Title ?? eventTitleLabel.Value;
        EventOffered.Raise();
    }

    /// <summary>Raised for each ring that one drives into, also while the offer of another one is still there.</summary>
    public Action? EventOffered;

    /// <summary>Whoever rolls through a ring needs a moment to read what is offered there. Whoever drives off has read it, and wants to see the street.</summary>
    public void PassEventTrigger()
    {
        bool reads = eventTriggerParent.IsShown && !acceptBetParent.IsShown && !Drive.Run.IsEventRunning;
        if (reads) After(MathF.Max(0, OfferLasts - (float)(Clock.GameTime - openedAt)), CancelEventTrigger);
        else CancelEventTrigger();
        isPassing = reads;
    }

    /// <summary>Nobody starts the ring that he has left behind, or that lies farther off than another one.</summary>
    protected override void Frame()
    {
        if (wonAt is { } place && Vector3.Distance(place, Car.Position) > InItsLight) wonAt = null;
        if (!isPassing || !Drive.eventProperties.IsAlive) return;
        float away = Away(Drive.eventProperties), left = MathF.Min(InItsLight * InItsLight, away);
        if (away > Gone * Gone)
        {
            CancelEventTrigger();
            return;
        }
        foreach (var starter in Drive.gpm.eventsParent.Children)
            if (starter.FindBelow<EventProperties>() is { IsRun: true } it && Away(it) < left)
            {
                CancelEventTrigger();
                return;
            }

        float Away(EventProperties ring) => (ring.Transform.Position - Car.Position).Level.LengthSquared();
    }

    public void CancelEventTrigger()
    {
        CancelCalls(ActivateEventTriggerParent);
        eventTriggerParent.IsShown = laterParent.IsShown = Drive.Wallet.topBarParent.IsShown = isPassing = false;
        zeroLose = false;
    }

    /// <summary>The parkour to show to somebody: the nearest one that he hasn't won yet. Whoever has won two wants something else.</summary>
    /// <param name="after">The number of the last one. It counts from its ring, where he goes on, not from the roof where it has ended.</param>
    public EventProperties? NextParkour(string? after = null)
    {
        EventProperties? next = null;
        float least = float.MaxValue;
        var from = Parkours().FirstOrDefault(it => it.eventNo == after)?.Transform.Position ?? Car.Position;
        foreach (var it in Parkours())
        {
            if (it.eventNo == after) continue;
            bool isWon = Saved.Int(it.LevelKey) > 0;
            if (isWon && after != null) return null;
            float far = Vector3.Distance(it.Transform.Position, from);
            if (!isWon && far < least) (next, least) = (it, far);
        }
        return next;
    }

    IEnumerable<EventProperties> Parkours()
    {
        foreach (var starter in Drive.gpm.eventsParent.Children)
            if (starter.FindBelow<EventProperties>(alsoInactive: true) is { eventType: EventTypes.Parkour } it) yield return it;
    }

    public void ActivateAcceptBetParent()
    {
        CancelCalls(CancelEventTrigger);
        zeroLose = isPassing = false;
        acceptBetParent.Alpha = 0;
        acceptBetParent.IsShown = true;
        Tweeners.PositionTweener(acceptBetPivot);
        firstParent.IsShown = false;
        Tweeners.PositionTweener(firstTitlePivot);
        acceptWinCashLabel.Write($"{Drive.eventProperties!.winCash:N0}");
        acceptLoseCashLabel.Write($"{Drive.eventProperties.loseCash:N0}");
        Drive.Pause.FreezeBehind(blur: 3);
        Drive.Pause.Rest(true);
        startEventButton.IsUsable = cancelBetButton.IsUsable = WhyNot == null;
        Drive.Wallet.topBarParent.IsShown = true;
        eventMenu = true;
        loseBackground.Skin = loseBackground.Skin! with { Face = loseBackgroundColor };
    }

    public void DisableAcceptBetParent()
    {
        Drive.Pause.DisableBlur();
        eventTriggerParent.IsShown = Drive.Wallet.topBarParent.IsShown = false;
        Drive.Pause.Rest(false);
        eventMenu = zeroLose = false;
        ShowLater();
    }

    /// <summary>By its name: whoever has won stands there with the next one before his eyes.</summary>
    void ShowLater()
    {
        laterLabel.Value = $"Look at {Drive.eventProperties!.eventName}";
        laterParent.IsShown = true;
    }

    /// <summary>He thought again, and hasn't driven off.</summary>
    public void LookAgain()
    {
        wonAt = null;
        ActivateEventTriggerParent();
        ActivateAcceptBetParent();
    }

    /// <summary>Whoever watches an advert to its end may start once without a stake.</summary>
    public void WaiveStake() => Adverts.Service?.ShowRewardedVideo(result =>
    {
        if (result != AdsResult.Finished || !eventMenu) return;
        RewardedAdTimer.BeginAnew();
        zeroLose = true;
        startEventButton.IsUsable = WhyNot == null;
        StartRoutine(ReduceLoseText());
    });

    /// <summary>The stake counts down to nothing, in a hundred pictures.</summary>
    public IEnumerator<Wait> ReduceLoseText()
    {
        int stake = Drive.eventProperties!.loseCash;
        for (float left = stake; left > 0; left -= stake / 100f * Clock.RealPictures)
        {
            acceptLoseCashLabel.Write($"{Math.Clamp(left, 0, stake):N0}");
            yield return Wait.NextFrame;
        }
        acceptLoseCashLabel.Value = "0";
    }
}
