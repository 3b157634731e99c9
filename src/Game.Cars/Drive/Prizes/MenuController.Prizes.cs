/*
 * Decides a run once, pays for a win, shows the end screen and leads back to the free drive or
 * into the same event again. FinishedEvent and FailedEvent pass through Decide, end the run with
 * EndRun and hand over to FinishedGameRoutine. The course and discipline outlive EndRun, because a
 * retry may follow; ClearCourse removes them on the way to the free drive. IsEventRunning,
 * eventFinished and discipline tell the methods how far a run has come. Losing the window's focus
 * or quitting during a run is handled at the end.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// A run is decided: pay, what waits next, the end screen, and the ways out of it.
public sealed partial class MenuController
{
    public Element finishedParent = null!, finishPanel = null!, failedpanel = null!;
    public Element finishedTextParent = null!, finishedTotalParent = null!, finishedTopLeftText = null!;
    public Element eventFailedParent = null!, eventFailedButtonsParent = null!;
    public Element eventFinishedScalePivot = null!, finishedCashPivot = null!, cashBackground = null!;
    public Text finishedCashLabel = null!, finalpanelcasttext = null!, finalpaneldimondtext = null!;
    public Element continueButtonWidgetObject = null!;
    public Button eventFinishedContinueButton = null!, retryEventButton = null!, leaveEventbutton = null!;
    public Element? nextLeagueIcon;

    const float CountUp = 2;                    // seconds
    const float Fade = 0.2f;

    /// <summary>Pays the win and lets the next level wait for the player.</summary>
    public void SaveEvent()
    {
        Saved.Add(SavedKeys.Cash, eventProperties!.winCash);
        Saved.Add(eventProperties.LevelKey, 1);
        // The event's own cup reward counts if it is above 0; otherwise TheManager.cupReward is
        // paid.
        Saved.Add(SavedKeys.Cup, eventProperties.cupReward > 0 ? eventProperties.cupReward : TheManager.cupReward);
    }

    public void FinishedEvent()
    {
        if (!Decide()) return;
        TheManager.dontApplyDownforce = false;
        ShowCity();
        SetActiveAllButtons(false);
        // The level key goes up before SpawnNextLevel looks for a starter, and both need
        // eventProperties, whose parent object is destroyed a little later.
        SaveEvent();
        SpawnNextLevel();
        gamePlayParent.IsShown = false;
        eventProperties!.Object.Parent?.Destroy();
        EndRun();
        Saved.Add(SavedKeys.CurrentCompletedEventCount, 1);
        leaveEventButton.IsShown = false;
        ShowPauseOf(anEvent: false);
        Saved.Add(SavedKeys.TotalLose, -1);
        Saved.Add(SavedKeys.TotalWin, 1);
        Leagues.CheckForNextLeague();
        StartRoutine(FinishedGameRoutine(true));
    }

    public void FailedEvent()
    {
        if (!Decide()) return;
        EndRun();
        StartRoutine(FinishedGameRoutine(false));
    }

    /// <summary>True once in a run. Whatever comes later, a drift that ends or a gate that is rolled through, changes nothing.</summary>
    bool Decide()
    {
        // The first caller clears IsEventRunning and gets true. A failure reported a frame after
        // the win finds it false and stops in FailedEvent, so nothing is paid or shown twice.
        if (!IsEventRunning) return false;
        (IsEventRunning, eventFinished, decidedAt) = (false, true, Clock.GameTime);
        // The stake is settled for a win and a loss alike; the winnings are added separately in
        // SaveEvent.
        Stake.Settle();
        return true;
    }

    /// <summary>
    /// Needs a discipline. It may run twice for one run: after FailedEvent the discipline is still
    /// set, so leaving the end screen comes through here again by way of CancelEvent.
    /// </summary>
    void EndRun()
    {
        kervController.canControl = false;
        checkpointCollider?.IsOn = false;
        timerObject?.IsOn = false;
        discipline!.Boost.IsShown = false;
        Boosts.EndDoubleDrift();
        discipline.End();
    }

    internal void SpawnNextLevel()
    {
        var (type, number) = (eventProperties!.eventType, eventProperties.eventNo);
        // When no template exists for the stored level, nothing is spawned and the win goes on as
        // usual.
        if (World.Assets.Find<Template>(EventTypes.StarterPath(StoredLevel, type, number)) is { } next)
            World.Instantiate(next, parent: TheManager.currentEventParent);
    }

    public IEnumerator<Wait> FinishedGameRoutine(bool finished)
    {
        Adverts.ShowInterstitialIfReady();
        finishedTopLeftText.IsShown = finishedTotalParent.IsShown = false;
        finishedCashLabel.Value = "0";
        gamePlayParent.IsShown = false;
        int reward = eventProperties!.winCash;
        yield return Wait.ForRealSeconds(0.1f);

        ResetCarInputs();
        kervController.handbrakeInput = 1;
        TheManager.ScaleTweener(eventFinishedScalePivot);
        retryEventButton.IsUsable = leaveEventbutton.IsUsable = eventFinishedContinueButton.IsUsable = true;
        continueButtonWidgetObject.IsShown = false;
        finishedTextParent.IsShown = finished;
        finishPanel.IsShown = finished;
        failedpanel.IsShown = eventFailedParent.IsShown = eventFailedButtonsParent.IsShown = !finished;
        finishedParent.IsShown = true;
        topBarParent.IsShown = true;
        // A lost run is done here: its panel and buttons already show, and there is no money to
        // count.
        if (!finished) yield break;

        // Read once, with the reward already in it. With 5,000 saved and a reward of 1,000, the
        // total on screen climbs from 4,000 to 5,000 while the saved value stays as it is.
        int cash = Saved.Int(SavedKeys.Cash);
        ShowReward(0);
        finalpanelcasttext.Write($"{cash - reward:N0}");
        finalpaneldimondtext.Write($"{Saved.Int(SavedKeys.Diamond):N0}");
        yield return Wait.ForRealSeconds(0.2f);
        TheManager.PositionTweener(finishedCashPivot);
        yield return Wait.ForRealSeconds(1);
        if (reward > 0)
        {
            TheManager.ScaleTweener(finishedCashPivot);
            TheManager.ColorTweener(cashBackground);
            // Each frame adds its real length divided by two seconds, so 0.02 seconds move the
            // count on by a hundredth of the reward.
            for (float share = 0; share < 1; share += Clock.RealFrameTime / CountUp)
            {
                ShowReward(share * reward);
                yield return Wait.NextFrame;
            }
            // The loop ends without drawing a share of 1, so the exact sum is written once more.
            ShowReward(reward);
        }
        // The continue button appears only after the count, and starts out transparent.
        continueButtonWidgetObject.Alpha = 0;
        continueButtonWidgetObject.IsShown = true;

        void ShowReward(float part)
        {
            finishedCashLabel.Write($"{part:N0}");
            cashLabel.Write($"{cash - reward + part:N0}");
        }
    }

    // ---- ways out ----------------------------------------------------------------------------------------------------

    public void FinishedContinue()
    {
        if (eventFinishedContinueButton.IsUsable) StartRoutine(FinishedContinueCo());
    }

    IEnumerator<Wait> FinishedContinueCo()
    {
        FadeOut();
        // Off before the wait, so that another press during the fade starts no second return.
        eventFinishedContinueButton.IsUsable = false;
        yield return Wait.ForRealSeconds(Fade);
        if (nextLeagueIcon.IsAlive) nextLeagueIcon.Object.Destroy();
        openMarketButton.IsUsable = true;
        ReturnToFreeDrive();
        Leagues.ShowNextLeague();
    }

    /// <summary>The same event again, for the same stake.</summary>
    public void RetryButton()
    {
        if (!retryEventButton.IsUsable || WhyNot != null) return;
        Clock.Scale = 0;
        EnableCarSounds(true);
        // This also switches the retry button off, which makes the check at the top refuse a
        // second press.
        LeaveEndScreen();
        firstParent.IsShown = false;
        StartEvent();
    }

    /// <summary>In the middle of a run. That one is lost, and so is its stake.</summary>
    public void TryAgain()
    {
        if (discipline == null) return;
        // The reason is looked for while the run still stands. If there is one, the player reads
        // it and drives on with nothing lost.
        if (WhyNot is { } reason)
        {
            OpenMessage(reason);
            return;
        }
        // Settles and sets the flags directly instead of asking Decide, so it also works when
        // IsEventRunning is already false, as before the start.
        Stake.Settle();
        (IsEventRunning, eventFinished) = (false, true);
        EndRun();
        // The guard in RetryButton would turn this call away if the button were still off from the
        // last end screen.
        retryEventButton.IsUsable = true;
        RetryButton();
    }

    public void LeaveButton() => StartRoutine(LeaveChallenge());

    /// <summary>
    /// Callable during a run and from the end screen, where Decide returns false and changes
    /// nothing. The teardown waits until the fade has had its time.
    /// </summary>
    public IEnumerator<Wait> LeaveChallenge()
    {
        Decide();                               // nobody wins while the picture fades
        FadeOut();
        retryEventButton.IsUsable = leaveEventbutton.IsUsable = false;
        yield return Wait.ForRealSeconds(Fade);
        CancelEvent();
    }

    /// <summary>Takes the run down, wherever it stands, and returns to the free drive.</summary>
    public void CancelEvent()
    {
        Stake.Settle();
        (IsEventRunning, eventFinished) = (false, true);
        // The countdown and the event routine are stopped before the course is cleared, so that
        // neither goes on working with a run that is gone.
        countdownCo?.Stop();
        eventCo?.Stop();
        starterWaitParent.IsShown = false;
        ShowCity();
        TheManager.dontApplyDownforce = false;
        // EndRun reads the discipline, so it is skipped without one, and it has to come before
        // ReturnToFreeDrive, where ClearCourse sets the field to null.
        if (discipline != null) EndRun();
        ReturnToFreeDrive();
        leaveEventButton.IsShown = false;
    }

    void FadeOut()
    {
        faderpanel.IsShown = flashEventContinue.IsShown = true;
        faderEvent.IsShown = false;
    }

    void LeaveEndScreen()
    {
        usingCinematicCamera = false;
        UseTPSCamera();
        retryEventButton.IsUsable = leaveEventbutton.IsUsable = false;
        eventFailedParent.IsShown = eventFailedButtonsParent.IsShown = false;
        finishedParent.IsShown = failedpanel.IsShown = finishPanel.IsShown = false;
    }

    void ReturnToFreeDrive()
    {
        eventMenu = zeroLose = false;
        kervController.IsOn = true;
        EnableCarSounds(true);
        LeaveEndScreen();
        topBarParent.IsShown = false;
        Clock.Scale = 1;
        SetActiveAllButtons(true);
        gamePlayParent.IsShown = freeroamParent.IsShown = true;
        TheManager.currentEventParent.IsOn = true;
        Areas.ShowTraffic(true);
        ClearCourse();
        MakeRoom(Car.Position);                 // the traffic is back where it was, and somebody may have stood here
        SpeedCameras.Sleep();
        ShowPauseOf(anEvent: false);
        // The end screen pulled the handbrake and EndRun took control away, so inputs are reset
        // first and the car is handed back after that.
        ResetCarInputs();
        kervController.canControl = true;
        World.Assets.FreeUnused();
    }

    void ClearCourse()
    {
        // Without a discipline there is no course to clear, so a second call does nothing.
        if (discipline == null) return;
        checkpointCollider?.Destroy();
        timerObject?.Destroy();
        discipline.Course?.Destroy();
        discipline.Course = checkpointCollider = timerObject = null;
        discipline.Board.IsShown = false;
        discipline.Clear();
        // Goes last, as the lines above still use it. From here on TryAgain returns at once and
        // CancelEvent leaves out EndRun.
        discipline = null;
    }

    void ShowCity()
    {
        gpm.detailAreasParent?.IsOn = true;
        gpm.cashParent?.IsOn = true;
    }

    void ShowPauseOf(bool anEvent)
    {
        pauseChallangeParent.IsShown = anEvent;
        pauseFreeroamParent.IsShown = !anEvent;
    }

    // ---- interrupted -------------------------------------------------------------------------------------------------

    /// <summary>Whoever looks at another window loses no time.</summary>
    protected override void AppFocused(bool focused)
    {
        // The end screen isn't paused, because eventFinished is set as soon as a run is decided.
        if (!focused && IsInEvent && !eventFinished) PauseGame();
    }

    /// <summary>A game that is closed in the middle of a run gives the stake back,</summary>
    protected override void AppQuit() => Stake.GiveBack();

    /// <summary>and one that broke off does so in the next drive.</summary>
    void GiveStakeBack()
    {
        // A result of 0 means that no stake was open, and then no message appears.
        if (Stake.GiveBack() is > 0 and var stake)
            StartRoutine(OpenMessageYield(1, $"Your last event was cut short. The stake of {stake:N0} is yours again."));
    }
}
