/*
 * Starts a run and carries it up to the moment the player gets the car. StartEvent settles the
 * stake, swaps the offer's menus for the driving controls, asks Discipline.Of for the rule of the
 * event's kind and hands it to Drive.Run.Begin. CountDown then runs CountDownChallenge as a
 * routine, which holds the car until FreeCar lets it go, and StopCountdown breaks that routine
 * off. The stake also outlives a broken run: it is given back when the game quits, or in Started
 * of the next drive.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>From the stake to "GO!".</summary>
public sealed class EventStart : DrivePart
{
    public Element[] allGamePlayButtons = [];
    public Element openMarketButton = null!, restartCarButton = null!;
    public Element starterWaitParent = null!, eventLoadingParent = null!, leaveEventButton = null!;
    public Text starterWaitLabel = null!, currentDashboardTitleLabel = null!;
    public Sound? threeClip, twoClip, oneClip, goClip;

    /// <summary>
    /// Zero for a start that was free. It keeps its value after the run, until the next StartEvent
    /// overwrites it.
    /// </summary>
    public int stakePaid { get; private set; }  // for the run that is going on, or has just ended

    /// <summary>
    /// Kept so that StopCountdown can end the routine; null before the first countdown.
    /// </summary>
    Routine? countdownCo;

    /// <summary>Takes the stake and begins the run. What can't be driven or paid costs nothing.</summary>
    public void StartEvent()
    {
        if (Drive.Offer.WhyNot != null) return;
        Drive.Offer.startEventButton.IsUsable = false;
        kervController.IsOn = true;
        Drive.Views.UseTPSCamera();
        Drive.Offer.eventMenu = Drive.SpeedCameras.fastEventInfoParent.IsShown = false;
        stakePaid = Drive.Offer.zeroLose ? 0 : Drive.eventProperties!.loseCash;
        if (!Drive.Offer.zeroLose) Stake.Take(stakePaid);
        // The free start is used up here. It has to be cleared after the two lines above have read
        // it, or the player would pay loseCash after all.
        Drive.Offer.zeroLose = false;
        SetActiveAllButtons(true);
        Drive.gpm.cashParent?.IsOn = false;
        Drive.Fades.FadeIn();
        Drive.Pause.DisableBlur();
        Drive.Offer.acceptBetParent.IsShown = Drive.Wallet.topBarParent.IsShown = false;
        // The event must be of a kind with a Begin. For a speed camera Of returns null, and the
        // next line would throw.
        var run = Discipline.Of(Drive)!;
        eventLoadingParent.IsShown = run.ShowsLoading;
        currentDashboardTitleLabel.Value = run.Title;
        Drive.Run.Begin(run);
        leaveEventButton.IsShown = true;
        Saved.Add(SavedKeys.TotalLose, 1);        // until it is won
    }

    public void SetActiveAllButtons(bool activated)
    {
        foreach (var button in allGamePlayButtons) button.IsUsable = activated;
    }

    internal void CountDown() => countdownCo = StartRoutine(CountDownChallenge());

    /// <summary>
    /// Hides the panel itself, because a stopped routine doesn't reach its own last line. It leaves
    /// canControl as it is.
    /// </summary>
    internal void StopCountdown()
    {
        countdownCo?.Stop();
        starterWaitParent.IsShown = false;
    }

    /// <summary>
    /// The car is held for 3.5 seconds: half a second of quiet, then one each for "3", "2" and "1".
    /// "GO!" stays for another second while the player already drives.
    /// </summary>
    public IEnumerator<Wait> CountDownChallenge()
    {
        starterWaitParent.IsShown = true;
        kervController.canControl = false;
        // Each sound is looked up at the first countdown and kept in its field for later ones. One
        // that wasn't found is looked for again next time.
        threeClip ??= World.Assets.Find<Sound>("Audios/Three");
        twoClip ??= World.Assets.Find<Sound>("Audios/Two");
        oneClip ??= World.Assets.Find<Sound>("Audios/One");
        goClip ??= World.Assets.Find<Sound>("Audios/Go");
        yield return Wait.Seconds(0.5f);
        Call("3", threeClip);
        yield return Wait.Seconds(1);
        Call("2", twoClip);
        yield return Wait.Seconds(1);
        Call("1", oneClip);
        yield return Wait.Seconds(1);
        FreeCar();
        Call("GO!", goClip);
        yield return Wait.Seconds(1);
        starterWaitParent.IsShown = false;
    }

    void Call(string words, Sound? sound)
    {
        Drive.effectAudioSource.PlayOnce(sound);
        starterWaitLabel.Value = words;
        Tweeners.AlphaTweener(starterWaitParent);
        Tweeners.ScaleTweener(starterWaitParent);
        Tweeners.AlphaTweener(starterWaitLabel);
        Tweeners.ScaleTweener(starterWaitLabel);
    }

    internal void FreeCar()
    {
        kervController.canControl = true;
        kervController.handbrakeInput = 0;
        Drive.Controls.gasButton.Pressed();
    }

    public void StopCarForVisual()
    {
        // Goes first, so that the values written below are the ones that stand.
        Drive.Controls.ResetCarInputs();
        (kervController.gasInput, kervController.brakeInput, kervController.steerInput) = (0, 0, 0);
        (kervController.handbrakeInput, kervController.boostInput) = (1, 1);
    }

    /// <summary>A game that is closed in the middle of a run gives the stake back,</summary>
    protected override void AppQuit() => Stake.GiveBack();

    /// <summary>and one that broke off does so in the next drive.</summary>
    protected override void Started()
    {
        // Without a stake to return, GiveBack yields nothing above zero and no message appears.
        if (Stake.GiveBack() is > 0 and var stake)
            StartRoutine(Drive.Hud.OpenMessageYield(1, $"Your last event was cut short. The stake of {stake:N0} is yours again."));
    }
}
