/*
 * Takes a run from the accepted stake to the moment the car is free. StartEvent checks WhyNot,
 * clears what the last run left, takes the stake unless it is waived, and starts the discipline's
 * routine, kept in eventCo. CountDownChallenge is a routine of its own that locks the controls,
 * shows each word through Call and lets go in FreeCar. The remaining methods switch buttons, stop
 * the car or clear away faders and panels.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// From the stake to "GO!".
public sealed partial class MenuController
{
    public Element[] allGamePlayButtons = [];
    public Element openMarketButton = null!, restartCarButton = null!;
    public Element starterWaitParent = null!, eventLoadingParent = null!, leaveEventButton = null!;
    public Text starterWaitLabel = null!, currentDashboardTitleLabel = null!;
    public Element faderEvent = null!, faderstart = null!, flashEventContinue = null!, freeModeStart = null!;
    public Sound? threeClip, twoClip, oneClip, goClip;

    public bool eventFinished;                  // won, lost or left: a run is decided once
    /// <summary>
    /// 0 if the stake was waived.
    /// </summary>
    public int stakePaid { get; private set; }  // for the run that is going on, or has just ended
    Routine? eventCo, countdownCo;

    /// <summary>Takes the stake and begins the run. What can't be driven or paid costs nothing.</summary>
    public void StartEvent()
    {
        // Comes before any change, so a refused start leaves the stake, the flags and the running
        // routines as they were.
        if (WhyNot != null) return;
        startEventButton.IsUsable = false;
        kervController.IsOn = true;
        UseTPSCamera();
        eventMenu = eventFinished = IsEventRunning = false;
        starterWaitParent.IsShown = SpeedCameras.fastEventInfoParent.IsShown = false;
        // A routine left from an earlier run would go on beside the new one.
        eventCo?.Stop();
        countdownCo?.Stop();
        // zeroLose must still hold its value here and in the next line; clearing it only then
        // makes a waiver good for one start.
        stakePaid = zeroLose ? 0 : eventProperties!.loseCash;
        if (!zeroLose) Stake.Take(stakePaid);
        zeroLose = false;
        SetActiveAllButtons(true);
        gpm.cashParent?.IsOn = false;
        faderpanel.IsShown = faderEvent.IsShown = true;
        timerObject?.Destroy();
        var run = Discipline.Of(this)!;
        eventLoadingParent.IsShown = run.ShowsLoading;
        currentDashboardTitleLabel.Value = run.Title;
        eventCo = StartRoutine(Run(run));
        leaveEventButton.IsShown = true;
        // Stake.GiveBack takes this 1 off again when it returns a stake.
        Saved.Add(SavedKeys.TotalLose, 1);        // until it is won
    }

    public void SetActiveAllButtons(bool activated)
    {
        foreach (var button in allGamePlayButtons) button.IsUsable = activated;
    }

    /// <summary>
    /// The words come 0.5, 1.5, 2.5 and 3.5 seconds after the start, and the panel goes at 4.5.
    /// </summary>
    public IEnumerator<Wait> CountDownChallenge()
    {
        starterWaitParent.IsShown = true;
        // Stays locked until FreeCar, which runs just before "GO!" is shown.
        kervController.canControl = false;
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
        effectAudioSource.PlayOnce(sound);
        starterWaitLabel.Value = words;
        TheManager.AlphaTweener(starterWaitParent);
        TheManager.ScaleTweener(starterWaitParent);
        TheManager.AlphaTweener(starterWaitLabel);
        TheManager.ScaleTweener(starterWaitLabel);
    }

    void FreeCar()
    {
        kervController.canControl = true;
        kervController.handbrakeInput = 0;
        gasButton.Pressed();
    }

    public void StopCarForVisual()
    {
        // Goes first, so that the values set below have the last word.
        ResetCarInputs();
        (kervController.gasInput, kervController.brakeInput, kervController.steerInput) = (0, 0, 0);
        (kervController.handbrakeInput, kervController.boostInput) = (1, 1);
    }

    public void DestroyFader()
    {
        // faderstart is destroyed for good, so the check lets later calls pass; faderpanel is only
        // hidden, since StartEvent shows it again.
        if (faderstart.IsAlive) faderstart.Object.Destroy();
        faderpanel.IsShown = false;
    }

    public void DisableFaderPanel() => faderpanel.IsShown = faderEvent.IsShown = flashEventContinue.IsShown = false;

    public void DisableFreeModeParent() => freeModeStart.IsShown = false;
}
