/*
 * Brings a run to its end and the player back to the free drive. FinishedEvent and FailedEvent go
 * on only if Drive.Run.Decide agrees, then end the run and start FinishedGameRoutine, which builds
 * the end screen. A win is saved before that screen opens; the counting writes labels and
 * Drive.Wallet.Withheld, not the saved cash. FinishedContinue and LeaveButton fade out and end in
 * ReturnToFreeDrive, while RetryButton starts the event again.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>A run is decided: pay, what waits next, the end screen, and the ways out of it.</summary>
public sealed class EventResult : DrivePart
{
    public Element finishedParent = null!, finishPanel = null!, failedpanel = null!;
    public Element finishedTextParent = null!, finishedTotalParent = null!, finishedTopLeftText = null!;
    public Element eventFailedParent = null!, eventFailedButtonsParent = null!;
    public Element eventFinishedScalePivot = null!, finishedCashPivot = null!, cashBackground = null!;
    public Text finishedCashLabel = null!, finalpanelcasttext = null!, finalpaneldimondtext = null!;
    public Element continueButtonWidgetObject = null!;
    public Element counting = null!;            // takes a press before there is anything to continue
    public Button eventFinishedContinueButton = null!, retryEventButton = null!, leaveEventbutton = null!;
    public Element? nextLeagueIcon;

    const float CountUp = 2;                    // seconds
    const float Fade = 0.2f;

    bool hasSeenEnough;

    /// <summary>What waits now in the place of the event that was won.</summary>
    public EventProperties? Next { get; private set; }

    /// <summary>To which event he is led from here.</summary>
    public Func<EventProperties?>? LeadsOn;

    /// <summary>Pays the win and lets the next level wait for the player.</summary>
    public void SaveEvent()
    {
        Saved.Add(SavedKeys.Cash, Drive.eventProperties!.winCash);
        Saved.Add(Drive.eventProperties.LevelKey, 1);
        // An event with a cupReward of 3 pays 3; one with 0 falls back on Career.cupReward.
        Saved.Add(SavedKeys.Cup, Drive.eventProperties.cupReward > 0 ? Drive.eventProperties.cupReward : Career.cupReward);
    }

    public void FinishedEvent()
    {
        if (!Drive.Run.Decide()) return;
        TheManager.dontApplyDownforce = false;
        Drive.Run.ShowCity();
        Drive.Start.SetActiveAllButtons(false);
        // Saving and spawning both read eventProperties, so they come before its parent object is
        // destroyed. Saving goes first because it raises the level key before the next starter is
        // looked up.
        SaveEvent();
        SpawnNextLevel();
        Drive.Hud.gamePlayParent.IsShown = false;
        Drive.eventProperties!.Object.Parent?.Destroy();
        Drive.Run.EndRun();
        Saved.Add(SavedKeys.CurrentCompletedEventCount, 1);
        Drive.Start.leaveEventButton.IsShown = false;
        Drive.Pause.ShowPauseOf(anEvent: false);
        Saved.Add(SavedKeys.TotalLose, -1);
        Saved.Add(SavedKeys.TotalWin, 1);
        Drive.Leagues.CheckForNextLeague();
        StartRoutine(FinishedGameRoutine(true));
    }

    public void FailedEvent()
    {
        // A loss saves no cash, level or cup, and leaves the event's object standing, so that the
        // same event can be tried again.
        if (!Drive.Run.Decide()) return;
        Drive.Run.EndRun();
        StartRoutine(FinishedGameRoutine(false));
    }

    internal void SpawnNextLevel()
    {
        // Type and number stay those of the event just won, and the stored level picks the
        // starter. Next is emptied first, so it stays null when there is no template under that
        // path.
        var (type, number) = (Drive.eventProperties!.eventType, Drive.eventProperties.eventNo);
        Next = null;
        if (World.Assets.Find<Template>(EventTypes.StarterPath(Drive.Run.StoredLevel, type, number)) is { } next)
            Next = World.Instantiate(next, parent: TheManager.currentEventParent).FindBelow<EventProperties>(alsoInactive: true);
    }

    public IEnumerator<Wait> FinishedGameRoutine(bool finished)
    {
        Adverts.ShowInterstitialIfReady();
        finishedTopLeftText.IsShown = finishedTotalParent.IsShown = false;
        finishedCashLabel.Value = "0";
        Drive.Hud.gamePlayParent.IsShown = false;
        int reward = Drive.eventProperties!.winCash;
        yield return Wait.ForRealSeconds(0.1f);

        // The reset comes before the handbrake is pulled, so that it can't release it again.
        Drive.Controls.ResetCarInputs();
        kervController.handbrakeInput = 1;
        Tweeners.ScaleTweener(eventFinishedScalePivot);
        retryEventButton.IsUsable = leaveEventbutton.IsUsable = eventFinishedContinueButton.IsUsable = true;
        continueButtonWidgetObject.IsShown = false;
        finishedTextParent.IsShown = finished;
        finishPanel.IsShown = finished;
        failedpanel.IsShown = eventFailedParent.IsShown = eventFailedButtonsParent.IsShown = !finished;
        finishedParent.IsShown = true;
        Drive.Wallet.topBarParent.IsShown = true;
        if (!finished) yield break;

        (hasSeenEnough, counting.IsShown) = (false, true);
        ShowReward(0);
        // SaveEvent has already added the reward, so it is taken off to show the sum without it:
        // 5,000 saved and a reward of 1,000 give 4,000.
        finalpanelcasttext.Write($"{Saved.Int(SavedKeys.Cash) - reward:N0}");
        finalpaneldimondtext.Write($"{Saved.Int(SavedKeys.Diamond):N0}");
        yield return Wait.ForRealSeconds(0.2f);
        Tweeners.PositionTweener(finishedCashPivot);
        // Waits up to one real second, frame by frame instead of in one piece, so that
        // FinishCounting can cut it short.
        for (float left = 1; left > 0 && !hasSeenEnough; left -= Clock.RealFrameTime) yield return Wait.NextFrame;
        if (reward > 0)
        {
            Tweeners.ScaleTweener(finishedCashPivot);
            Tweeners.ColorTweener(cashBackground);
            // A frame of 0.02 seconds adds 0.01 to the share, which makes two seconds for the
            // whole reward. A press ends the loop at once.
            for (float share = 0; share < 1 && !hasSeenEnough; share += Clock.RealFrameTime / CountUp)
            {
                ShowReward(share * reward);
                yield return Wait.NextFrame;
            }
            // The last share drawn lies below 1, so the full reward is written here. This also
            // brings Withheld down to 0, after a press as well.
            ShowReward(reward);
        }
        counting.IsShown = false;
        continueButtonWidgetObject.Alpha = 0;
        continueButtonWidgetObject.IsShown = true;
        World.Screen.FocusOn(eventFinishedContinueButton, World.Screen.UsesKeys);

        void ShowReward(float part)
        {
            finishedCashLabel.Write($"{part:N0}");
            // The label rounds while this cuts off the fraction: at 250.7 of 1,000 the label says
            // 251 and 750 is withheld.
            Drive.Wallet.Withheld = reward - (int)part;
        }
    }

    /// <summary>A press while the money counts up shows all of it; the next one continues.</summary>
    public void FinishCounting() => hasSeenEnough = true;

    // ---- ways out ----------------------------------------------------------------------------------------------------

    public void FinishedContinue()
    {
        if (eventFinishedContinueButton.IsUsable) StartRoutine(FinishedContinueCo());
    }

    IEnumerator<Wait> FinishedContinueCo()
    {
        Drive.Fades.FadeOut();
        // Switched off before the wait, so that a second press during the fade finds the button
        // dead in FinishedContinue.
        eventFinishedContinueButton.IsUsable = false;
        yield return Wait.ForRealSeconds(Fade);
        if (nextLeagueIcon.IsAlive) nextLeagueIcon.Object.Destroy();
        Drive.Start.openMarketButton.IsUsable = true;
        Drive.Wallet.UpdateTopBar();
        ReturnToFreeDrive(hasWon: true);
    }

    /// <summary>The same event again, for the same stake.</summary>
    public void RetryButton()
    {
        // LeaveEndScreen switches the button off, so a repeated press stops here. WhyNot holds
        // what speaks against a start and is null when nothing does.
        if (!retryEventButton.IsUsable || Drive.Offer.WhyNot != null) return;
        Clock.Scale = 0;
        TheManager.EnableCarSounds(true);
        LeaveEndScreen();
        Drive.Offer.firstParent.IsShown = false;
        Drive.Start.StartEvent();
    }

    /// <summary>In the middle of a run. That one is lost, and so is its stake.</summary>
    public void TryAgain()
    {
        if (Drive.Run.discipline == null) return;
        // Asked before the run is abandoned, so that a player who can't start again keeps the run
        // he is in.
        if (Drive.Offer.WhyNot is { } reason)
        {
            Drive.Hud.OpenMessage(reason);
            return;
        }
        Drive.Run.Abandon();
        // RetryButton refuses while its button is off, and LeaveEndScreen left it off, so it is
        // switched on for this call.
        retryEventButton.IsUsable = true;
        RetryButton();
    }

    public void LeaveButton() => StartRoutine(LeaveChallenge());

    /// <summary>
    /// Works from the end screen as well as in the middle of a run. What Decide answers doesn't
    /// matter, since CancelEvent follows either way.
    /// </summary>
    public IEnumerator<Wait> LeaveChallenge()
    {
        Drive.Run.Decide();     // nobody wins while the picture fades
        Drive.Fades.FadeOut();
        retryEventButton.IsUsable = leaveEventbutton.IsUsable = false;
        yield return Wait.ForRealSeconds(Fade);
        CancelEvent();
    }

    /// <summary>Takes the run down, wherever it stands, and returns to the free drive.</summary>
    public void CancelEvent()
    {
        Drive.Run.Abandon();
        Drive.Run.ShowCity();
        TheManager.dontApplyDownforce = false;
        ReturnToFreeDrive(hasWon: false);
        Drive.Start.leaveEventButton.IsShown = false;
    }

    void LeaveEndScreen()
    {
        // Whoever leaves the end screen before the count is through would otherwise have part of
        // the reward still withheld.
        Drive.Wallet.Withheld = 0;
        Drive.Views.usingCinematicCamera = false;
        Drive.Views.UseTPSCamera();
        retryEventButton.IsUsable = leaveEventbutton.IsUsable = false;
        eventFailedParent.IsShown = eventFailedButtonsParent.IsShown = false;
        finishedParent.IsShown = failedpanel.IsShown = finishPanel.IsShown = false;
    }

    /// <summary>
    /// Both the continued win and the cancelled run end here; hasWon makes a difference only to
    /// Drive.Offer.Rest.
    /// </summary>
    void ReturnToFreeDrive(bool hasWon)
    {
        Drive.Offer.eventMenu = Drive.Offer.zeroLose = false;
        kervController.IsOn = true;
        TheManager.EnableCarSounds(true);
        LeaveEndScreen();
        Drive.Wallet.topBarParent.IsShown = false;
        Clock.Scale = 1;
        Drive.Start.SetActiveAllButtons(true);
        Drive.Hud.gamePlayParent.IsShown = Drive.Hud.freeroamParent.IsShown = true;
        TheManager.currentEventParent.IsOn = true;
        Drive.Areas.ShowTraffic(true);
        Drive.Run.ClearCourse();
        Drive.Rescue.FaceTheRoad();
        Drive.Rescue.MakeRoom(Car.Position, hasLanded: true);      // the traffic is back where it was, and somebody may have stood here
        Drive.Offer.Rest(hasWon);
        Drive.SpeedCameras.Sleep();
        Drive.Pause.ShowPauseOf(anEvent: false);
        // Inputs are cleared before control is given back, so that nothing held on the end screen
        // reaches the car.
        Drive.Controls.ResetCarInputs();
        kervController.canControl = true;
        World.Assets.FreeUnused();
    }
}
